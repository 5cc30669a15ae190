import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

type Props = { code: string; description: string; count?: number };

/** A fault in short, as closed cards and the counts show it. */
export const FaultLine = ({ code, description, count }: Props) => (
  <View style={styles.line}>
    <Text size="h4" face="bold" color="red" align="center" tabular style={styles.code}>
      {code}
    </Text>
    <Text size="h5" style={styles.description}>
      {description}
    </Text>
    {count !== undefined && (
      <Text size="h4" face="bold" align="right" tabular style={styles.count}>
        {count}
      </Text>
    )}
  </View>
);

const { colors } = theme;

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: colors.grey[200],
  },
  code: { minWidth: 48 },
  description: { flex: 1 },
  count: { width: 82, paddingRight: 30 },
});
