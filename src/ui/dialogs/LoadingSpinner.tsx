/*
 * Draws a turning ring, either inline or centred on a full-screen dialog. One element, `spinner`,
 * is built first and then placed: `noModal` returns it as it is, otherwise it goes into `Dialog`,
 * which gets no back or backdrop handler. The ring is a round border with two coloured sides and
 * two transparent ones, turned by a CSS animation.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { kitText } from '../kitTexts';
import { testConstants } from '../testConstants';
import { theme } from '../theme/theme';
import { Dialog } from './DialogLayer';

type LoadingSpinnerProps = {
  /**
   * Read only on the dialog path: with `noModal` the spinner draws even when this is false, so the
   * caller mounts and unmounts it.
   */
  isVisible?: boolean;
  /** Draws the spinner where it is written and blocks nothing. */
  noModal?: boolean;
  color?: string;
  /**
   * Diameter of the ring. The border is a 32nd of it, rounded, but at least 3: 130 gives 4, 100
   * gives 3, and 40 would give 1 but is drawn with 3.
   */
  size?: number;
  customStyle?: StyleProp<ViewStyle>;
};

/** Blocks the screen while a flow waits. */
export function LoadingSpinner({
  isVisible = false,
  noModal = false,
  color = theme.colors.white,
  size = 130,
  customStyle,
}: LoadingSpinnerProps) {
  const spinner = (
    <View
      accessible
      role="progressbar"
      aria-label={kitText('a11y.loading')}
      style={[styles.place, customStyle]}
      testID={testConstants.LOADING_SPINNER}
    >
      <Animated.View
        style={[
          styles.ring,
          animations.turning,
          {
            width: size,
            height: size,
            borderWidth: Math.max(3, Math.round(size / 32)),
            borderTopColor: color,
            borderRightColor: color,
          },
        ]}
      />
    </View>
  );
  return noModal ? (
    spinner
  ) : (
    <Dialog isVisible={isVisible}>
      <View style={styles.screen}>{spinner}</View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: 96 },
  place: { alignSelf: 'center', marginTop: 24 },
  ring: { borderRadius: 1000, borderColor: 'transparent' },
});

const animations = css.create({
  turning: {
    animationName: { to: { transform: [{ rotate: '360deg' }] } },
    animationDuration: '900ms',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  },
});
