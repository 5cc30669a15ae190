/*
 * Draws a box and an optional label as one pressable row. It keeps no state: a tap on an unchecked
 * box calls `onPress(true)`, and the tick appears only once the parent passes `checked` back as
 * true.
 */
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchArea } from '../buttons/TouchArea';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { theme } from '../theme/theme';

type CheckboxProps = {
  /**
   * Also the name that a screen reader gets. Without it the box stands alone and has no name.
   */
  label?: string;
  checked: boolean;
  /** Gets the new state. */
  onPress: (checked: boolean) => void;
  /**
   * Blocks taps and fades the whole row, not just the box.
   */
  disabled?: boolean;
  /** The whole control, the box and the label. */
  controlStyle?: StyleProp<ViewStyle>;
  /**
   * Applied last, so it also overrides the colours of the checked state.
   */
  checkboxStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  /**
   * Falls back to `checkbox`, so several on one screen need their own to be told apart.
   */
  testID?: string;
};

const { colors } = theme;

export const Checkbox = ({
  label,
  checked,
  onPress,
  disabled = false,
  controlStyle,
  checkboxStyle,
  labelStyle,
  testID = 'checkbox',
}: CheckboxProps) => (
  <Pressable
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    aria-checked={checked}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={() => onPress(!checked)}
    style={[styles.control, disabled && styles.disabled, controlStyle]}
    testID={testID}
  >
    <TouchArea />
    <View style={[styles.box, checked && styles.checked, checkboxStyle]}>
      {checked && <Icon name="check" size={20} color={colors.white} />}
    </View>
    {label && (
      <Text size="h5" color="secondaryDark" style={[styles.label, labelStyle]}>
        {label}
      </Text>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  control: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  disabled: { opacity: 0.3 },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.secondaryLight,
    backgroundColor: colors.white,
  },
  checked: { borderColor: colors.primary, backgroundColor: colors.primary },
  label: { flexShrink: 1 },
});
