/*
 * Turns a type, a size and the disabled state into one pressable with a label. The type selects a
 * row in `looks`, which gives the fill, border and label colour; the size then sets height,
 * padding and marks. It keeps no state, so `disabled` and `loading` are up to the caller.
 * `loading` only adds the mark and `aria-busy`: presses still arrive unless `disabled` is set too.
 */
import {
  ActivityIndicator,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { screenDimensions } from '../helpers/screenDimensions';
import { Icon, type IconName } from '../Icon';
import { Text } from '../Text';
import { theme } from '../theme/theme';
import { TouchArea } from './TouchArea';

/**
 * `primary` is 0 and therefore falsy, so compare a type with `===` and don't test it for truth.
 */
export const ButtonType = {
  primary: 0,
  secondary: 1,
  /** For dark surfaces. */
  secondaryOnBlack: 2,
  whiteBG: 3,
  text: 4,
  primaryGrey: 5,
} as const;
export type ButtonType = (typeof ButtonType)[keyof typeof ButtonType];

/**
 * `default` is 0, so this too has to be compared and not tested for truth.
 */
export const SizeProps = { default: 0, small: 1 } as const;
export type SizeProps = (typeof SizeProps)[keyof typeof SizeProps];

type ButtonProps = {
  label: string;
  onPress: () => void;
  type?: ButtonType;
  size?: SizeProps;
  /**
   * Stops presses, greys the label and marks, switches to the disabled fill, and leaves out the
   * `TouchArea`.
   */
  disabled?: boolean;
  /** Shows a busy mark beside the label. */
  loading?: boolean;
  /** Stands after the label. */
  icon?: IconName;
  fullWidth?: boolean;
  /** Size of the label, for the type `text` only. */
  fontSize?: number;
  /**
   * Goes on the outer pressable, after the look and before the pressed style: it can override fill
   * and border, but not the dimming while pressed.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Goes on the inner row after the size styles, so a `height` here replaces the usual 48 or 32.
   */
  contentStyle?: StyleProp<ViewStyle>;
  /**
   * Comes last on the label and reaches nothing else: a colour set here leaves the busy mark and
   * the icon as they were.
   */
  labelStyle?: StyleProp<TextStyle>;
  /** For screen readers, where the label says too little. */
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
};

const { colors } = theme;

/**
 * Read once when the module loads. It serves as both border and label of `secondaryOnBlack`.
 */
const outline = buildConfiguration.APP_NAME === 'daxo' ? colors.white : colors.primary;

/**
 * A missing `fill` leaves the background clear, and a missing `border` means that no border is
 * drawn. While disabled, an existing border takes `disabledFill`, so it merges with the surface.
 */
type Look = { fill?: string; disabledFill?: string; border?: string; label: string };

/**
 * The `Record` type makes the compiler demand a row for each new `ButtonType`. The `text` row has
 * no fills, so a disabled text button differs only in its label colour.
 */
const looks: Record<ButtonType, Look> = {
  [ButtonType.primary]: { fill: colors.primary, disabledFill: colors.primaryLight[400], label: colors.white },
  [ButtonType.secondary]: {
    fill: colors.primaryLight[300],
    disabledFill: colors.primaryLight[400],
    label: colors.primary,
  },
  [ButtonType.secondaryOnBlack]: { disabledFill: colors.primaryLight[400], border: outline, label: outline },
  [ButtonType.whiteBG]: { fill: colors.white, disabledFill: colors.white, label: colors.black },
  [ButtonType.text]: { label: colors.primary },
  [ButtonType.primaryGrey]: { fill: colors.lightGrey, disabledFill: colors.lightGrey, label: colors.primaryBlue },
};

/** The app's one button. */
export function Button({
  label,
  onPress,
  type = ButtonType.primary,
  size = SizeProps.default,
  disabled = false,
  loading = false,
  icon,
  fullWidth,
  fontSize = 12,
  style,
  contentStyle,
  labelStyle,
  accessibilityLabel = label,
  accessibilityHint,
  testID,
}: ButtonProps) {
  const look = looks[type];
  const isSmall = size === SizeProps.small;
  const isText = type === ButtonType.text;
  // One colour for label, busy mark and icon, so that they change together. A disabled `secondary`
  // button, for example, gets `secondaryLight` here over a `primaryLight[400]` fill.
  const color = disabled ? colors.secondaryLight : look.label;

  // Later entries in the style lists win. On the label, `fontSize` follows the small style, so a
  // small text button without a `fontSize` has 12 and not 14.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      aria-busy={loading}
      disabled={disabled}
      onPress={() => onPress()}
      testID={testID}
      style={({ pressed }) => [
        styles.body,
        { backgroundColor: disabled ? look.disabledFill : look.fill },
        look.border && { borderWidth: 1, borderColor: disabled ? look.disabledFill : look.border },
        type === ButtonType.whiteBG && styles.raised,
        fullWidth && styles.fullWidth,
        style,
        pressed && styles.pressed,
      ]}
    >
      {!disabled && <TouchArea />}
      <View style={[styles.content, isSmall && styles.smallContent, isText && styles.textContent, contentStyle]}>
        {loading && <ActivityIndicator size={isSmall ? 16 : 20} color={color} />}
        <Text
          numberOfLines={2}
          align="center"
          style={[styles.label, isSmall && styles.smallLabel, isText && { fontSize }, { color }, labelStyle]}
        >
          {label}
        </Text>
        {icon && <Icon name={icon} size={isSmall ? 16 : 20} color={color} />}
      </View>
    </Pressable>
  );
}

/** Beside the label. On the narrowest phones two buttons in a row would otherwise break a word such as "Continue". */
const padding = screenDimensions.screenWidth < 360 ? { usual: 12, small: 8 } : { usual: 24, small: 16 };

/**
 * The heights leave room for the label's two lines: 2 × 18 = 36 within 48, and 2 × 15 = 30 within
 * 32. `raised` repeats the radius after `cardStyle`, so that the button's own corners win over any
 * the card style brings.
 */
const styles = StyleSheet.create({
  body: { alignSelf: 'center', justifyContent: 'center', borderRadius: 4 * theme.borderRadius },
  fullWidth: { width: '100%' },
  raised: { ...theme.cardStyle, borderRadius: 4 * theme.borderRadius },
  pressed: { opacity: 0.75 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 48,
    paddingHorizontal: padding.usual,
  },
  smallContent: { height: 32, paddingHorizontal: padding.small },
  textContent: { paddingHorizontal: 8 },
  label: { flexShrink: 1, fontSize: 16, lineHeight: 18, letterSpacing: 0 },
  smallLabel: { fontSize: 14, lineHeight: 15 },
});
