import { DateTime } from 'luxon';
import { t } from '@/core/texts/i18n';
import { formatTimestampString, INVALID_DATE_TIME } from '../../lastUpdate';

export const isFilled = (value: unknown) => value !== undefined && value !== null && value !== '';

/** Not left to `textTransform`, which on an iPhone also makes "Rpm" of "RPM". */
export const capitalizeWords = (text: string) => text.replace(/(^|\s)\S/g, (start) => start.toUpperCase());

/** The long form of a time, or nothing where it can't be read. */
export function readableTimestamp(dateTime: unknown) {
  const text = formatTimestampString(dateTime);
  return text === INVALID_DATE_TIME ? undefined : text;
}

export const timestampText = (dateTime: unknown) => readableTimestamp(dateTime) ?? t('orbis.emptyState.noData');

/** "6:30 PM", unless another format is named. */
export const timeText = (time: DateTime, format = 'h:mm a') =>
  time.isValid ? time.toFormat(format, { locale: 'en-US' }) : t('orbis.emptyState.noData');

/** A schedule's "18:30". It belongs to no day, so no change of the clocks moves it. */
export const timeOfDay = (text: string | null) => DateTime.fromFormat(text ?? '', 'H:mm', { zone: 'utc' });
