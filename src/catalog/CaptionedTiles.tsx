/*
 * Lays out a list of actions as a grid of icon tiles with their captions. Whether an action has an
 * `onPress` decides everything about its look: with one, tile and caption are coloured and both
 * can be pressed; without one, both are grey and the tile is disabled. The caption serves as the
 * React key, so it must be unique within the list. Screen readers get it from the tile, with line
 * breaks turned into spaces, and skip the text below.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '@/ui/Icon';
import { Tile, TileType } from '@/ui/layout/Tile';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** Without `onPress` it is grey. */
export type TileAction = { caption: string; icon: IconName; onPress?: () => void };

const { colors } = theme;

/** Square tiles with a caption below each, three in a row. */
export const CaptionedTiles = ({ tiles, tileTestID }: { tiles: TileAction[]; tileTestID?: string }) => (
  <View style={styles.grid}>
    {tiles.map(({ caption, icon, onPress }) => (
      <View key={caption} style={styles.cell} testID={tileTestID}>
        <Tile
          type={TileType.productInfoTile}
          label=""
          spokenName={caption.replace(/\s+/g, ' ')}
          icon={<Icon name={icon} size={36} color={onPress ? colors.primary : colors.grey[300]} />}
          disabled={!onPress}
          onPress={onPress}
        />
        <Text
          size="p"
          face="medium"
          align="center"
          color={onPress ? 'primaryText' : 'textdisabledGrey'}
          onPress={onPress}
          aria-hidden
        >
          {caption}
        </Text>
      </View>
    ))}
  </View>
);

/**
 * Three cells take 99.99% of the width, so a fourth wraps to the next row. The space between
 * columns is padding inside the cells, because a column gap would come on top of the widths and
 * push the third cell down.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  cell: { width: '33.33%', alignItems: 'center', gap: 6, paddingHorizontal: 4 },
});
