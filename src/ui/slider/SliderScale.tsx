/*
 * Draws one tick for each whole value from `min` to `max` and, where there is a text for it, a
 * label to its left. Ticks are placed by percentage of the height, while `labelOffsets` works in
 * lengths and shifts labels that would overlap. The component is memoized on its props, so an
 * owner that passes a new array on each of its renders has the scale drawn again.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { kitText } from '../kitTexts';
import { Text } from '../Text';
import { theme } from '../theme/theme';
import { labelOffsets } from './sliderSteps';

type SliderScaleProps = {
  /**
   * Must be the height of the track, or the label offsets won't fit the ticks.
   */
  length: number;
  min: number;
  max: number;
  /** One text for each value; an empty one leaves the value without a label. */
  labelArray: readonly string[];
  /** Texts in place of the numbers, the first one for value 1. */
  customValuesLabel?: readonly string[];
  labelStyle?: StyleProp<TextStyle>;
};

const { colors } = theme;

/** Ticks and labels beside the track. A drag doesn't draw them again. */
export const SliderScale = memo(function SliderScale({
  length,
  min,
  max,
  labelArray,
  customValuesLabel,
  labelStyle,
}: SliderScaleProps) {
  // A label is recognised as the suggested one by its text, so the owner has to fill `labelArray`
  // from the same `kitText` entry.
  const suggested = kitText('nfc.installerSetup.suggestedSpeed');
  const values = Array.from({ length: max - min + 1 }, (_, index) => min + index);
  const offsets = labelOffsets(labelArray, length);

  return (
    <View style={styles.scale} pointerEvents="none">
      {values.map((value, index) => {
        // Looked up by place in the range, whereas `customValuesLabel` goes by value. With `min` 3
        // the first tick takes `labelArray[0]` but `customValuesLabel[2]`.
        const label = labelArray[index];
        const color = label === suggested ? styles.suggested : labelStyle;
        return (
          <View key={value} style={[styles.value, { bottom: `${(100 * index) / (max - min || 1)}%` }]}>
            {label ? (
              <View style={[styles.label, { top: offsets.get(index) }]}>
                <Text numberOfLines={2} size="p" color="secondaryDark" align="right" style={[styles.name, color]}>
                  {label}
                </Text>
                <Text size="h3" face="bold" align="right" style={[styles.number, color]}>
                  {customValuesLabel?.length ? customValuesLabel[value - 1] : value}
                </Text>
              </View>
            ) : null}
            <View style={[styles.tick, labelStyle ? styles.lightTick : undefined]} />
          </View>
        );
      })}
    </View>
  );
});

/**
 * The negative margin of half the row's height centres a row on its value. Two lines of a name, 14
 * each, are 28 high; `labelOffsets` reckons with half of that, so change them together.
 */
const styles = StyleSheet.create({
  scale: { ...StyleSheet.absoluteFill, right: 'auto', width: 0 },
  value: {
    position: 'absolute',
    right: 6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    width: 160,
    height: 28,
    marginBottom: -14,
  },
  label: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { maxWidth: 80, lineHeight: 14 },
  number: { minWidth: 22 },
  suggested: { color: colors.primary },
  tick: { width: 3, height: 3, marginLeft: 15, borderRadius: 1.5, backgroundColor: colors.black },
  lightTick: { backgroundColor: colors.white },
});
