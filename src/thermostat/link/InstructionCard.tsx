/*
 * Lays out a picture, a heading and a paragraph, centred in a card.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** What to do at the thermostat, below a picture of it. */
export const InstructionCard = ({ title, text, children }: { title: string; text: string; children: ReactNode }) => (
  <View style={styles.card}>
    <View style={styles.picture}>{children}</View>
    <Text size="h2" face="bold" align="center" accessibilityRole="header">
      {title}
    </Text>
    <Text size="h4" leading="paragraph" align="center">
      {text}
    </Text>
  </View>
);

/**
 * `flexGrow` fills a tall page but lets the card grow with long text. The picture's margin adds to
 * the gap: 12 + 12 = 24 above the title.
 */
const styles = StyleSheet.create({
  card: { ...theme.cardStyle, flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
  picture: { marginBottom: 12 },
});
