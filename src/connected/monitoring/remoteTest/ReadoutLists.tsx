/*
 * The readouts of a test are parted by unit: the indoor ones become sliders, the outdoor ones
 * plain plates, and the temperature outside a line of text above the plates. Within each part they
 * keep the order in which they were handed over. For the outdoor part that order carries meaning,
 * since a refrigerant line's heading is put before one certain readout and so seems to cover those
 * that follow it.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { EquipmentCard, readoutPlate } from './EquipmentCard';
import { EquipmentSlider } from './EquipmentSlider';
import type { DiagnosticsParam } from './readouts';

/**
 * Readouts are matched with these two types; one of another type isn't listed.
 */
const { INDOOR_UNIT, OUTDOOR_UNIT } = constants.TEST_EQUIPMENT.DEVICE_TYPE;

/** The readouts with which the two refrigerant lines begin. */
const lines: Record<string, 'suction' | 'liquid'> = { suctionPressure: 'suction', liquidLinePressure: 'liquid' };

export function ReadoutLists({ readouts }: { readouts: DiagnosticsParam[] }) {
  // It is found by its key, whatever its type, and may be undefined; then its line is left out and
  // nothing is held back from the lists.
  const outsideAir = readouts.find(({ key }) => key === 'outdoorTemperature');
  // The comparison is by identity, which works because both come from the same array. Without it
  // the temperature outside would appear twice, as a line and as a plate.
  const of = (type: string) => readouts.filter((readout) => readout.type === type && readout !== outsideAir);
  // Given `outdoorTemperature`, `suctionPressure` and `subCooling` of the outdoor unit, `outdoor`
  // holds the last two: the first of these gets the suction heading above it, the second the note
  // below it. An empty list drops its whole section, heading included.
  const [indoor, outdoor] = [of(INDOOR_UNIT), of(OUTDOOR_UNIT)];

  return (
    <>
      {indoor.length > 0 && (
        <View style={styles.list}>
          <Text size="h4" face="bold">
            {t('orbis.testEquipment.indoorRealTimeParamData')}
          </Text>
          {indoor.map(({ key, ...readout }) => (
            <EquipmentSlider key={key} {...readout} />
          ))}
        </View>
      )}
      {outdoor.length > 0 && (
        <View style={styles.list}>
          <Text size="h4" face="bold">
            {t('orbis.testEquipment.outdoorRealTimeParamData')}
          </Text>
          {outsideAir && (
            <Text size="h5" color="secondaryDark">
              {t('orbis.testEquipment.outsideAirTemp')}{' '}
              <Text face="bold" color={outsideAir.isOutside ? 'red' : 'primaryText'}>
                {outsideAir.text}
              </Text>
            </Text>
          )}
          {outdoor.map(({ key, ...readout }) => (
            <Fragment key={key}>
              {lines[key] && (
                <Text size="h5" face="medium" style={styles.line}>
                  {t(`orbis.testEquipment.${lines[key]}`)}
                </Text>
              )}
              <EquipmentCard {...readout} />
              {key === 'subCooling' && <SubCoolingNote />}
            </Fragment>
          ))}
        </View>
      )}
    </>
  );
}

/**
 * It belongs to the plate directly above it, so it is drawn inside that readout's fragment and
 * moves with it.
 */
const SubCoolingNote = () => (
  <View style={styles.note}>
    <Icon name="WarningIcon" size={20} />
    <Text size="h5" leading="label" style={styles.noteText}>
      {t('orbis.testEquipment.subCoolingInfo')}
    </Text>
  </View>
);

/**
 * The note spreads the shared plate first, so that its own light blue replaces the plate's grey;
 * in the other order the grey would win.
 */
const styles = StyleSheet.create({
  list: { gap: 8, marginTop: 12 },
  line: { marginTop: 8 },
  note: {
    ...readoutPlate,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: theme.colors.lightBlue,
  },
  noteText: { flex: 1 },
});
