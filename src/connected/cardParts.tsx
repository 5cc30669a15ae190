/** What the cards of a customer's system are put together from. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

const { cardStyle, colors } = theme;

type Children = { children?: ReactNode };

/**
 * The gap in the card's style separates the children, so the parts bring no outer margins of their
 * own.
 */
export const Card = ({ children, testID }: Children & { testID?: string }) => (
  <View style={styles.card} testID={testID}>
    {children}
  </View>
);

/**
 * A plain line between blocks. As a child of a card, it gets the card's gap above and below it.
 */
export const Divider = () => <View style={styles.divider} />;

/** `isMinor` for a block within a product's card. The children stand at the right. */
export const BlockTitle = ({ title, isMinor, children }: Children & { title: string; isMinor?: boolean }) => (
  <View style={styles.title}>
    <Text
      role="heading"
      size={isMinor ? 'h5' : 'h4'}
      face="medium"
      color={isMinor ? 'secondaryDark' : 'primaryExtraDark'}
      style={styles.label}
    >
      {title}
    </Text>
    {children}
  </View>
);

/** A label at the left, its value at the right. */
export const Line = ({ label, children }: Children & { label: string }) => (
  <View style={styles.line} testID={`line ${label}`}>
    <Text size="h4" leading="label" style={styles.label}>
      {label}
    </Text>
    {children}
  </View>
);

/**
 * The colour applies to the icon only; the text keeps its usual one. The text takes the width left
 * beside the icon, so a long warning wraps there instead of pushing the icon out.
 */
export const WarningLine = ({ text, color = colors.warningColor }: { text: string; color?: string }) => (
  <View style={styles.warning}>
    <Icon name="Warning" size={20} color={color} />
    <Text size="h5" style={styles.label}>
      {text}
    </Text>
  </View>
);

/**
 * `label` is shared by titles, lines and warnings. Its `flex: 1` takes up the free width, which is
 * what moves the children of a title or a line to the right edge; without it they would follow
 * directly after the text.
 */
const styles = StyleSheet.create({
  card: { ...cardStyle, padding: 16, gap: 12 },
  divider: { height: 1, backgroundColor: colors.grey[200] },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 36 },
  label: { flex: 1 },
  warning: { flexDirection: 'row', gap: 8 },
});
