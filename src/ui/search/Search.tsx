import { useEffect, useRef, useState } from 'react';
import { type BlurEvent, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { Icon, type IconName } from '../Icon';
import { kitText } from '../kitTexts';
import { theme } from '../theme/theme';
import { SearchList } from './SearchList';
import { type SearchBoxProps, useSearchBox } from './useSearchBox';

type Props = SearchBoxProps & {
  label?: string;
  /** Nothing was found. */
  error?: boolean;
  showSearchIcon?: boolean;
  /** White with a border, and the search icon first, in place of the brand's colour. */
  isOutlined?: boolean;
};

const { colors, fonts, typography } = theme;

/** The app's search box, with its suggestions under it. */
export function Search({ label, error = false, showSearchIcon = true, isOutlined = false, ...search }: Props) {
  const { field, text, type, choose, submit, rows } = useSearchBox(search);
  const [hasFocus, setHasFocus] = useState(false);
  const [submitted, setSubmitted] = useState<string>();
  // What a submitted text finds often comes when keyboard and focus have gone.
  const isAnswer = search.typeahead && text !== '' && text === submitted;
  const isOpen = error || ((hasFocus || isAnswer) && rows.length > 0);

  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closing.current), []);

  const enter = () => {
    clearTimeout(closing.current);
    setHasFocus(true);
  };
  const leave = (event: BlurEvent) => {
    // In a browser the focus moves on to the buttons and suggestions, which belong to the box.
    const next = (event.nativeEvent as unknown as FocusEvent).relatedTarget as Node | null | undefined;
    const box = event.currentTarget as unknown as Node;
    if (next && box.contains(next)) return;
    // There a tap on something else takes the focus when it begins. What it is on must not move before it ends.
    closing.current = setTimeout(() => setHasFocus(false), 250);
  };
  const andClose =
    <T extends unknown[]>(act: (...given: T) => void) =>
    (...given: T) => {
      setHasFocus(false);
      act(...given);
    };

  const ask = andClose(() => {
    setSubmitted(text);
    submit();
  });

  const ink = isOutlined ? colors.secondaryDark : colors.white;
  const searchKey = showSearchIcon && (
    <IconKey
      name="magnify"
      color={ink}
      label={kitText('home.a11y.searchLabel')}
      testID={isOutlined ? 'searchIcon' : 'searchButton'}
      onPress={ask}
    />
  );

  return (
    <View style={styles.box} onFocus={enter} onBlur={leave}>
      <View style={[styles.bar, isOpen && styles.openBar, isOutlined && styles.outlinedBar, error && styles.errorBar]}>
        {isOutlined && searchKey}
        <TextInput
          ref={field}
          value={text}
          onChangeText={(typed) => {
            // A closing dialog gives the focus back without an event.
            enter();
            type(typed);
          }}
          onSubmitEditing={ask}
          // `submit` takes the focus away by itself: later, it would take it from a text that the owner has put back.
          blurOnSubmit={false}
          placeholder={label}
          placeholderTextColor={ink}
          selectionColor={colors.secondaryLight}
          autoComplete="off"
          autoCorrect={false}
          returnKeyType="go"
          accessibilityLabel={kitText('home.a11y.searchLabel')}
          accessibilityHint={kitText('home.a11y.searchHint')}
          testID="searchTextBox"
          style={[styles.field, isOutlined && styles.outlinedField]}
        />
        {text !== '' && (
          <IconKey
            name="close"
            color={ink}
            label={kitText('nfc.faultCounts.clearButton')}
            testID="clearButton"
            onPress={() => type('')}
          />
        )}
        {!isOutlined && searchKey}
      </View>
      {isOpen && <SearchList suggestions={rows} onPress={andClose(choose)} error={error} />}
    </View>
  );
}

type IconKeyProps = { name: IconName; color: string; label: string; testID: string; onPress: () => void };

const IconKey = ({ name, color, label, testID, onPress }: IconKeyProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    testID={testID}
    onPress={onPress}
    style={({ pressed }) => [styles.key, pressed && styles.pressed]}
  >
    <Icon name={name} color={color} />
  </Pressable>
);

const styles = StyleSheet.create({
  box: { zIndex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 56,
    borderRadius: theme.borderRadius,
    backgroundColor: colors.primary,
  },
  openBar: {
    ...theme.cardStyle,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
    backgroundColor: colors.primary,
  },
  outlinedBar: { borderWidth: 1, borderColor: colors.grey[300], backgroundColor: colors.white },
  errorBar: { borderWidth: 1, borderColor: colors.red },
  field: {
    ...typography.h4,
    ...fonts.medium,
    // A line height of its own would cut off descenders on iPhones.
    lineHeight: undefined,
    flex: 1,
    minWidth: 0,
    height: 48,
    paddingLeft: 16,
    paddingVertical: 0,
    color: colors.white,
    backgroundColor: colors.primary,
    borderRadius: theme.borderRadius,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  outlinedField: { paddingLeft: 0, color: colors.primaryText, backgroundColor: colors.white },
  key: { width: 56, height: 48, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
