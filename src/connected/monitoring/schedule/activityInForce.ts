import { DateTime } from 'luxon';
import { timeOfDay } from '../reading/wording';
import { type ActivityRow, weekDays } from './zoneSchedule';

const minutesPerDay = 24 * 60;
const minutesPerWeek = 7 * minutesPerDay;

/** The time as it is written: the customer may live in another zone than the phone. */
const wallClock = (text: unknown) => DateTime.fromISO(String(text), { zone: 'utc', setZone: true });

const minuteOfWeek = (day: number, { hour, minute }: DateTime) => day * minutesPerDay + hour * 60 + minute;

/** The row whose period began last, be that days ago. A period begins one minute after its start time. */
export function activityInForce(rows: ActivityRow[], statusLocalTime: string | null) {
  const status = wallClock(statusLocalTime);
  const now = minuteOfWeek(status.weekday % 7, status);
  let latest: { row?: ActivityRow; age: number } = { age: minutesPerWeek };
  for (const row of rows) {
    for (const [day, name] of weekDays.entries()) {
      // A time that can't be read has no age, and is never the latest.
      const age = (now - minuteOfWeek(day, timeOfDay(row.time)) - 1 + minutesPerWeek) % minutesPerWeek;
      if (row.days.includes(name) && age < latest.age) latest = { row, age };
    }
  }
  return latest.row;
}

/** When a hold ends on the thermostat's clock, which the start times beside it go by too. If its zone is unknown: the phone's. */
export function holdEnd(overrideUntilTime: unknown, statusLocalTime: string | null) {
  const end = wallClock(overrideUntilTime);
  const status = DateTime.fromISO(String(statusLocalTime), { setZone: true });
  return String(overrideUntilTime).endsWith('Z') ? end.setZone(status.isValid ? status.zone : 'default') : end;
}
