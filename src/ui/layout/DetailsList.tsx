import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { theme } from '../theme/theme';

type Detail = { label: string; value?: string | number | null };

/** What is known of a thing, as rows of a label and its value. */
export const DetailsList = ({ details }: { details: Detail[] }) => (
  <>
    {details.map(({ label, value }, row) => (
      <View key={row} style={styles.row}>
        <Text style={styles.label} testID="detailLabel">{`${label}:`}</Text>
        <Text style={styles.value} testID="detailValue">
          {value || 'N/A'}
        </Text>
      </View>
    ))}
  </>
);

const { colors, fonts, typography } = theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, marginBottom: 4 },
  label: { ...typography.p, ...typography.bold, ...fonts.bold, flex: 4, color: colors.secondaryDark },
  value: { ...typography.p, flex: 6, color: colors.secondaryDark },
});
