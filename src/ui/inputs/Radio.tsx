/*
 * Draws a radio button as a row with a label, or only its mark. Neither form keeps a state:
 * `Radio` reports the tap, and `RadioMark` shows what `isSelected` says.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { theme } from '../theme/theme';

type RadioProps = {
  label?: string;
  /**
   * The radios of a group don't know of each other, so the parent must see to it that one at most
   * is selected.
   */
  isSelected: boolean;
  /**
   * Called without the press event, and also when the radio is selected already.
   */
  onPress: () => void;
  disabled?: boolean;
  /** Dark dialogs have white texts. */
  isOnDark?: boolean;
};

const { colors } = theme;

/** One choice of several, as a plain row. */
export const Radio = ({ label, isSelected, onPress, disabled = false, isOnDark = false }: RadioProps) => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={isSelected}
    disabled={disabled}
    onPress={() => onPress()}
    style={[styles.row, disabled && styles.disabled]}
  >
    <RadioMark isSelected={isSelected} isOnDark={isOnDark} />
    {label && (
      <Text size="h4" leading="label" style={[styles.label, isOnDark && styles.labelOnDark]}>
        {label}
      </Text>
    )}
  </Pressable>
);

/** The ring alone, for a card that is a radio button as a whole. */
export const RadioMark = ({ isSelected, isOnDark = false }: Pick<RadioProps, 'isSelected' | 'isOnDark'>) => (
  <View style={[styles.ring, isOnDark && styles.ringOnDark, isSelected && !isOnDark && styles.selected]}>
    {isSelected && <View style={[styles.dot, isOnDark && styles.dotOnDark]} />}
  </View>
);

/**
 * Inside its border the ring has 16, which leaves 3 around the dot of 10. On dark grounds
 * `selected` isn't applied: the ring stays white and the dot alone shows the choice.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minWidth: 44, minHeight: 44 },
  disabled: { opacity: 0.3 },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderWidth: 2,
    borderRadius: 10,
    borderColor: colors.secondaryDark,
  },
  ringOnDark: { borderColor: colors.white },
  selected: { borderColor: colors.primary },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.primary },
  dotOnDark: { backgroundColor: colors.white },
  label: { flexShrink: 1 },
  labelOnDark: { color: colors.white },
});
