import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { theme } from '../theme/theme';
import { dialogRole, noFocusRing } from './dialogRole';

export const cardShape = {
  alignSelf: 'center',
  width: '100%',
  maxWidth: 480,
  maxHeight: '90%',
  borderRadius: theme.borderRadius,
  ...theme.modalStyle,
  ...noFocusRing,
} as const;

type DialogCardProps = {
  /** What a screen reader calls the dialog: its title, or its message where it has none. */
  label: string | undefined;
  children: ReactNode;
  /** The buttons. They stay on the screen while the text above them scrolls. */
  footer?: ReactNode;
  /** A close button. It stays in the upper right corner while the text scrolls. */
  corner?: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

/** The white card of a dialog. However long its text, it can always be left. */
export const DialogCard = ({ label, children, footer, corner, style, contentStyle, testID }: DialogCardProps) => (
  <View {...dialogRole} aria-label={label} testID={testID} style={[styles.card, style]}>
    <ScrollView
      style={styles.scroll}
      contentContainerStyle={[styles.content, !footer && styles.last, contentStyle]}
      alwaysBounceVertical={false}
      keyboardShouldPersistTaps="handled"
    >
      {children}
    </ScrollView>
    {footer && (
      <View style={styles.footer}>
        <View style={styles.fade} />
        {footer}
      </View>
    )}
    {corner && <View style={styles.corner}>{corner}</View>}
  </View>
);

const styles = StyleSheet.create({
  card: { ...cardShape, paddingVertical: 24, backgroundColor: theme.colors.white },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'center', gap: 12, paddingHorizontal: 24, paddingBottom: 12 },
  corner: { position: 'absolute', top: 8, right: 8 },
  last: { paddingBottom: 0 },
  footer: { alignItems: 'center', paddingTop: 12, paddingHorizontal: 24 },
  /** Lets a long text fade out above the buttons, so that one sees that it goes on. */
  fade: {
    position: 'absolute',
    top: -12,
    left: 0,
    right: 0,
    height: 12,
    pointerEvents: 'none',
    backgroundImage: 'linear-gradient(rgba(255, 255, 255, 0), #FFF)',
  },
});
