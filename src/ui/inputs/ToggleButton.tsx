/*
 * Draws an on/off switch that holds no state of its own. A press only hands the opposite of
 * `value` to `onChange`; knob, word and colours change once the parent passes the new value back.
 * The word sits in the part of the bar that the knob leaves free, so both switch sides together.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { TouchArea } from '../buttons/TouchArea';
import { kitText } from '../kitTexts';
import { Text } from '../Text';
import { theme } from '../theme/theme';

type ToggleButtonProps = {
  value: boolean;
  /** Gets the new state at once, before the knob has arrived. */
  onChange: (value: boolean) => void;
  activeText?: string;
  inActiveText?: string;
  /** Colours of bar and knob for both states. */
  bgColor?: string;
  circleColor?: string;
  /** What the switch sets, for screen readers. */
  accessibilityLabel?: string;
  testID?: string;
};

const { colors } = theme;
/**
 * The other measures are multiples of this: the bar is 3 × 32 = 96 wide, and the word's box takes
 * 64 of it, which is also how far the knob travels.
 */
const knob = 32;

/** A switch that says its state inside its bar. */
export function ToggleButton({
  value,
  onChange,
  activeText,
  inActiveText,
  bgColor,
  circleColor,
  accessibilityLabel,
  testID,
}: ToggleButtonProps) {
  const moving = useAnimatedStyle(() => ({
    transform: [{ translateX: withTiming(value ? 2 * knob : 0, { duration: 150 }) }],
  }));
  // `||` rather than `??`, so that an empty string falls back to the kit's word too.
  const text = value
    ? activeText || kitText('nfc.installerSetup.on')
    : inActiveText || kitText('nfc.installerSetup.off');

  // Screen readers hear the state's word after the label, as in "Fan, ON", or the word alone. The
  // press negates the value of the last render, so two presses before a new render report the same
  // state.
  return (
    <Pressable
      accessibilityRole="switch"
      aria-checked={value}
      accessibilityLabel={accessibilityLabel ? `${accessibilityLabel}, ${text}` : text}
      onPress={() => onChange(!value)}
      style={[styles.bar, { backgroundColor: bgColor ?? (value ? colors.primary : colors.secondaryDark) }]}
      testID={testID}
    >
      <TouchArea />
      <View style={[styles.place, value ? styles.left : styles.right]}>
        <Text numberOfLines={1} size="h4" color="white" style={[styles.text, bgColor && styles.textOnOwnColor]}>
          {text}
        </Text>
      </View>
      <Animated.View style={[styles.knob, circleColor && { backgroundColor: circleColor }, moving]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { width: 3 * knob, height: knob, borderRadius: knob },
  place: { position: 'absolute', top: 0, bottom: 0, alignItems: 'center', justifyContent: 'center', width: 2 * knob },
  left: { left: 0 },
  right: { right: 0 },
  text: { marginHorizontal: 8 },
  textOnOwnColor: { marginRight: 11, color: colors.primaryText },
  knob: {
    width: knob,
    height: knob,
    borderRadius: knob / 2,
    backgroundColor: colors.white,
    shadowColor: colors.black,
    shadowOffset: { width: 0, height: 0.5 },
    shadowOpacity: 0.8,
    shadowRadius: 2,
    elevation: 5,
  },
});
