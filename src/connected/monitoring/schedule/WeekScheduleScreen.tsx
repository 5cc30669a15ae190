/*
 * Lays out one thermostat's week as an accordion for each day that has periods. The serial number
 * from the store drives both the time of the last update and the request for the week. The answer
 * goes through `weekSchedule`, which sorts the periods and marks the one in force, and each day
 * hands its first period and its later ones to its accordion. The text for an empty week waits
 * until nothing is loading and no retry is offered, so that neither a delay nor a failure passes
 * for a thermostat without a schedule.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { OrbisRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getOrbisWallControlSelector } from '@/server/connectedSystems/selectors';
import { FailureNote } from '@/ui/layout/FailureNote';
import { BlockTitle, Card } from '../../cardParts';
import { useGetLastUpdatedTimeStampWallControl } from '../../lastUpdate';
import { NotConfigured, Note, ReadingPage } from '../reading/ReadingPage';
import { useWeekProfiles } from '../reading/useWeekProfiles';
import { AccordionCardForELT, roomForArrow } from './AccordionCardForELT';
import { PeriodHeadings } from './PeriodLine';
import { weekSchedule } from './weekSchedule';

type Props = ScreenProps<typeof OrbisRoutes.SystemConditionVelmoraELT>;

/** An entry-level thermostat's week. The answer names the period in force, so each opening asks again. */
export function SystemConditionVelmoraELT({ route: { params } }: Props) {
  const { serialNo: id } = useAppSelector(getOrbisWallControlSelector);
  const lastUpdate = useGetLastUpdatedTimeStampWallControl(id);
  const { record, temperatureText, isLoading, retry } = useWeekProfiles(id);
  // While `record` is undefined this is an empty list, so the length check and the loop below work
  // before the first answer.
  const days = weekSchedule(record);

  return (
    <ReadingPage heading={params.equipmentName} isLoading={isLoading}>
      <Card>
        <BlockTitle title={t('orbis.systemCondition.ActivityStatus')} />
        <Note text={lastUpdate} />
        {retry && <FailureNote onRetry={retry} />}
        {!days.length && !isLoading && !retry && <NotConfigured text={t('orbis.systemCondition.emptyStateText')} />}
        <View style={roomForArrow}>
          <PeriodHeadings />
        </View>
        <View style={styles.days}>
          {days.map(({ day, ...periods }) => (
            <AccordionCardForELT
              key={day}
              title={t(`orbis.systemCondition.${day}`)}
              temperatureText={temperatureText}
              {...periods}
            />
          ))}
        </View>
      </Card>
    </ReadingPage>
  );
}

// The days bring their own padding.
const styles = StyleSheet.create({ days: { margin: -16, marginTop: 0 } });
