/*
 * Joins `DropDownBox` and `OptionList` into a dropdown that keeps both its choice and its open
 * state. A tap on the box opens the list, which answers with an index; that is turned back into a
 * value, stored and reported.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type View, type ViewStyle } from 'react-native';
import { theme } from '../theme/theme';
import { DropDownBox } from './DropDownBox';
import { OptionList } from './OptionList';

type SelectProps<Value extends string | number> = {
  /**
   * Values should differ: the box shows the label of the first match, but the list marks every
   * match as chosen.
   */
  selectList: readonly { label: string; value: Value }[];
  /** Gets the new value, unless that is an empty text or 0. */
  onChange: (value: Value) => void;
  /** The first choice. To set another one later, give the control a new `key`. */
  selected?: Value | null;
  /**
   * Shown while the value matches no item.
   */
  placeholder?: string;
  /** What the dropdown sets, for screen readers; the placeholder unless given. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  customTextStyle?: StyleProp<TextStyle>;
  arrowColor?: string;
};

/** A dropdown that looks after itself. */
export function Select<Value extends string | number>({
  selectList,
  onChange,
  selected = null,
  placeholder = '',
  accessibilityLabel = placeholder,
  style,
  customTextStyle,
  arrowColor,
}: SelectProps<Value>) {
  // Shared by both parts: the box fills it, and the list reads its place from it.
  const box = useRef<ComponentRef<typeof View>>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [value, setValue] = useState(selected);
  // Looked up at each render, so a changed `selectList` brings its new label, or the placeholder
  // if the value has gone.
  const chosen = selectList.find((item) => item.value === value);

  return (
    <>
      <DropDownBox
        ref={box}
        name={accessibilityLabel}
        text={chosen?.label ?? placeholder}
        isOpen={isOpen}
        isEmpty={selectList.length === 0}
        onPress={() => setIsOpen(true)}
        style={[styles.box, style]}
        textStyle={[chosen ? styles.text : styles.placeholder, customTextStyle]}
        arrowColor={arrowColor}
        testID="dropdownPicker"
      />
      <OptionList
        isOpen={isOpen}
        box={box}
        options={selectList.map((item) => ({ label: item.label, isChosen: item.value === value }))}
        onClose={() => setIsOpen(false)}
        onChoose={(index) => {
          const tapped = selectList[index]?.value;
          // Comes before the early return, so a tap on the row chosen already closes the list too.
          setIsOpen(false);
          if (tapped === undefined || tapped === value) return;
          setValue(tapped);
          if (tapped) onChange(tapped);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  box: { height: 52 },
  text: { color: theme.colors.grey[500] },
  placeholder: { ...theme.fonts.regular, color: theme.colors.secondaryDark },
});
