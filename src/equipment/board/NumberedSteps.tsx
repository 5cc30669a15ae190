/*
 * Turns a list of texts into rows numbered from 1 in the order given. Each text is also its row's
 * React key, so the steps of one list must differ from each other.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** What to do, one after the other. */
export const NumberedSteps = ({ steps }: { steps: string[] }) => (
  <View style={styles.steps}>
    {steps.map((step, index) => (
      <NumberedStep key={step} number={index + 1} text={step} />
    ))}
  </View>
);

/**
 * One row, which also works without the list: the caller then picks the number, and the full stop
 * is added here.
 */
export const NumberedStep = ({ number, text }: { number: number; text: string }) => (
  <View style={styles.step}>
    <View style={styles.disc}>
      <Text size="h4" face="bold" color="primary">
        {number}.
      </Text>
    </View>
    <Text size="h4" leading="paragraph" style={styles.text}>
      {text}
    </Text>
  </View>
);

const { colors } = theme;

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
  text: { flex: 1, paddingTop: 3 },
});
