/*
 * Lays a title beside a rounded button with the current value; it keeps no state, so the text
 * changes only when the caller passes a new value.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';
import { testConstants } from '@/ui/testConstants';
import { theme } from '@/ui/theme/theme';

/** A setting whose value is tapped to change it. */
export const Pill = ({ title, value, onPress }: { title: string; value: string; onPress: () => void }) => (
  <View style={styles.row}>
    <Text size="p" face="medium" style={styles.title}>
      {title}
    </Text>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('a11y.pillText')}
      accessibilityHint={t('a11y.pillHint')}
      accessibilityValue={{ text: `${title}${value}` }}
      testID={testConstants.PILL_ON_PRESS}
      style={styles.pill}
      onPress={onPress}
    >
      <Text size="h4" face="medium" color="primary" align="center" tabular>
        {value}
      </Text>
    </Pressable>
  </View>
);

/**
 * Title and pill share the width left by the gap as 1 to 2.5: of 354 points they get 100 and 250.
 * The radius is half the least height, which rounds the ends fully.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { flex: 1 },
  pill: {
    flex: 2.5,
    minHeight: 44,
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: theme.colors.primaryLight[300],
  },
});
