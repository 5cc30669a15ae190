/*
 * Stacks a caption above a column of examples, and puts that column on a padded grey ground with
 * rounded corners when `isDark` is set.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { theme } from '../theme/theme';

/** One group of examples under a caption. */
export const Example = ({ title, children, isDark }: { title: string; children: ReactNode; isDark?: boolean }) => (
  <View style={styles.example}>
    <Text size="h5" face="medium" color="secondaryDark">
      {title}
    </Text>
    <View style={[styles.children, isDark && styles.dark]}>{children}</View>
  </View>
);

const { colors } = theme;

/**
 * `dark` names no gap, so merging it over `children` keeps the 12 between examples.
 */
const styles = StyleSheet.create({
  example: { gap: 8 },
  children: { gap: 12 },
  dark: { padding: 16, backgroundColor: colors.grey[500], borderRadius: theme.borderRadius },
});
