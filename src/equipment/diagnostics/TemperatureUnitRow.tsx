import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { ToggleButton } from '@/ui/inputs/ToggleButton';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

type Props = { isFahrenheit: boolean; onChange: (isFahrenheit: boolean) => void };

export const TemperatureUnitRow = ({ isFahrenheit, onChange }: Props) => (
  <View style={styles.row}>
    <Text size="h4" color="secondaryDark" align="right" style={[styles.unit, !isFahrenheit && styles.chosen]}>
      {t('nfc.unitHistory.celsius')}
    </Text>
    <ToggleButton
      value={isFahrenheit}
      onChange={onChange}
      testID="tempSelector"
      activeText={t('nfc.unitHistory.farenheitSymbol')}
      inActiveText={t('nfc.unitHistory.celsiusSymbol')}
    />
    <Text size="h4" color="secondaryDark" style={[styles.unit, isFahrenheit && styles.chosen]}>
      {t('nfc.unitHistory.farenheit')}
    </Text>
  </View>
);

const { colors, fonts, typography } = theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  unit: { flex: 1 },
  chosen: { ...typography.medium, ...fonts.medium, color: colors.primaryText },
});
