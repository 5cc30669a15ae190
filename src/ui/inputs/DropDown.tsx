import { type ComponentRef, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import { theme } from '../theme/theme';
import { DropDownBox } from './DropDownBox';
import { OptionList } from './OptionList';

type DropDownItem = { label?: string; title?: string; value: string | number };

type DropDownProps<Item extends DropDownItem> = {
  items: readonly Item[];
  /** The first choice. To set another one later, give the control a new `key`. */
  value?: Item['value'];
  /** Gets the whole item. */
  onChange: (item: Item) => void;
  placeholder?: string;
  /** What the dropdown sets, for screen readers; the placeholder unless given. */
  accessibilityLabel?: string;
  /** Names this dropdown on its screen. The screen keeps the name of the open one, so only one is open at a time. */
  id: string;
  openId: string | null;
  setOpenId: (id: string | null) => void;
  customBoxStyle?: StyleProp<ViewStyle>;
};

const { colors, typography } = theme;

const textOf = (item: DropDownItem) => item.label || item.title || '';

/** A dropdown whose open state belongs to its screen. */
export function DropDown<Item extends DropDownItem>({
  items,
  value = '',
  onChange,
  placeholder = '',
  accessibilityLabel = placeholder,
  id,
  openId,
  setOpenId,
  customBoxStyle,
}: DropDownProps<Item>) {
  const box = useRef<ComponentRef<typeof View>>(null);
  const [chosen, setChosen] = useState(value);
  const item = items.find((each) => each.value === chosen);

  return (
    <>
      <DropDownBox
        ref={box}
        name={accessibilityLabel}
        text={item ? textOf(item) : placeholder}
        isOpen={id === openId}
        isEmpty={items.length === 0}
        onPress={() => setOpenId(id)}
        style={[styles.box, customBoxStyle]}
        textStyle={item ? styles.text : styles.placeholder}
        testID="DropDown"
      />
      <OptionList
        isOpen={id === openId}
        box={box}
        options={items.map((each) => ({ label: textOf(each), isChosen: each.value === chosen }))}
        onClose={() => setOpenId(null)}
        onChoose={(index) => {
          const tapped = items[index];
          if (tapped) {
            setChosen(tapped.value);
            onChange(tapped);
          }
          setOpenId(null);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  box: { width: 224, height: 44, borderColor: colors.white },
  text: { color: colors.black },
  placeholder: { ...typography.h5, color: colors.black },
});
