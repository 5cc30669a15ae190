/*
 * Draws the part of a dropdown that stays on the page, for `DropDown` and `Select` alike. It holds
 * no state: a tap is reported through `onPress`, and the arrow points up once the caller passes
 * `isOpen` back as true.
 */
import type { ComponentRef, Ref } from 'react';
import {
  Keyboard,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type View,
  type ViewStyle,
} from 'react-native';
import { TouchArea } from '../buttons/TouchArea';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { theme } from '../theme/theme';

type DropDownBoxProps = {
  /**
   * Must reach the outer `Pressable`, because `OptionList` measures it to place the list.
   */
  ref: Ref<ComponentRef<typeof View>>;
  /** What is chosen here. A screen reader says it before the choice. */
  name: string;
  /**
   * The choice, or the placeholder while there is none. With the name `Unit` and the text `Litre`
   * the spoken label is `Unit, Litre`; if both are the same, it is said once.
   */
  text: string;
  isOpen: boolean;
  /** There is nothing to choose from. */
  isEmpty: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  arrowColor?: string;
  testID: string;
};

/** The closed form of a dropdown: its choice and an arrow. */
export const DropDownBox = ({
  ref,
  name,
  text,
  isOpen,
  isEmpty,
  onPress,
  style,
  textStyle,
  arrowColor,
  testID,
}: DropDownBoxProps) => (
  <Pressable
    ref={ref}
    role="combobox"
    accessibilityLabel={name && name !== text ? `${name}, ${text}` : text}
    aria-expanded={isOpen}
    disabled={isEmpty}
    onPress={() => {
      // An open keyboard could cover the rows of the list that `onPress` is about to open.
      Keyboard.dismiss();
      onPress();
    }}
    style={[styles.box, isEmpty && styles.empty, style]}
    testID={testID}
  >
    <TouchArea />
    <Text numberOfLines={1} size="h4" face="medium" leading="label" style={[styles.text, textStyle]}>
      {text}
    </Text>
    <Icon
      name={isOpen ? 'chevron-up' : 'chevron-down'}
      color={arrowColor}
      testID={isOpen ? 'arrowUpIcon' : 'arrowDownIcon'}
    />
  </Pressable>
);

const styles = StyleSheet.create({
  box: {
    ...theme.cardStyle,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 16,
    paddingRight: 12,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  empty: { opacity: 0.5 },
  text: { flex: 1 },
});
