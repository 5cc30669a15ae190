import { DateTime } from 'luxon';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getOrbisWallControlStatusBySerialNoSelector } from '@/server/connectedSystems/selectors';

/** What `formatTimestampString` gives for anything but an ISO 8601 text. */
export const INVALID_DATE_TIME = 'Invalid DateTime';

/** Such as "Tuesday March 05, 2024 02:07 PM EST", in the phone's language and zone. */
export const formatTimestampString = (dateTime: unknown) =>
  DateTime.fromISO(typeof dateTime === 'string' ? dateTime : '').toFormat('EEEE MMMM dd, yyyy hh:mm a ZZZZ');

/** "Last Updated: …", or the empty text without a date. */
export function lastUpdateLabel(dateTime: unknown) {
  if (!dateTime) return '';
  const date = formatTimestampString(dateTime);
  return `${t('orbis.controlDetails.lastUpdate')}: ${date === INVALID_DATE_TIME ? t('orbis.emptyState.noData') : date}`;
}

/** When the wall control with this `addressNumber` has last reported. It asks no server. */
export const useGetLastUpdatedTimeStampWallControl = (serialNo: string) =>
  lastUpdateLabel(useAppSelector((state) => getOrbisWallControlStatusBySerialNoSelector(serialNo)(state)?.dateTime));
