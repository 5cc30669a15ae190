import type { Period, WeekProfiles } from '../queries/comfortProfile';
import { weekDays } from './zoneSchedule';

export type NamedPeriod = Period & { name: string; isOn: boolean };

/** Periods with the same start time keep this order. */
const profiles = [
  ['away', 'Away'],
  ['home', 'Home'],
  ['wake', 'Wake'],
  ['sleep', 'Sleep'],
] as const;

/** The days that have periods, from Sunday on, each with its periods by their start times. */
export function weekSchedule(week: WeekProfiles = {}) {
  const { scheduleEnabled, currentScheduleId } = week.scheduleInfo ?? {};
  const isOn = ({ id }: Period) => scheduleEnabled === 'true' && id !== null && id === currentScheduleId;
  const all = profiles
    .flatMap(([list, name]) =>
      (week[list] ?? []).map((period): NamedPeriod => ({ ...period, name, isOn: isOn(period) })),
    )
    .sort((one, other) => (one.startTime ?? '').localeCompare(other.startTime ?? ''));

  return weekDays.flatMap((day, index) => {
    const [first, ...later] = all.filter((period) => period.day === String(index));
    return first ? [{ day, first, later }] : [];
  });
}
