import { type ComponentRef, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { theme } from '../theme/theme';

type Props<Value> = {
  /** What is being chosen. It stands beside the list. */
  label: string;
  items: readonly { label: string; value: Value }[];
  /** May be none of the items. */
  selectedValue: Value | undefined;
  onChange: (value: Value) => void;
};

const rowHeight = 44;
/** Half a row looks out at each end, so that one sees that there is more. */
const tallest = 4 * rowHeight;

/**
 * Chooses one of a setting's values, inside a dialog. It opens on the selected one. Only a tap chooses: a glove that
 * brushes the list changes nothing.
 */
export function ValuePicker<Value>({ label, items, selectedValue, onChange }: Props<Value>) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const selected = items.findIndex(({ value }) => value === selectedValue);
  const showSelected = () =>
    list.current?.scrollTo({ y: Math.max(0, (selected + 0.5) * rowHeight - tallest / 2), animated: false });

  return (
    <View style={styles.picker}>
      <Text size="h4" face="medium" leading="label" style={styles.label}>
        {label}
      </Text>
      <View role="radiogroup" aria-label={label} style={styles.list}>
        <ScrollView ref={list} nestedScrollEnabled persistentScrollbar onContentSizeChange={showSelected}>
          {items.map((item, index) => (
            <Pressable
              key={String(item.value)}
              role="radio"
              aria-checked={index === selected}
              onPress={() => onChange(item.value)}
              style={[styles.row, index === selected && styles.selected]}
            >
              <Text
                size="h4"
                face={index === selected ? 'bold' : 'regular'}
                color={index === selected ? 'primary' : 'secondaryDark'}
                align="center"
                numberOfLines={2}
                tabular
              >
                {item.label}
              </Text>
            </Pressable>
          ))}
        </ScrollView>
      </View>
    </View>
  );
}

const { colors, borderRadius } = theme;

const styles = StyleSheet.create({
  picker: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.grey[200],
  },
  label: { flex: 1 },
  list: { flex: 1, maxHeight: tallest },
  row: { justifyContent: 'center', height: rowHeight, paddingHorizontal: 8, borderRadius: borderRadius / 2 },
  selected: { backgroundColor: colors.primaryLight[400] },
});
