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
  const { currentRATValue, currentSATValue, currentBlowerValue = 0 } = diagnostics ?? {};
  const temperature = (value?: number) => (value === undefined ? '' : getCurrentSnapshotValue(value, isFahrenheit));
  const unit = isFahrenheit ? TEMP : TEMP_CELSIUS;
  const readings = [
    { label: t('nfc.unitHistory.RATShort'), value: temperature(currentRATValue), unit },
    { label: t('nfc.unitHistory.SATShort'), value: temperature(currentSATValue), unit },
    { label: t('nfc.unitHistory.BlowerRPM'), value: currentBlowerValue, unit: BLOWER },
  ];

  return (
    <>
      <Text style={styles.title}>{t('nfc.unitHistory.currentParameterData')}</Text>
      <View style={styles.tiles}>
        {readings.map((reading) => (
          <View key={reading.label} style={styles.tile}>
            <Text style={styles.value}>
              {reading.value} <Text style={styles.unit}>{reading.unit}</Text>
            </Text>
            <Text style={styles.label}>{reading.label}</Text>
          </View>
        ))}
      </View>
    </>
  );
}

const { colors, fonts, typography } = theme;

const styles = StyleSheet.create({
  title: { ...typography.h4, ...typography.bold, ...fonts.bold, marginVertical: 16, color: colors.primaryText },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: {
    flexBasis: '47%',
    padding: 12,
    gap: 4,
    borderRadius: theme.borderRadius,
    backgroundColor: colors.grey[100],
  },
  value: {
    ...typography.h2,
    ...typography.bold,
    ...fonts.bold,
    fontVariant: ['tabular-nums'],
    color: colors.primaryText,
  },
  unit: { ...typography.h4, ...typography.regular, ...fonts.regular },
  label: { ...typography.h5, color: colors.secondaryDark },
});
