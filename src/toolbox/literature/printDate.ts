import { DateTime } from 'luxon';

/** "2026-02-18 00:00:00" is 02/18/2026. What names no day is shown as its first word. */
export function printDate(sent: string | number | undefined) {
  const [day = ''] = String(sent ?? '').split(' ');
  // A year or a month alone would count as its first day.
  const namesDay = /^\d{4}-?\d{2}-?\d{2}/.test(day);
  const date = DateTime.fromISO(day, { setZone: true });
  return namesDay && date.isValid ? date.toFormat('LL/dd/yyyy') : day;
}
