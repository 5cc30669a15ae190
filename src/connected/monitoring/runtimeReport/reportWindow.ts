import { DateTime } from 'luxon';
import { constants } from '@/core/constants';

/** Both in milliseconds since 1970. */
export type ReportWindow = { start: number; end: number };
export type Edge = keyof ReportWindow;

const hour = 3_600_000;
const shortestWindow = hour / 2;

export const windowHours = (isEcobeeNI: boolean) =>
  Number(isEcobeeNI ? constants.DATE_DURATION_ECOBEE_NI : constants.DATE_DURATION);

const getTimeWindow = (isEcobeeNI: boolean) => windowHours(isEcobeeNI) * hour;

export const latestWindow = (isEcobeeNI: boolean, now = Date.now()): ReportWindow => ({
  start: now - getTimeWindow(isEcobeeNI),
  end: now,
});

/** How far one edge of a window may be moved. */
export function limitsOf(edge: Edge, { start, end }: ReportWindow, isEcobeeNI: boolean, now = Date.now()) {
  const longest = getTimeWindow(isEcobeeNI);
  const [earliest, latest] =
    edge === 'start' ? [now - longest, end - shortestWindow] : [start + shortestWindow, Math.min(start + longest, now)];
  return { minimumDate: new Date(Math.min(earliest, latest)), maximumDate: new Date(latest) };
}

/** In the phone's zone, and with AM or PM whatever its language. */
export const timeText = (at: number, pattern = 'MM/dd/yy hh:mm a') =>
  DateTime.fromMillis(at).toFormat(pattern, { locale: 'en-US' });
