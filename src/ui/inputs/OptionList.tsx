/*
 * Shows the choices of a dropdown in the dialog layer. `OptionList` renders nothing in its own
 * place: it gives `useDialogLayer` a function that measures the box and draws `List` there. `List`
 * decides whether to open downwards or upwards and how tall to be, and reports a tapped row by its
 * index. Whether it is open is up to the caller.
 */
import type { ComponentRef, RefObject } from 'react';
import { FlatList, Platform, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDialogLayer } from '../dialogs/DialogLayer';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { theme } from '../theme/theme';

type Option = { label: string; isChosen: boolean };

type OptionListProps = {
  isOpen: boolean;
  /** The box that the list belongs to. */
  box: RefObject<ComponentRef<typeof View> | null>;
  options: readonly Option[];
  /**
   * Gets the index in `options`. The list doesn't close itself: the caller must turn `isOpen` to
   * false.
   */
  onChoose: (index: number) => void;
  /**
   * Called for a tap beside the list, and passed to the dialog layer as well.
   */
  onClose: () => void;
};

type Place = { x: number; y: number; width: number; height: number };

const { colors } = theme;
/** Phones know no list box, nor do React Native's types. */
const listRole = (Platform.OS === 'web' ? 'listbox' : 'list') as 'list';
/**
 * Rows must keep exactly this height, since `getItemLayout` reckons with it: row 10 is taken to
 * begin at 480. Otherwise the list would open at the wrong place.
 */
const rowHeight = 48;
/** Half a row looks out at the end, so that one sees that there is more. */
const tallest = 6.5 * rowHeight;
/**
 * Stays free between the list and the upper or lower edge of the window.
 */
const margin = 24;

/** The open list of a dropdown. It lies above the whole screen, so no page or card can cut it off. */
export function OptionList({ isOpen, box, options, onChoose, onClose }: OptionListProps) {
  const { height } = useWindowDimensions();
  // Reads the place of the box when it is called, so a box that has moved since the last drawing
  // is found again.
  const draw = () => {
    // The test renderer knows no places.
    const place = box.current?.getBoundingClientRect?.() ?? { x: 0, y: 0, width: 0, height: 0 };
    return <List {...{ place, options, onChoose, onClose }} windowHeight={height} />;
  };
  useDialogLayer(isOpen, draw, onClose);
  return null;
}

type ListProps = Pick<OptionListProps, 'options' | 'onChoose' | 'onClose'> & { place: Place; windowHeight: number };

function List({ place, windowHeight, options, onChoose, onClose }: ListProps) {
  // The 2 is for the borders. Three options want 146; ten would want 482 and are held to 312.
  const wanted = Math.min(options.length * rowHeight + 2, tallest);
  const above = place.y - margin;
  const below = windowHeight - place.y - place.height - margin;
  // Upwards only if the list doesn't fit below and there is more room above. In a window 800 high,
  // a box at 600 with a height of 52 leaves 124 below and 576 above, so a list of 312 opens
  // upwards. If neither side is enough, the roomier one is used and the list scrolls.
  const opensUpwards = below < wanted && above > below;
  // Is -1 without a choice, and the list then starts at row 0. Otherwise two rows before the
  // chosen one stay in sight: of 20 options, choice 10 starts at row 8, while choice 19 starts at
  // 14, so that the end is filled.
  const chosen = options.findIndex(({ isChosen }) => isChosen);

  return (
    <>
      <Pressable accessible={false} tabIndex={-1} testID="backdrop" style={StyleSheet.absoluteFill} onPress={onClose} />
      <View style={[styles.box, { top: place.y, left: place.x, width: place.width, height: place.height }]}>
        <FlatList
          role={listRole}
          data={options}
          keyExtractor={(_, index) => String(index)}
          initialNumToRender={10}
          initialScrollIndex={Math.max(0, Math.min(chosen - 2, options.length - 6))}
          windowSize={3}
          maxToRenderPerBatch={10}
          getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
          keyboardShouldPersistTaps="handled"
          style={[
            styles.list,
            { maxHeight: Math.min(wanted, opensUpwards ? above : below) },
            opensUpwards ? styles.upwards : styles.downwards,
          ]}
          renderItem={({ item, index }) => (
            <Pressable
              role="option"
              aria-selected={item.isChosen}
              onPress={() => onChoose(index)}
              style={({ pressed }) => [styles.row, index > 0 && styles.separated, pressed && styles.pressed]}
              testID="Item"
            >
              <Text
                numberOfLines={2}
                size="h5"
                color="secondaryDark"
                leading="label"
                style={[styles.label, item.isChosen && styles.chosen]}
              >
                {item.label}
              </Text>
              {item.isChosen && <Icon name="check" size={21} />}
            </Pressable>
          )}
        />
      </View>
    </>
  );
}

/**
 * The frame has the place and size of the dropdown's box. `top: '100%'` hangs the list from its
 * lower edge, and `bottom: '100%'` stands it on the upper one, whatever its height. With
 * `box-none` a tap on the frame itself goes through to the backdrop and closes the list.
 */
const styles = StyleSheet.create({
  box: { position: 'absolute', pointerEvents: 'box-none' },
  list: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexGrow: 0,
    borderWidth: 1,
    borderColor: colors.grey[200],
    backgroundColor: colors.white,
    boxShadow: '0 8px 16px rgba(0, 0, 0, 0.12)',
  },
  downwards: { top: '100%', borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
  upwards: { bottom: '100%', borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, height: rowHeight, paddingHorizontal: 16 },
  separated: { borderTopWidth: 1, borderTopColor: colors.grey[200] },
  pressed: { backgroundColor: colors.grey[100] },
  label: { flex: 1 },
  chosen: { color: colors.primaryText },
});
