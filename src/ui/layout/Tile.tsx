/*
 * Draws a pressable card and, after it, an empty spacer as a sibling, so the spacer widens the gap
 * only if the parent lays its children out in a row. The tile's type picks its size from `tiles`
 * and its text style within the component. The caller's container style comes after both shared
 * styles and can override them.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '../Text';
import { theme } from '../theme/theme';

/**
 * `quickLinkTile` is 0 and therefore falsy: compare with `===`, as a plain truth test would miss
 * it. The default type in `Tile` is safe from this, since it replaces undefined only.
 */
export const TileType = { quickLinkTile: 0, productTile: 1, productInfoTile: 2 } as const;
export type TileType = (typeof TileType)[keyof typeof TileType];

type Props = {
  /**
   * Required, but may be an empty string: then both the text and the spacer after the tile are
   * left out. Line breaks are kept on screen and become blanks in the test ID, so "My\nhome" is
   * found as "My home".
   */
  label: string;
  /** What a screen reader says, for a tile without a label. */
  spokenName?: string;
  icon?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  type?: TileType;
  customContainerStyle?: StyleProp<ViewStyle>;
  customTextStyle?: StyleProp<TextStyle>;
  /** The gap after the tile, by which tiles in a row stand apart. */
  itemSeparatorWidth?: number;
};

const { cardStyle, colors } = theme;

/** A small card with an icon above its label. */
export function Tile({
  label,
  spokenName,
  icon,
  onPress,
  disabled,
  type = TileType.productTile,
  customContainerStyle,
  customTextStyle,
  itemSeparatorWidth = 9,
}: Props) {
  const isQuickLink = type === TileType.quickLinkTile;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={spokenName}
        testID={(spokenName ?? label).replaceAll('\n', ' ')}
        onPress={onPress}
        disabled={disabled}
        style={({ pressed }) => [styles.tile, tiles[type], customContainerStyle, pressed && styles.pressed]}
      >
        {icon}
        {label !== '' && (
          <View style={isQuickLink && styles.quickLinkRoom}>
            <Text
              size="p"
              face={isQuickLink ? 'bold' : 'medium'}
              color={isQuickLink ? 'primary' : 'black'}
              align="center"
              style={[isQuickLink && styles.quickLinkLabel, customTextStyle]}
            >
              {label}
            </Text>
          </View>
        )}
      </Pressable>
      {label !== '' && <View style={{ width: itemSeparatorWidth }} />}
    </>
  );
}

const styles = StyleSheet.create({
  tile: { ...cardStyle, alignItems: 'center', justifyContent: 'center', gap: 6, padding: 4 },
  pressed: { opacity: 0.7 },
  /** For two lines, so that the icons of a row stand level. */
  quickLinkRoom: { justifyContent: 'center', minHeight: 20 },
  quickLinkLabel: { fontSize: 10, lineHeight: 10 },
});

/**
 * Keyed by the values of `TileType`; `satisfies` makes the type check fail when a new type has no
 * entry here. The two flexible kinds share the width of their row, while the third has a fixed
 * size and switches off the card's shadow.
 */
const tiles = {
  [TileType.quickLinkTile]: { flex: 1, height: 72 },
  [TileType.productTile]: { flex: 1, height: 108 },
  [TileType.productInfoTile]: {
    width: 80,
    height: 80,
    backgroundColor: colors.grey[100],
    shadowOpacity: 0,
    elevation: 0,
  },
} satisfies Record<TileType, ViewStyle>;
