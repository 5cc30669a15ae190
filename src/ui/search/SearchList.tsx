/*
 * Draws a scrollable panel of suggestion rows and, below it, an optional error message. The owner
 * passes the suggestions in. `useRowsToDraw` gets their count and gives back how many to draw, and
 * a press hands the label of its row to `onPress`. The panel keeps no list of its own, so what it
 * shows follows its props.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useRowsToDraw } from '../helpers/useRowsToDraw';
import { Icon } from '../Icon';
import { kitText } from '../kitTexts';
import { Announcement } from '../layout/Announcement';
import { Text } from '../Text';
import { theme } from '../theme/theme';

/**
 * Two equal entries may stand in one list, because the row number is part of the React key.
 */
export type Suggestion = {
  label: string;
  /** "model", "serial" or anything else. */
  category?: string;
  /** An earlier search. */
  history?: boolean;
};

/**
 * With `error` set the rows stay, and the message stands outside the scroll view, so it doesn't
 * scroll away with them.
 */
type Props = { suggestions: Suggestion[]; onPress: (label: string) => void; error?: boolean };

const { colors } = theme;

/**
 * Only the shown text gets the prefix. For category "serial" and label "A12" the row reads
 * `kitText('search.serial')` followed by " #: A12", while `onPress` still receives plain "A12".
 */
const textOf = ({ category, label }: Suggestion) =>
  category === 'model' || category === 'serial' ? `${kitText(`search.${category}`)} #: ${label}` : label;

/** The panel under a search box: earlier searches, or what has been found so far. */
export function SearchList({ suggestions, onPress, error }: Props) {
  // `scrollProps` must go to the same ScrollView that holds the rows. They are spread last there,
  // so they win over props of the same name.
  const { limit, scrollProps } = useRowsToDraw(suggestions.length);

  return (
    <View style={styles.panel}>
      <ScrollView
        style={styles.rows}
        bounces={false}
        nestedScrollEnabled
        keyboardShouldPersistTaps="always"
        {...scrollProps}
      >
        {suggestions.slice(0, limit).map((suggestion, row) => (
          <Pressable
            key={`${suggestion.category}-${suggestion.label}-${row}`}
            accessibilityRole="button"
            accessibilityHint={kitText('search.a11y.historyHint')}
            testID="historyItem"
            onPress={() => onPress(suggestion.label)}
            style={({ pressed }) => [styles.row, row > 0 && styles.divided, pressed && styles.pressed]}
          >
            <Icon name={suggestion.history ? 'clock-outline' : 'magnify'} size={20} color={colors.secondaryDark} />
            <Text size="h5" color="secondaryDark" style={styles.text}>
              {textOf(suggestion)}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      {error && (
        <Announcement text={kitText('search.error')} style={styles.error}>
          <Icon name="alert-circle" size={20} color={colors.red} />
          <Text size="h5" color="secondaryDark" style={styles.text}>
            {kitText('search.error')}
          </Text>
        </Announcement>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    ...theme.cardStyle,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
    zIndex: 1,
  },
  // Five rows and a half, so that one sees that there are more.
  rows: { maxHeight: 250 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12, paddingHorizontal: 16 },
  divided: { borderTopWidth: 1, borderTopColor: colors.grey[200] },
  pressed: { backgroundColor: colors.grey[100] },
  text: { flexShrink: 1 },
  error: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 16,
    marginBottom: 32,
    marginHorizontal: 16,
  },
});
