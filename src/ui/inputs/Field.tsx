/*
 * Draws a text input inside an outline, with a label set into the line and room for extras at both
 * ends. Focus is its only state; together with `error` it decides the colour and width of the
 * outline. The outline is a separate view laid over the whole field, so its growth from 1 to 2
 * doesn't move the text.
 */
import { type ComponentProps, type ReactNode, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput as SystemInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '../Text';
import { theme } from '../theme/theme';

/** Colours and face of what is typed. */
export type InputTheme = {
  /**
   * `placeholder` also colours the label at rest. `background` fills the field and the gap behind
   * the label, which is how the outline seems to break there.
   */
  colors: { text: string; placeholder: string; background: string; error: string };
  font: TextStyle;
};

const { colors, fonts, typography } = theme;

export const inputTheme: InputTheme = {
  colors: { text: colors.grey[400], placeholder: colors.secondaryDark, background: colors.white, error: colors.red },
  font: fonts.regular,
};

/**
 * What isn't named here goes to the system's input unchanged.
 */
export type FieldProps = Omit<ComponentProps<typeof SystemInput>, 'style'> & {
  /** Stands in the outline. */
  label?: string;
  /** Draws the outline in red. */
  error?: boolean;
  /**
   * Fades the field and stops typing. An `editable` among the other props wins over it, as those
   * are spread later.
   */
  disabled?: boolean;
  /**
   * Seen only without focus and without an error.
   */
  outlineColor?: string;
  /**
   * Also colours the cursor, even while an error keeps the outline in the error colour.
   */
  activeOutlineColor?: string;
  /** Stands at the left end: an icon button. */
  left?: ReactNode;
  /** Stands at the right end: an icon button, a unit. */
  right?: ReactNode;
  /**
   * For the frame. Set another ground through `theme` instead: a `backgroundColor` given here
   * doesn't reach the gap behind the label.
   */
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  theme?: InputTheme;
};

/** The outlined field behind the kit's text inputs. */
export function Field({
  label,
  error = false,
  disabled = false,
  outlineColor = colors.grey[300],
  activeOutlineColor = colors.primary,
  left,
  right,
  style,
  inputStyle,
  theme: { colors: own, font } = inputTheme,
  onFocus,
  onBlur,
  ...props
}: FieldProps) {
  const [hasFocus, setHasFocus] = useState(false);
  // An error wins over focus, so a faulty field keeps its error colour while one types in it.
  const outline = error ? own.error : hasFocus ? activeOutlineColor : outlineColor;

  return (
    <View
      style={[
        styles.field,
        label && styles.labelled,
        { backgroundColor: own.background },
        disabled && styles.disabled,
        style,
      ]}
    >
      <View
        pointerEvents="none"
        style={[styles.outline, { borderColor: outline, borderWidth: error || hasFocus ? 2 : 1 }]}
      />
      {label && (
        <View pointerEvents="none" style={styles.label}>
          <View style={[styles.gap, { backgroundColor: own.background }]} />
          <Text
            aria-hidden
            numberOfLines={1}
            style={[typography.p, { color: hasFocus || error ? outline : own.placeholder }]}
          >
            {label}
          </Text>
        </View>
      )}
      {left}
      <SystemInput
        accessibilityLabel={label ?? props.placeholder}
        placeholderTextColor={own.placeholder}
        cursorColor={activeOutlineColor}
        underlineColorAndroid="transparent"
        editable={!disabled}
        {...props}
        onFocus={(event) => {
          // The caller's handler is taken out of the props and called from here; otherwise this
          // one would displace it.
          setHasFocus(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setHasFocus(false);
          onBlur?.(event);
        }}
        style={[styles.input, font, { color: own.text }, inputStyle]}
      />
      {right && <View style={styles.right}>{right}</View>}
    </View>
  );
}

/**
 * The label begins 8 above the field and its gap 8 below the label's top, so the gap covers the
 * first 2 of the field: the full width of the thickest outline. Change these numbers together.
 */
const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', minHeight: 52, borderRadius: theme.borderRadius / 2 },
  labelled: { minHeight: 56 },
  disabled: { opacity: 0.5 },
  outline: { ...StyleSheet.absoluteFill, borderRadius: theme.borderRadius / 2 },
  label: { position: 'absolute', top: -8, left: 12, maxWidth: '90%', paddingHorizontal: 4 },
  /** In the outline, behind the label. */
  gap: { position: 'absolute', top: 8, left: 0, right: 0, height: 2 },
  right: { marginRight: 8 },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    paddingHorizontal: 16,
    fontSize: 16,
    // The outline shows where the typing goes.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
