/*
 * Lists the scheduled energy events of the current wall control in one card, in the order in which
 * they arrive. What the request needs comes from two places in the store, the wall control and the
 * user's company. If a request fails while events are on hand, they stay and a note with a retry
 * stands above them; with no events, `NoData` gets the request's state instead.
 */
import { DateTime } from 'luxon';
import { Fragment } from 'react';
import { View } from 'react-native';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getOrbisWallControlSelector } from '@/server/connectedSystems/selectors';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { FailureNote } from '@/ui/layout/FailureNote';
import { Text } from '@/ui/Text';
import { BlockTitle, Card, Divider } from '../../cardParts';
import { type EnergyEvent, energyEventQueries } from '../queries/energyEvents';
import { NoData, Note, ReadingPage } from '../reading/ReadingPage';
import { useReading } from '../reading/useReading';
import { capitalizeWords, timeText } from '../reading/wording';

/** When the utility means to turn the system down. */
export function EnergyEvents() {
  const { serialNo: serialNumber, systemType } = useAppSelector(getOrbisWallControlSelector);
  const dealerId = useAppSelector(getUserDetailsSelector)?.company?.id;
  // The variables stay `undefined` until all three values are there; `systemType` is only tested
  // and not sent. With `cache-and-network` a cached list can show at once while the server is
  // asked again. The default `[]` stands in for `undefined` only, not for null.
  const { record: events = [], ...request } = useReading(
    energyEventQueries.queryScheduledVppEventsBySerialNo,
    dealerId && systemType && serialNumber ? { serialNumber, dealerId } : undefined,
    'cache-and-network',
  );

  return (
    <ReadingPage heading={t('orbis.emptyState.thermostat')} isLoading={request.isLoading}>
      <Card>
        <BlockTitle title={t('orbis.controlDetails.energyEvents')} />
        {events.length > 0 && request.retry && <FailureNote onRetry={request.retry} />}
        {events.map((event, index) => (
          <Fragment key={index}>
            <Divider />
            <Event {...event} />
          </Fragment>
        ))}
        {events.length === 0 && (
          <>
            <Divider />
            <NoData {...request} />
          </>
        )}
      </Card>
    </ReadingPage>
  );
}

function Event({ description, startTime, endTime }: EnergyEvent) {
  // A missing time is read as the empty text, which luxon turns into an invalid date rather than
  // an error, so `timeText` must cope with one. Only the start gets a line for its date.
  const start = DateTime.fromISO(startTime ?? '');
  return (
    <View testID="energyEvent">
      <Text size="h4" face="medium" leading="paragraph">
        {capitalizeWords(description ?? '')}
      </Text>
      <Note text={timeText(start, 'MM/dd/yyyy')} />
      <Note text={`${t('orbis.energyEvents.startTime')} ${timeText(start)}`} />
      <Note text={`${t('orbis.energyEvents.endTime')} ${timeText(DateTime.fromISO(endTime ?? ''))}`} />
    </View>
  );
}
