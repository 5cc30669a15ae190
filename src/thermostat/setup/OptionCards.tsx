/*
 * Draws a radio group as cards and leaves the choice to its owner. A tap only calls onChange; the
 * card looks chosen once the owner passes the new value back in. The look of a card is exported
 * separately from the layout, so that other answers can share it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/**
 * The value is also the card's React key, so it must be unique within one group.
 */
type Option<Value> = { value: Value; label: string; description?: string; disabled?: boolean };

/**
 * An undefined value means that nothing is answered yet, and no card is marked. The type parameter
 * ties the three together: options of 'yes' and 'no' give an onChange that takes just these two.
 */
type Props<Value> = { options: Option<Value>[]; value: Value | undefined; onChange: (value: Value) => void };

const { cardStyle, colors } = theme;

/** One answer of several, each on a card that takes a tap anywhere. */
export const OptionCards = <Value extends string>({ options, value, onChange }: Props<Value>) => (
  <View role="radiogroup" style={styles.group}>
    {options.map((option) => {
      const isSelected = option.value === value;
      // The chosen card stays pressable, so onChange can be called with the value that is already
      // set.
      return (
        <Pressable
          key={option.value}
          role="radio"
          aria-checked={isSelected}
          disabled={option.disabled}
          onPress={() => onChange(option.value)}
          style={[answerCard.card, styles.row, isSelected && answerCard.chosen, option.disabled && styles.disabled]}
        >
          <View style={styles.texts}>
            <Text size="h4" face={isSelected ? 'bold' : 'medium'} leading="label">
              {option.label}
            </Text>
            {option.description && (
              <Text size="h5" color="secondaryDark">
                {option.description}
              </Text>
            )}
          </View>
          <Icon
            name={isSelected ? 'radiobox-marked' : 'radiobox-blank'}
            color={isSelected ? colors.primary : colors.secondaryDark}
          />
        </Pressable>
      );
    })}
  </View>
);

/**
 * Both have to be applied in this order, since the chosen border colour replaces the plain one.
 * The width stays 1, so a card keeps its size when chosen.
 */
export const answerCard = StyleSheet.create({
  // The line keeps it apart from the white of a dialog.
  card: { ...cardStyle, borderWidth: 1, borderColor: colors.grey[200], elevation: 0 },
  chosen: { borderColor: colors.primary, backgroundColor: colors.primaryLight[400] },
});

const styles = StyleSheet.create({
  group: { gap: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  disabled: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
});
