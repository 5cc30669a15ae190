/*
 * Draws a bar that is split at the current step: ticks for the steps before it, a filled circle
 * with its number and title, then numbered circles for those that follow. All of it is worked out
 * from the props on each render, and no state is kept. To a screen reader the whole bar is one
 * progress bar, with `title` as its name and the step as its value.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { theme } from '../theme/theme';
import { progressRole } from './progressRole';

type Props = {
  /** Number of the current step; the first is 1. */
  activeStep: number;
  /**
   * With `activeStep` 2 of 4 there is one tick, then the circle 2, then the pending circles 2 + 1
   * + 0 = 3 and 2 + 1 + 1 = 4. On the last step the difference is 0, so none is pending.
   */
  maxSteps: number;
  title: string;
  style?: StyleProp<ViewStyle>;
};

const { colors, spacing } = theme;

/** How far one is in a series of steps: ticks, the current step with its name, and what is still to come. */
export const StepIndicator = ({ activeStep, maxSteps, title, style }: Props) => (
  <View {...progressRole(title, activeStep, maxSteps)} style={[styles.bar, style]}>
    <View style={[styles.group, styles.left]}>
      {Array.from({ length: activeStep - 1 }, (_, step) => (
        <View key={`completed-step-${step}`} style={[styles.circle, styles.complete]} testID="complete">
          <Icon name="check" size={14} color={colors.white} />
        </View>
      ))}
      <View style={[styles.circle, styles.current]}>
        <Text size="p" face="bold" color="white">
          {activeStep}
        </Text>
      </View>
      <Text size="h5" color="secondaryDark" style={styles.title} numberOfLines={1} testID="title">
        {title}
      </Text>
    </View>
    <View style={styles.group}>
      {Array.from({ length: Math.max(0, maxSteps - activeStep) }, (_, step) => (
        <View key={`pending-step-${step}`} style={[styles.circle, styles.pending]} testID="notComplete">
          <Text size="p" face="bold" color="secondaryDark">
            {activeStep + 1 + step}
          </Text>
        </View>
      ))}
    </View>
  </View>
);

/**
 * The left group takes the width that the pending circles leave, and the title shrinks within it,
 * so a long title is cut off instead of pushing those circles out.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 4 * spacing,
    paddingHorizontal: 6,
    borderRadius: 2 * spacing,
    backgroundColor: colors.grey[100],
  },
  group: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  left: { flex: 1 },
  circle: { width: 20, height: 20, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  complete: { backgroundColor: colors.primaryLight[100] },
  current: { backgroundColor: colors.primaryDark },
  pending: { backgroundColor: colors.white },
  title: { flexShrink: 1, marginRight: 8 },
});
