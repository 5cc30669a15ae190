import { StyleSheet, View } from 'react-native';
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { DiagnosticsSection } from '../board/maps/diagnostics';
import { getCurrentSnapshotValue } from './temperatures';

type Props = { diagnostics?: DiagnosticsSection; isFahrenheit: boolean };

/** What a deluxe board measures now. Only the indoor module hands it over. */
export function CurrentReadings({ diagnostics, isFahrenheit }: Props) {
  const { TEMP, TEMP_CELSIUS, BLOWER } = constants.STATUS_UNIT;
  const { currentRATValue, currentSATValue, currentBlowerValue = '--' } = diagnostics ?? {};
  const temperature = (value?: number) => (value === undefined ? '--' : getCurrentSnapshotValue(value, isFahrenheit));
  const unit = isFahrenheit ? TEMP : TEMP_CELSIUS;
  const readings = [
    { label: t('nfc.unitHistory.RATShort'), value: temperature(currentRATValue), unit },
    { label: t('nfc.unitHistory.SATShort'), value: temperature(currentSATValue), unit },
    { label: t('nfc.unitHistory.BlowerRPM'), value: currentBlowerValue, unit: BLOWER },
  ];

  return (
    <>
      <Text size="h4" face="bold" style={styles.title}>
        {t('nfc.unitHistory.currentParameterData')}
      </Text>
      <View style={styles.tiles}>
        {readings.map((reading) => (
          <View key={reading.label} style={styles.tile}>
            <Text size="h2" face="bold" tabular>
              {reading.value}{' '}
              <Text size="h4" face="regular">
                {reading.unit}
              </Text>
            </Text>
            <Text size="h5" color="secondaryDark">
              {reading.label}
            </Text>
          </View>
        ))}
      </View>
    </>
  );
}

const { colors } = theme;

const styles = StyleSheet.create({
  title: { marginVertical: 16 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: {
    flexBasis: '47%',
    padding: 12,
    gap: 4,
    borderRadius: theme.borderRadius,
    backgroundColor: colors.grey[100],
  },
});
