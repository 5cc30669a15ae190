import { StyleSheet, View } from 'react-native';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { testConstants } from '../testConstants';
import { theme } from '../theme/theme';

const { colors, typography } = theme;

/** What is wrong with the field above it. On the dark dialogs the text is white. */
export const ErrorLine = ({ text, isOnDark = false }: { text: string; isOnDark?: boolean }) => (
  <View accessibilityRole="alert" style={styles.line}>
    <Icon name="alert-circle" size={20} color={colors.red} testID={testConstants.ERROR_ICON} />
    <Text style={[styles.text, isOnDark && styles.textOnDark]}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { ...typography.p, flexShrink: 1, color: colors.red },
  textOnDark: { ...typography.medium, ...theme.fonts.medium, color: colors.white },
});
