import { DateTime } from 'luxon';
import { constants } from '@/core/constants';
import type { AlertRecord } from '@/server/connectedSystems/customerQueries';

export type FaultsCategory = keyof typeof constants.FAULTS_TYPE;

export const isActive = (alert: AlertRecord) => alert.error?.isActive === 'true';

/** What an alert doesn't tell is the empty text. Its time takes long to format: ask only for rows that are drawn. */
export function faultRow(alert: AlertRecord, productType: string) {
  const { error, source, occurrenceCount } = alert;
  const raised = DateTime.fromISO(alert.dateTime ?? '');
  return {
    code: error?.code ?? '',
    description: error?.description ?? '',
    category: error?.type ?? '',
    createTime: raised.isValid ? raised.toFormat('hh:mm a ZZZZ') : '',
    createDate: raised.isValid ? raised.toFormat('LL/dd/yyyy') : '',
    severity: error?.severity ?? '',
    url: error?.troubleshootUri ?? '',
    occurence: String(occurrenceCount ?? ''),
    source: source || productType,
    isActive: isActive(alert),
  };
}

/** Those without a date come last. */
function newestFirst(one: AlertRecord, other: AlertRecord) {
  const [first, second] = [one.dateTime ?? '', other.dateTime ?? ''];
  return Number(first < second) - Number(first > second);
}

/** An alert that doesn't say whether it is active belongs to neither category. */
export function sortedFaults(alerts: AlertRecord[] | null | undefined, category?: FaultsCategory) {
  const wanted = String(category === constants.FAULTS_TYPE.ACTIVE);
  return (alerts ?? []).filter((alert) => !category || alert.error?.isActive === wanted).sort(newestFirst);
}
