import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { theme } from '../theme/theme';

type Props = {
  children: ReactNode;
  /** Buttons stand below each other, the main one on top; otherwise side by side, the main one on the right. */
  isStacked?: boolean;
};

/** The final actions of a screen, at its foot. */
export const ActionPanel = ({ children, isStacked = false }: Props) => {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.panel, { paddingBottom: Math.max(bottom, 12) + 4 }]}>
      <View style={[styles.actions, !isStacked && styles.row]}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { ...theme.cardStyle, borderRadius: 0, paddingTop: 12, paddingHorizontal: 16 },
  actions: { ...theme.columnStyle, gap: 12 },
  row: { flexDirection: 'row' },
});
