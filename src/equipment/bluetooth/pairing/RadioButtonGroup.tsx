/*
 * Draws the options as a column of cards and marks the one whose key equals `value`. It holds no
 * selection of its own: a press hands the whole option to `onChange`, and the mark moves once the
 * parent passes a new `value`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

type Option = { id: string; label: string; description: string };

/**
 * Without a `value` no card is marked.
 */
type Props = { value?: string; options: Option[]; onChange: (option: Option) => void };

/** Cards of which one can be chosen. */
export const RadioButtonGroup = ({ value, options, onChange }: Props) => (
  <View accessibilityRole="radiogroup" style={styles.group}>
    {options.map((option, index) => {
      // An option with an empty `id` goes by its label, and then `value` must hold that label.
      // Keys have to differ, or two cards would be marked at once.
      const key = option.id || option.label;
      const isSelected = key === value;
      return (
        <Pressable
          key={key}
          accessibilityRole="radio"
          aria-checked={isSelected}
          testID={`RadioButton_${index}`}
          onPress={() => onChange(option)}
          style={[styles.card, isSelected ? styles.selected : theme.cardStyle]}
        >
          <View style={styles.texts}>
            <Text size="h3" face="bold" tabular>
              {option.label}
            </Text>
            <Text size="h5" color="secondaryDark">
              {option.description}
            </Text>
          </View>
          <Icon
            name={isSelected ? 'radiobox-marked' : 'radiobox-blank'}
            size={28}
            color={isSelected ? colors.primary : colors.grey[300]}
          />
        </Pressable>
      );
    })}
  </View>
);

/**
 * The component above may use this because its body runs only when it is drawn. `styles` reads it
 * at once, so it has to stay above that.
 */
const { colors } = theme;

const styles = StyleSheet.create({
  group: { gap: 12 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  selected: { borderRadius: theme.borderRadius, backgroundColor: colors.primaryLight[300] },
  texts: { flex: 1, gap: 4 },
});
