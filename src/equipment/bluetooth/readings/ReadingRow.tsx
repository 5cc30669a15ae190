import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** A line above it, the label on the left, the value on the right. */
export const ReadingRow = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.row} accessible testID={label}>
    <Text size="h4" leading="label" style={styles.label}>
      {label}
    </Text>
    <Text size="h4" face="bold" align="right" tabular>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 36,
    paddingVertical: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderTopWidth: 1,
    borderTopColor: theme.colors.grey[200],
  },
  label: { flex: 1 },
});
