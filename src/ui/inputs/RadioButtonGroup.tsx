/*
 * Draws options as large radio buttons below each other, with an optional description under each
 * label. The choice belongs to the parent: a tap hands the option to `onChange`, and the mark
 * moves when a new `value` comes back.
 */
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '../Text';
import { theme } from '../theme/theme';

/**
 * `value` is also the React key, so no two options of a group may share one.
 */
type RadioOption = { label: string; value: string | number; description?: string };

/**
 * Generic, so that `onChange` gets the caller's own type of option, with any further fields it
 * has.
 */
type RadioButtonGroupProps<Option extends RadioOption> = {
  /**
   * Compared strictly: `1` doesn't select an option with `'1'`. Without a match nothing is
   * selected.
   */
  value?: Option['value'];
  options?: readonly Option[];
  /** Gets the tapped option, also when it is selected already. */
  onChange: (option: Option) => void;
  /**
   * For labels that aren't selected; the selected one takes `selectedLabel` in its stead.
   */
  labelStyle?: StyleProp<TextStyle>;
  /**
   * Applies whether or not the option is selected.
   */
  descriptionStyle?: StyleProp<TextStyle>;
};

const { colors } = theme;

/** A vertical list of large radio buttons. */
export const RadioButtonGroup = <Option extends RadioOption>({
  value,
  options = [],
  onChange,
  labelStyle,
  descriptionStyle,
}: RadioButtonGroupProps<Option>) => (
  <View accessibilityRole="radiogroup" style={styles.group}>
    {options.map((option, index) => {
      const isSelected = option.value === value;
      return (
        <Pressable
          key={option.value}
          accessibilityRole="radio"
          aria-checked={isSelected}
          onPress={() => onChange(option)}
          style={styles.row}
          testID={`RadioButton_${index}`}
        >
          <View style={[styles.ring, isSelected && styles.selectedRing]}>
            {isSelected && <View style={styles.dot} />}
          </View>
          <View style={styles.texts}>
            <Text
              size="h4"
              face="bold"
              leading="label"
              style={isSelected ? styles.selectedLabel : labelStyle}
              testID="radioLabel"
            >
              {option.label}
            </Text>
            {option.description ? (
              <Text size="p" color="primary" style={descriptionStyle} testID="radioDescription">
                {option.description}
              </Text>
            ) : null}
          </View>
        </Pressable>
      );
    })}
  </View>
);

/**
 * Inside its border the ring has 24, which leaves 4 around the dot of 16.
 */
const styles = StyleSheet.create({
  group: { gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 44 },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderWidth: 4,
    borderRadius: 16,
    borderColor: colors.secondaryDark,
  },
  selectedRing: { borderColor: colors.primary },
  dot: { width: 16, height: 16, borderRadius: 8, backgroundColor: colors.primary },
  texts: { flex: 1, gap: 4 },
  selectedLabel: { color: colors.primary },
});
