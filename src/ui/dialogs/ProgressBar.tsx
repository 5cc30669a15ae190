/*
 * Draws a thin strip in which a shorter bar runs from left to right without end, to show progress
 * of unknown length. The track is laid out absolutely, so the content that follows keeps its
 * position.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { kitText } from '../kitTexts';
import { testConstants } from '../testConstants';
import { theme } from '../theme/theme';

/** Says that something is loading. It lies over the top of what follows it and takes no room. */
export const ProgressBar = () => (
  <View style={styles.place} testID={testConstants.PROGRESS_BAR}>
    <View accessible role="progressbar" aria-label={kitText('a11y.loading')} style={styles.track}>
      <Animated.View style={animations.bar} />
    </View>
  </View>
);

/**
 * `place` has no height of its own, as its only child is absolute; its `zIndex` lifts the strip
 * above later siblings.
 */
const styles = StyleSheet.create({
  place: { zIndex: 100 },
  track: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 4,
    overflow: 'hidden',
    backgroundColor: theme.colors.primaryLight[300],
  },
});

/**
 * Translation percentages refer to the bar's own width. At 40% of the track, -100% hides it just
 * left of the edge and 250% moves it 2.5 × 40% = 100% of the track, just past the right edge. A
 * new width needs a new end value.
 */
const animations = css.create({
  bar: {
    width: '40%',
    height: 4,
    backgroundColor: theme.colors.primary,
    animationName: { from: { transform: [{ translateX: '-100%' }] }, to: { transform: [{ translateX: '250%' }] } },
    animationDuration: '1400ms',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  },
});
