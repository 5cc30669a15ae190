/*
 * Shows a toggle between the names of the two temperature units and stresses the chosen one. It
 * holds no state: the parent passes `isFahrenheit` and has to store what `onChange` reports, or
 * the toggle stays as it was.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { ToggleButton } from '@/ui/inputs/ToggleButton';
import { Text } from '@/ui/Text';

type Props = { isFahrenheit: boolean; onChange: (isFahrenheit: boolean) => void };

/**
 * `as const` keeps the literal types that the props of `Text` ask for when these are spread.
 */
const chosen = { face: 'medium' } as const;
const other = { color: 'secondaryDark' } as const;

export const TemperatureUnitRow = ({ isFahrenheit, onChange }: Props) => (
  <View style={styles.row}>
    <Text size="h4" {...(isFahrenheit ? other : chosen)} align="right" style={styles.unit}>
      {t('nfc.unitHistory.celsius')}
    </Text>
    <ToggleButton
      value={isFahrenheit}
      onChange={onChange}
      accessibilityLabel={t('nfc.a11y.temperatureUnitLabel')}
      testID="tempSelector"
      activeText={t('nfc.unitHistory.farenheitSymbol')}
      inActiveText={t('nfc.unitHistory.celsiusSymbol')}
    />
    <Text size="h4" {...(isFahrenheit ? chosen : other)} style={styles.unit}>
      {t('nfc.unitHistory.farenheit')}
    </Text>
  </View>
);

/**
 * Both names take an equal share of the width, which keeps the toggle in the middle however long
 * the words are.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  unit: { flex: 1 },
});
