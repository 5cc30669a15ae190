/*
 * Turns the details into rows in the order given, putting the kit's "not available" text where a
 * value is missing, null or empty.
 */
import { StyleSheet, View } from 'react-native';
import { kitText } from '../kitTexts';
import { Text } from '../Text';

type Detail = { label: string; value?: string | number | null };

/** What is known of a thing, as rows of a label and its value. */
export const DetailsList = ({ details }: { details: Detail[] }) => (
  <>
    {details.map(({ label, value }, row) => (
      <View key={row} style={styles.row}>
        <Text size="p" face="bold" color="secondaryDark" style={styles.label} testID="detailLabel">{`${label}:`}</Text>
        <Text size="p" color="secondaryDark" style={styles.value} testID="detailValue">
          {value || kitText('configuration.NotAvailable')}
        </Text>
      </View>
    ))}
  </>
);

/**
 * Label and value share what the gap leaves as 4 to 6: of 308, 300 remain, giving 120 and 180.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, marginBottom: 4 },
  label: { flex: 4 },
  value: { flex: 6 },
});
