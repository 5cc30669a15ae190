/*
 * Lets a range of years be chosen with two thumbs. During a drag the range is kept here and shown
 * in place of `chosen`; it is reported once, when the thumb is let go. Fingers and accessibility
 * steps both pass through `moved`, which keeps the limits, and then `choose`, which reports. After
 * that the thumbs follow `chosen` again, so the caller has to hand the new range back.
 */
import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { ownTouches, stepHandlers } from '@/ui/slider/handle';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { YearRange } from './facets';

type End = keyof YearRange;

type Props = {
  /** What there is to choose from, from the oldest on. */
  years: readonly number[];
  chosen: YearRange;
  label: string;
  /** Called when a thumb is let go. */
  onChoose: (first: number, last: number) => void;
};

/** So far apart, in points, that a finger can hold either thumb. */
const leastGap = 25;

/** Two thumbs on one track, which can't pass each other. */
export function MultiRangeSlider({ years, chosen, label, onChoose }: Props) {
  const [length, setLength] = useState(0);
  const [dragged, setDragged] = useState<YearRange>();
  // Kept in a ref beside the state so that the release reads the latest range at once, without
  // waiting for a render.
  const drag = useRef({ x: 0, from: 0, to: chosen });
  const shown = dragged ?? chosen;

  const [oldest = 0, newest = 0] = [years[0], years.at(-1)];
  // At least 1, so that a single year doesn't lead to a division by zero in `at`.
  const span = Math.max(newest - oldest, 1);
  // Turns the gap in points into whole years, rounded up. For 20 years on a track 250 long, 25 *
  // 20 / 250 = 2.5 gives 3. Before the track is measured the result would be 500, and is cut to
  // the span of 20.
  const gap = Math.min(Math.max(Math.ceil((leastGap * span) / Math.max(length, 1)), 1), span);
  // The other thumb stops this one, and the outer limit is applied last, so it wins. From 2005 to
  // 2010 with a gap of 3, dragging the first thumb to 2012 leaves it at 2007.
  const moved = (end: End, year: number): YearRange =>
    end === 'first'
      ? { ...shown, first: Math.max(oldest, Math.min(year, shown.last - gap)) }
      : { ...shown, last: Math.min(newest, Math.max(year, shown.first + gap)) };

  const choose = ({ first, last }: YearRange) => {
    setDragged(undefined);
    // A touch that ends where it began reports nothing, so no search parameters change.
    if (first !== chosen.first || last !== chosen.last) onChoose(first, last);
  };
  const handlers = (end: End) => ({
    onStartShouldSetResponder: () => true,
    onMoveShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: ({ nativeEvent }: GestureResponderEvent) => {
      drag.current = { x: nativeEvent.pageX, from: shown[end], to: shown };
      return true; // keeps the page around the slider from scrolling along
    },
    onResponderMove: ({ nativeEvent }: GestureResponderEvent) => {
      const { x, from } = drag.current;
      // Counts from where the finger went down, not from the last move, so rounding doesn't add
      // up. With 20 years on 250 points, 30 points to the right are 2.4, which makes 2 years.
      drag.current.to = moved(end, from + Math.round(((nativeEvent.pageX - x) * span) / Math.max(length, 1)));
      setDragged(drag.current.to);
    },
    onResponderRelease: () => choose(drag.current.to),
    // A drag that the system breaks off counts like one that was let go; otherwise `dragged` would
    // stay set and hide `chosen`.
    onResponderTerminate: () => choose(drag.current.to),
  });
  /** For keyboards and screen readers. */
  const step = (end: End, by: number) => choose(moved(end, years[years.indexOf(shown[end]) + by] ?? shown[end]));

  // A single chosen year puts one thumb on the other. The one that has room to move must take the finger.
  const upper: End = shown.first === newest ? 'first' : 'last';
  // For 2000 to 2020, 2005 lies at 25%. The coloured range needs its distance from the right, so
  // it passes the mirrored year: a last year of 2015 becomes 2005, again 25%.
  const at = (year: number): `${number}%` => `${((year - oldest) / span) * 100}%`;

  return (
    <View style={styles.slider}>
      <View style={styles.years}>
        <Text size="h4" face="bold" tabular>
          {shown.first}
        </Text>
        <Text size="h4" face="bold" tabular>
          {shown.last}
        </Text>
      </View>
      <View style={styles.track} onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width)}>
        <View style={[styles.range, { left: at(shown.first), right: at(oldest + newest - shown.last) }]} />
        {(['first', 'last'] as const).map((end) => (
          <View
            key={end}
            {...handlers(end)}
            {...stepHandlers({ min: oldest, max: newest, value: shown[end], text: String(shown[end]) }, (by) =>
              step(end, by),
            )}
            accessibilityLabel={`${label}, ${end}`}
            style={[styles.handle, ownTouches, { left: at(shown[end]) }, end === upper && styles.upper]}
            testID={`${end}Year`}
          >
            <View style={styles.thumb} />
          </View>
        ))}
      </View>
    </View>
  );
}

const { colors } = theme;

/**
 * A handle is 44 points square for the finger, around a thumb of 24. Its top of -20 is (4 - 44) /
 * 2, which centres it on the track, and the left margin of -22 puts its middle on the year.
 */
const styles = StyleSheet.create({
  slider: { gap: 16, paddingTop: 16, paddingBottom: 12, paddingHorizontal: 40 },
  years: { flexDirection: 'row', justifyContent: 'space-between' },
  track: { height: 4, borderRadius: 2, backgroundColor: colors.grey[200] },
  range: { position: 'absolute', top: 0, bottom: 0, backgroundColor: colors.primary },
  handle: {
    position: 'absolute',
    top: -20,
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    marginLeft: -22,
    cursor: 'pointer',
  },
  upper: { zIndex: 1 },
  thumb: {
    width: 24,
    height: 24,
    borderWidth: 2,
    borderRadius: 12,
    borderColor: colors.primary,
    backgroundColor: colors.white,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.2)',
  },
});
