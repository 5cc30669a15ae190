/*
 * Wraps an `Icon` in a pressable of fixed size and passes colour and size through; left out, they
 * fall to the defaults of `Icon`, 24 points and the primary colour.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../Icon';

type IconButtonProps = {
  icon: IconName;
  /** What a screen reader says. */
  label: string;
  hint?: string;
  onPress: () => void;
  color?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** An icon that can be tapped, with room for a finger around it. */
export const IconButton = ({ icon, label, hint, onPress, color, size, style, testID }: IconButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityHint={hint}
    onPress={() => onPress()}
    style={({ pressed }) => [styles.button, pressed && styles.pressed, style]}
    testID={testID}
  >
    <Icon name={icon} color={color} size={size} />
  </Pressable>
);

/**
 * Half of 44 as radius makes a circle. An icon of 24 has 10 points of room on each side. The
 * caller's `style` comes after `pressed`, so an opacity given there also holds during a press.
 */
const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, borderRadius: 22 },
  pressed: { opacity: 0.6 },
});
