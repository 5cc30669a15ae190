/** A zone's week as the rows of its tables. */
import { constants } from '@/core/constants';
import type { EquipmentRecord, WallControlInfoRecord } from '@/server/connectedSystems/equipmentQueries';

export type Zone = NonNullable<WallControlInfoRecord['zones']>[number];

/** An activity that starts at this time ("06:00") on these days. */
export type ActivityRow = { activity: string; time: string; days: string[] };

export const weekDays = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'] as const;

/** An unzoned system reports more zones than it has. */
export const getZonesToShow = (zoningEnabled: unknown, zones: Zone[] | null | undefined) =>
  (zones ?? []).slice(0, zoningEnabled === constants.ON_VALUE ? undefined : 1);

export const zoningOf = ({ name }: Zone, zoning: EquipmentRecord[] | null | undefined) =>
  name ? zoning?.find(({ zoneName }) => String(zoneName ?? '').toUpperCase() === name.toUpperCase()) : undefined;

/** `rows` go by their start times, the names of the `activities` by their first appearance in the week. */
export function zoneSchedule({ programs }: Pick<Zone, 'programs'>) {
  const rows: ActivityRow[] = [];
  for (const { dayOfWeek, periods } of programs ?? []) {
    for (const { activity, time, enabled } of periods ?? []) {
      if (enabled !== constants.ON_VALUE || !activity || !time) continue;
      const row = rows.find((each) => each.activity === activity && each.time === time);
      if (row) row.days.push(String(dayOfWeek));
      else rows.push({ activity, time, days: [String(dayOfWeek)] });
    }
  }
  const activities = [...new Set(rows.map(({ activity }) => activity))];
  return { activities, rows: rows.sort((one, other) => one.time.localeCompare(other.time)) };
}
