/*
 * Turns drags, keys and screen reader actions into whole values and draws track, band, scale and
 * handle from them. A touch first notes where finger and handle stand, each move then derives a
 * value from the distance covered, and the end of the touch reports the last one. Keys and screen
 * reader actions report at once. The current value lives in state for drawing and in a ref for the
 * running drag.
 */
import { type ComponentProps, useMemo, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { theme } from '../theme/theme';
import { BubbleMarker } from './BubbleMarker';
import { ownTouches, stepHandlers } from './handle';
import { SliderScale } from './SliderScale';
import { calculateBlueRegion, createArray, positionToValue, valueToPosition } from './sliderSteps';

type SliderProps = Omit<ComponentProps<typeof SliderScale>, 'length'> & {
  sliderLength: number;
  /**
   * Without a value the handle stands at the top.
   */
  value?: number;
  enabled: boolean;
  /** Marks the range between two values. */
  showSection?: boolean;
  /**
   * The lower and the upper value, in this order; later entries are ignored. Two equal ones give a
   * narrow strip.
   */
  sectionValues?: readonly number[];
  sectionLabel?: string;
  /** What the slider sets, for screen readers. */
  accessibilityLabel?: string;
  /** Called once when the finger lifts. */
  onValuesChangeFinish: (value: number) => void;
};

/** A finger that strays this far sideways leaves the handle where it is. */
const farthestAside = 200;

/** A vertical slider of whole steps, the lowest value at the bottom. */
export function Slider({
  sliderLength,
  min,
  max,
  value: given,
  enabled,
  showSection = false,
  sectionValues = [],
  sectionLabel = '',
  labelStyle,
  accessibilityLabel,
  onValuesChangeFinish,
  ...scale
}: SliderProps) {
  const values = useMemo(() => createArray(min, max, 1), [min, max]);
  const [value, setValue] = useState(given);
  const [lastGiven, setLastGiven] = useState(given);
  // Compares with the last given value, not with the current one, so a drag from 2 to 4 survives a
  // render in which the owner still passes 2. Once the owner passes 3, the handle goes to 3.
  if (given !== lastGiven) {
    setLastGiven(given);
    setValue(given);
  }

  // A length of 0 would make `positionToValue` divide by zero.
  const canMove = enabled && sliderLength > 0 && max > min;
  // With a single value in the list `valueToPosition` would divide by zero, so the handle rests at
  // the foot.
  const position = max > min ? valueToPosition(value, values, sliderLength) : 0;
  // A ref, so that the release reads what the last move chose without waiting for a render.
  const drag = useRef({ x: 0, y: 0, from: 0, value });

  // Also runs while the slider is disabled. The value then stays as it is, and the release reports
  // it unchanged.
  const begin = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    drag.current = { x: pageX, y: pageY, from: position, value };
    return true; // keeps a page around the slider from scrolling along
  };
  const move = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const { x, y, from } = drag.current;
    if (!canMove || Math.abs(pageX - x) >= farthestAside) return;
    // Page coordinates grow downwards, so `y - pageY` is the way up. Beyond the track
    // `positionToValue` returns undefined, hence the limits: from 75 on a track of 100, a finger
    // 500 further up gives 575, cut to 100.
    const wanted = Math.min(Math.max(from + y - pageY, 0), sliderLength);
    drag.current.value = positionToValue(wanted, values, sliderLength);
    setValue(drag.current.value);
  };
  // Undefined means that there was no value and no move chose one, so there is nothing to report.
  const finish = (chosen: number | undefined) => {
    if (chosen !== undefined) onValuesChangeFinish(chosen);
  };
  /** For keyboards and screen readers. From outside the range, either key goes to its nearest end. */
  const step = (by: number) => {
    const next = value === undefined ? max : Math.min(Math.max(value + by, min), max);
    if (!canMove || next === value) return;
    setValue(next);
    finish(next);
  };

  const { customValuesLabel: names } = scale;
  // The names count from value 1: value 2 with the names "low" and "high" reads "2-high".
  const standsAt = value ?? 1;
  const text = names?.length ? `${standsAt}-${names[standsAt - 1] ?? ''}` : String(standsAt);
  const band = showSection && max > min && calculateBlueRegion(sectionValues, values, sliderLength);

  return (
    <View style={[styles.slider, { height: sliderLength }]}>
      {band && (
        <View style={[styles.band, { bottom: band.start, height: band.width }]}>
          <View style={styles.bandFill} />
          <Text size="p" face="bold" color="primary" align="right" style={[styles.bandLabel, labelStyle]}>
            {sectionLabel}
          </Text>
        </View>
      )}
      <View style={styles.track}>
        <SliderScale length={sliderLength} min={min} max={max} labelStyle={labelStyle} {...scale} />
        <View style={[styles.chosen, { height: position }]} />
        <View
          {...stepHandlers({ min, max, value, text }, step)}
          accessibilityLabel={accessibilityLabel}
          onStartShouldSetResponder={() => true}
          onMoveShouldSetResponder={() => true}
          onResponderTerminationRequest={() => false}
          onResponderGrant={begin}
          onResponderMove={move}
          onResponderRelease={() => finish(drag.current.value)}
          onResponderTerminate={() => finish(drag.current.value)}
          style={[styles.handle, ownTouches, { bottom: position - 24 }]}
          testID="SliderView"
        >
          <BubbleMarker text={text} isEnabled={enabled} />
        </View>
      </View>
    </View>
  );
}

const { colors } = theme;

/**
 * The handle's `left` centres the dot, 10 wide, on the track, 3 wide: (3 - 10) / 2 = -3.5. Its
 * height of 48 goes with the 24 taken off `position` above, which centres it on the value.
 */
const styles = StyleSheet.create({
  slider: { alignSelf: 'center', width: '100%', maxWidth: 318, marginVertical: 14 },
  band: { position: 'absolute', left: 0, right: 0 },
  bandFill: {
    ...StyleSheet.absoluteFill,
    borderRadius: theme.borderRadius / 2,
    backgroundColor: colors.primary,
    opacity: 0.2,
  },
  bandLabel: { position: 'absolute', top: 8, right: 6, width: 90 },
  // The room to the left holds the labels, that to the right the bubble and the label of the band.
  track: { position: 'absolute', top: 0, bottom: 0, right: 140, width: 3, backgroundColor: colors.primaryText },
  chosen: { position: 'absolute', bottom: 0, width: 3, backgroundColor: colors.primary },
  handle: {
    position: 'absolute',
    left: -3.5,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 11,
    width: 64,
    height: 48,
    cursor: 'pointer',
  },
});
