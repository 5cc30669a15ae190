import { type Documents, documents } from '@/server/connectedSystems/documents';

/** `day` runs from "0", Sunday, to "6". The set points for cooling and heating are in the thermostat's unit. */
export type Period = Record<'id' | 'startTime' | 'day', string | null> &
  Record<'clsp' | 'htsp', string | number | null>;

/** An entry-level thermostat's week: each profile lists its periods of all days. */
export type WeekProfiles = Partial<Record<'home' | 'away' | 'wake' | 'sleep', Period[] | null>> & {
  scheduleInfo?: Record<'currentScheduleId' | 'scheduleEnabled', string | null> | null;
};

const period = '{ id startTime day clsp htsp }';

export const comfortProfileQueries = documents<
  Documents<{ queryVelmoraELTComfortProfile: (sent: { id: string }) => { data: WeekProfiles | null } }>
>({
  queryVelmoraELTComfortProfile: `
    query queryVelmoraELTComfortProfile($id: String!) {
      queryVelmoraELTComfortProfile(id: $id) {
        data {
          scheduleInfo { currentScheduleId scheduleEnabled currentSceneName }
          home ${period} away ${period} wake ${period} sleep ${period}
        }
      }
    }
  `,
});
