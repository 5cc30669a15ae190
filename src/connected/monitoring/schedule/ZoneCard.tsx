/*
 * Turns one zone's programs into a schedule of three blocks and chooses the frame for it.
 * `zoneSchedule` supplies the rows, which the status and the days share, and the activity names
 * for the settings. The zoning record adds what the programs don't hold: whether a hold is on,
 * until when, and the readings of the zone and its sensor. A numbered zone gets an accordion with
 * these readings, the only zone a plain card without them.
 */
import { StyleSheet, View } from 'react-native';
import { constants } from '@/core/constants';
import texts from '@/core/texts/en.json';
import { t } from '@/core/texts/i18n';
import type { EquipmentRecord } from '@/server/connectedSystems/equipmentQueries';
import { Accordion } from '@/ui/layout/Accordion';
import { testConstants } from '@/ui/testConstants';
import { Card, Divider } from '../../cardParts';
import { StatusInfoCard } from '../reading/LabelValueCard';
import { NoData, Note } from '../reading/ReadingPage';
import { ActivityDays } from './ActivityDays';
import { ActivitySettings } from './ActivitySettings';
import { ActivityStatus } from './ActivityStatus';
import { type Zone, zoneSchedule } from './zoneSchedule';

const words = texts.orbis.systemCondition;

const zoneStatus = {
  subheadingLabel: words.ZoneStatus,
  subheadingValue: words.Setting,
  itemList: [
    { objectKey: 'activity', label: words.ZoneActivity },
    { objectKey: 'zoneConditioning', label: words.ZoneConditioning },
    { objectKey: 'damperPosition', label: words.DamperPosition },
    { objectKey: 'leavingAirTemp', label: words.LeavingAirTemperatureOpt },
  ],
};

const zoneConfiguration = {
  subheadingLabel: words.ZoneConfiguration,
  subheadingValue: '',
  itemList: [
    { objectKey: 'zoneSensorType', label: words.ZoneSensorType },
    { objectKey: 'smartSensorModel', label: words.SmartSensorModel },
    { objectKey: 'smartSensorSerial', label: words.SmartSensorSerial },
  ],
};

type Props = {
  zone: Zone;
  /**
   * Undefined when the zone has no name or no record bears it. The schedule is then still drawn,
   * as not held, and in an accordion `NoData` takes the place of both blocks of readings.
   */
  zoning: EquipmentRecord | undefined;
  statusLocalTime: string | null;
  /** Counted from 1. A system's only zone has none, and shows just its schedule. */
  number?: number;
};

export function ZoneCard({ zone, zoning, statusLocalTime, number }: Props) {
  const { rows, activities } = zoneSchedule(zone);
  // Compared with the constant, not tested for truth: any filled string, even "off", would
  // otherwise count as a hold.
  const isHeld = zoning?.holdSetting === constants.ON_VALUE;

  const schedule = (
    <>
      <ActivityStatus
        activityData={rows}
        {...{ statusLocalTime, isHeld }}
        overrideUntilTime={zoning?.overrideUntilTime}
      />
      <Divider />
      <ActivitySettings distinctActivities={activities} activitySettings={zone.activities} isHeld={isHeld} />
      <Divider />
      <ActivityDays activityDays={rows} />
    </>
  );

  // With two zones the screen passes 1 and 2, with one it passes undefined. A zero would land here
  // too, so the count must not begin there.
  if (!number) return <Card testID={testConstants.SINGLE_SYSTEM_CONDITION_CARD}>{schedule}</Card>;
  return (
    <Accordion
      title={zone.name || t('orbis.emptyState.emptyZone')}
      description={<Note text={`${t('orbis.customerDetails.zone')}${number}`} />}
    >
      <View style={styles.blocks}>
        {schedule}
        <Divider />
        {zoning ? <StatusInfoCard {...zoneStatus} itemValue={zoning} /> : <NoData />}
        <Divider />
        {zoning ? <StatusInfoCard {...zoneConfiguration} itemValue={zoning} /> : <NoData />}
      </View>
    </Accordion>
  );
}

const styles = StyleSheet.create({ blocks: { gap: 16 } });
