/*
 * Draws the result of checkPassword as rows, with a green or red icon before each rule's text. The
 * caller runs the check and passes new results for the icons to change. The text is also the row's
 * key, so no two rules may read the same.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { checkPassword } from './passwordRules';

/** What a password needs, each with a sign that says whether it is there. */
export const PasswordRuleList = ({ rules }: { rules: ReturnType<typeof checkPassword> }) => (
  <View style={styles.list}>
    {rules.map(({ rule, isKept }) => (
      <View key={rule} style={styles.rule}>
        {isKept ? (
          <Icon name="check-circle" size={20} color={theme.colors.green} testID="check-circle" />
        ) : (
          <Icon name="minus-circle" size={20} color={theme.colors.red} testID="do-not-disturb-on" />
        )}
        <Text size="p" color="secondaryDark" style={styles.text}>
          {rule}
        </Text>
      </View>
    ))}
  </View>
);

/**
 * The text takes the width that the icon leaves, so a long rule wraps beside it.
 */
const styles = StyleSheet.create({
  list: { gap: 8 },
  rule: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
});
