import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

type Props = { code: string; description: string; count?: number };

/** A fault in short, as closed cards and the counts show it. */
export const FaultLine = ({ code, description, count }: Props) => (
  <View style={styles.line}>
    <Text style={styles.code}>{code}</Text>
    <Text size="h5" style={styles.description}>
      {description}
    </Text>
    {count !== undefined && <Text style={styles.count}>{count}</Text>}
  </View>
);

const { colors, fonts, typography } = theme;
const digits = { ...typography.h4, ...typography.bold, ...fonts.bold, fontVariant: ['tabular-nums' as const] };

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: colors.grey[200],
  },
  code: { ...digits, minWidth: 48, textAlign: 'center', color: colors.red },
  description: { flex: 1 },
  count: { ...digits, width: 82, paddingRight: 30, textAlign: 'right', color: colors.primaryText },
});
