/*
 * Renders texts as a list numbered from 1, using each text as its key, so the steps must differ
 * from one another.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** What to do, one after the other. */
export const NumberedSteps = ({ steps }: { steps: string[] }) => (
  <View style={styles.steps}>
    {steps.map((step, index) => (
      <View key={step} style={styles.step}>
        <View style={styles.disc}>
          <Text style={styles.number}>{index + 1}.</Text>
        </View>
        <Text style={styles.text}>{step}</Text>
      </View>
    ))}
  </View>
);

const { colors, fonts, typography } = theme;

/**
 * A radius of 14 makes a circle of the 28 by 28 disc. The text's first line is centred at 3 + 22 /
 * 2 = 14, level with the middle of the disc.
 */
const styles = StyleSheet.create({
  steps: { gap: 12 },
  step: { flexDirection: 'row', gap: 14 },
  disc: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primaryLight[400],
  },
  number: { ...typography.h4, ...typography.bold, ...fonts.bold, color: colors.primary },
  text: { ...typography.h4, flex: 1, paddingTop: 3, lineHeight: 22, color: colors.primaryText },
});
