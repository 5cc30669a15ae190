/*
 * A reading is shown as a text and as a marker above a bar, whose green middle is the normal range
 * and whose red ends are what lies beyond. `markerPlace` turns the value into the marker's
 * distance from the left, while the colours and the pulsing icon follow `isOutside`. The two are
 * worked out apart, so the caller has to derive `isOutside` from the same value and limits. `memo`
 * spares a slider whose props are unchanged from being drawn again with the others.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { readoutPlate } from './EquipmentCard';
import type { DiagnosticsParam } from './readouts';

const { colors } = theme;
/**
 * The bar's top margin uses it as well, which leaves the marker just the room it needs above the
 * bar.
 */
const markerSize = 18;

/** In per cent of the bar, whose first and last tenth lie outside the range. */
function markerPlace(value: number, min: number, max: number) {
  // Any value below the range is put in the middle of the red end, which runs from 0 to 10,
  // however far off it is. So the marker never leaves the bar.
  if (value < min) return 5;
  if (value > max) return 95;
  // In a range from 60 to 80, a value of 65 lies at 10 + 80 * 5 / 20 = 30 per cent, and the limits
  // themselves lie at 10 and 90. Where `min` equals `max`, the 1 prevents a division of zero by
  // zero, and the marker stands at 10.
  return 10 + (80 * (value - min)) / (max - min || 1);
}

/** A reading, and where it lies in its normal range. */
export const EquipmentSlider = memo(
  ({ paramName, text, value, min, max, isOutside }: Omit<DiagnosticsParam, 'key'>) => (
    <View style={readoutPlate} testID={`readout ${paramName}`}>
      <View style={styles.head}>
        <Text size="h4" color="secondaryDark" style={styles.name} testID="subtitle">
          {paramName}
        </Text>
        <View testID="outOfRangeIcon">
          {isOutside && (
            <Animated.View style={[styles.badge, animations.pulsing]}>
              <Icon name="CriticalIcon" size={20} color={colors.red} testID="criticalIcon" />
            </Animated.View>
          )}
        </View>
        <Text size="h3" face="bold" tabular testID="title">
          {text}
        </Text>
      </View>
      <View style={styles.bar} testID="sliderContainer">
        <View style={styles.range} testID="Slider" />
        {value !== undefined && (
          <View
            style={[styles.marker, { left: `${markerPlace(value, min, max)}%` }]}
            testID={isOutside ? 'errorMarker' : 'greenMarker'}
          >
            <Icon name="Marker" size={markerSize} color={isOutside ? colors.circleRed : colors.seaGreen} />
          </View>
        )}
      </View>
      <View style={styles.ends}>
        <Text size="p" color="secondaryDark" testID="minvalue">
          {min}
        </Text>
        <Text size="p" color="secondaryDark" testID="maxvalue">
          {max}
        </Text>
      </View>
    </View>
  ),
);

/**
 * The range's side margins of 10% have to agree with the 10 and 90 of `markerPlace`, or the marker
 * would show a normal value over red. The marker is drawn back by half its size so that its
 * middle, not its left edge, marks the place, and its `bottom` equals the bar's height so that it
 * stands on the bar. The head's minimum height is that of the badge, so nothing moves when the
 * icon appears.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 30 },
  name: { flex: 1 },
  badge: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  bar: { height: 6, marginTop: markerSize, borderRadius: 3, backgroundColor: colors.circleRed },
  range: { flex: 1, marginHorizontal: '10%', backgroundColor: colors.seaGreen },
  marker: { position: 'absolute', bottom: 6, marginLeft: -markerSize / 2 },
  ends: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 4, marginHorizontal: '8%' },
});

/**
 * Because the direction alternates, the red fades in for 300 ms and out for another 300, without a
 * jump between rounds. It goes on for as long as the icon is shown.
 */
const animations = css.create({
  pulsing: {
    animationName: { from: { backgroundColor: colors.transparent }, to: { backgroundColor: colors.animationRed } },
    animationDuration: '300ms',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
  },
});
