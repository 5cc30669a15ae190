/*
 * Draws a percentage as a ring that fills clockwise from the top, with the number in its middle.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { progressRole } from '@/ui/layout/progressRole';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

const size = 200;
/**
 * Half of the stroke lies outside the radius: 95 + 5 = 100, so the ring just touches the edge of
 * the drawing.
 */
const line = { cx: size / 2, cy: size / 2, r: size / 2 - 5, strokeWidth: 10, fill: 'none' };
/**
 * The circumference, about 597. At 25 percent the dash is about 149 long, and the gap of a whole
 * circumference keeps a second dash from showing.
 */
const length = 2 * Math.PI * line.r;

/** `name` is for screen readers. */
export const ProgressRing = ({ percent, name }: { percent: number; name: string }) => (
  <View {...progressRole(name, percent)} style={styles.ring}>
    <View style={styles.fromTop}>
      <Svg width={size} height={size}>
        <Circle {...line} stroke={theme.colors.primaryLight[300]} />
        <Circle {...line} stroke={theme.colors.primary} strokeDasharray={[(length * percent) / 100, length]} />
      </Svg>
    </View>
    <Text size="h1" face="bold" tabular>
      {percent}%
    </Text>
  </View>
);

/**
 * An SVG circle begins at three o'clock; the quarter turn back moves that to twelve. Only the
 * drawing is turned, so the number stays upright.
 */
const styles = StyleSheet.create({
  ring: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  fromTop: { ...StyleSheet.absoluteFill, transform: [{ rotate: '-90deg' }] },
});
