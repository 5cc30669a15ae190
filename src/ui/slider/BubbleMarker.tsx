/*
 * Draws a dot and, next to it, a drop with a short text inside. It returns both without a wrapper,
 * so the parent has to lay them out in a row. Being disabled changes the colour of the drop alone.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { theme } from '../theme/theme';

type BubbleMarkerProps = { text: string; isEnabled: boolean };

const { colors } = theme;

/** The slider's handle: a dot on the track and a drop beside it that shows the value. */
export function BubbleMarker({ text, isEnabled }: BubbleMarkerProps) {
  // Longer texts shrink in stages: "12" keeps the large size, "100" takes the smaller one, "1-ab"
  // gets 10 point type, and from five characters on the drop itself grows from 34 to 40.
  const isLong = text.length > 4;
  return (
    <>
      <View style={styles.dot} />
      <View style={[styles.drop, isLong && styles.largeDrop, !isEnabled && styles.disabled]}>
        <Text
          numberOfLines={1}
          size={text.length > 2 ? 'p' : 'h4'}
          face="bold"
          color="white"
          style={[text.length > 3 && styles.smallText, styles.upright]}
          testID="sliderText"
        >
          {text}
        </Text>
      </View>
    </>
  );
}

/**
 * The turn of 45 degrees makes the one square corner, at the lower left, point left to the dot.
 * The text turns back by the same angle to stay level, so change both together.
 */
const styles = StyleSheet.create({
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.primary },
  drop: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 34,
    height: 34,
    borderRadius: 17,
    borderBottomLeftRadius: 0,
    backgroundColor: colors.primary,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.25)',
    transform: [{ rotate: '45deg' }],
  },
  largeDrop: { width: 40, height: 40, borderRadius: 20, borderBottomLeftRadius: 0 },
  disabled: { backgroundColor: colors.secondaryDark },
  smallText: { fontSize: 10, lineHeight: 12 },
  upright: { transform: [{ rotate: '-45deg' }] },
});
