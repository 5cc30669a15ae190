/*
 * Draws a row of tabs over a sliding plate. The parent holds the choice: a tap goes out through
 * the two callbacks, and the plate and the bold text follow when `selectedIndex` changes. The
 * plate comes before the tabs, so that it lies under their texts.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { TouchArea } from '../buttons/TouchArea';
import { Text } from '../Text';
import { theme } from '../theme/theme';

type Props = {
  /**
   * Each text is also the React key of its tab, so they must differ.
   */
  values: readonly string[];
  /** The control keeps no choice of its own. */
  selectedIndex?: number;
  /** Both are told of every tap, also on the chosen segment. */
  onChange?: (event: { nativeEvent: { value: string; selectedSegmentIndex: number } }) => void;
  /**
   * Called after `onChange`, with the text alone.
   */
  onValueChange?: (value: string) => void;
  style?: StyleProp<ViewStyle>;
};

const { borderRadius, colors } = theme;

/** A row of equally wide choices, with a plate that slides under the chosen one. */
export const SegmentedControl = ({ values, selectedIndex, onChange, onValueChange, style }: Props) => (
  <View role="tablist" style={[styles.track, style]}>
    {selectedIndex !== undefined && values.length > 0 && (
      <Animated.View
        style={[
          animations.slider,
          { width: `${100 / values.length}%`, transform: [{ translateX: `${100 * selectedIndex}%` }] },
        ]}
      >
        <View style={styles.plate} />
      </Animated.View>
    )}
    {values.map((value, index) => (
      <SegmentedControlTab
        key={value}
        value={value}
        selected={index === selectedIndex}
        onSelect={() => {
          onChange?.({ nativeEvent: { value, selectedSegmentIndex: index } });
          onValueChange?.(value);
        }}
      />
    ))}
  </View>
);

type TabProps = { value: string; selected: boolean; onSelect: () => void };

/**
 * Every label has a lower border, transparent unless selected, so choosing a tab doesn't shift its
 * text up or down.
 */
const SegmentedControlTab = ({ value, selected, onSelect }: TabProps) => (
  <Pressable role="tab" aria-selected={selected} onPress={onSelect} style={styles.tab}>
    <TouchArea />
    <View style={[styles.label, selected && styles.underlined]}>
      <Text size="h5" face={selected ? 'bold' : 'regular'} color={selected ? 'primaryText' : 'secondaryGrey'}>
        {value}
      </Text>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  track: { flexDirection: 'row', height: 40, borderRadius, backgroundColor: colors.grey[110] },
  plate: {
    flex: 1,
    margin: 2,
    borderRadius,
    borderWidth: 0.5,
    borderColor: colors.grey[250],
    backgroundColor: colors.white,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  label: { marginTop: 2, borderBottomWidth: 2, borderBottomColor: colors.transparent },
  underlined: { borderBottomColor: colors.green },
});

/**
 * The shift is a percentage of the slider's own width, which is one segment. With 4 values the
 * slider is 25% wide, and index 2 moves it by 200%, to the middle of the track. It is positioned
 * absolutely so that it takes no share of the row from the tabs. As only `transform` has a
 * transition, a new number of values changes the width at once.
 */
const animations = css.create({
  slider: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    transitionProperty: 'transform',
    transitionDuration: '300ms',
    transitionTimingFunction: 'ease-out',
  },
});
