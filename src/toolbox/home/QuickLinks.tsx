/*
 * Draws a block of tiles, four to a row, from the list that `quickLinks` gives for this build and
 * user. List order is screen order, left to right and then down. A press logs the tile's label and
 * then goes to its destination.
 */
import { Image, StyleSheet, View } from 'react-native';
import { logEventData } from '@/core/analytics/events';
import { navigate } from '@/core/navigation/navigate';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { Icon } from '@/ui/Icon';
import { Tile, TileType } from '@/ui/layout/Tile';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { quickLinks } from './quickLinkLists';

/** The way to the smaller tools. */
export function QuickLinks() {
  // A guest is somebody for whom the store holds null as user details; the answer can change which
  // links the list contains.
  const isGuest = useAppSelector(getUserDetailsSelector) === null;

  return (
    <View style={styles.block} testID={t('home.quickLinks.heading')}>
      <Image
        source={require('@/shared/assets/images/common/quickLinksPattern.png')}
        resizeMode="cover"
        style={styles.pattern}
      />
      <Text role="heading" size="h4" face="bold" color="white" leading="label" style={styles.heading}>
        {t('home.quickLinks.heading')}
      </Text>
      <View style={styles.grid}>
        {quickLinks(isGuest).map(({ label, icon, to }) => (
          <View key={label} style={styles.cell}>
            <Tile
              type={TileType.quickLinkTile}
              label={label}
              icon={<Icon name={icon} size={28} />}
              itemSeparatorWidth={gap}
              onPress={() => {
                logEventData(label);
                // `to` holds a route and, for some links, its parameters, so it is spread into the
                // arguments.
                navigate(...to);
              }}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

const { borderRadius, colors } = theme;
/**
 * Shared by the tiles, the cells and the padding of the block, which have to change together. On
 * the right, 12 - 8 = 4 of padding and the 8 of the last tile make 12, the same as on the left. At
 * the bottom, the margin of the cells adds the 8.
 */
const gap = 8;

/**
 * A cell takes a quarter of the width, so eight links make two full rows. The pattern is placed
 * absolutely and takes no room in the layout; `overflow` cuts it off at the rounded corners.
 */
const styles = StyleSheet.create({
  block: {
    overflow: 'hidden',
    borderRadius,
    // The last tile of a row brings its own gap along.
    paddingTop: 10,
    paddingBottom: 12 - gap,
    paddingLeft: 12,
    paddingRight: 12 - gap,
    backgroundImage: `linear-gradient(135deg, ${colors.primary}, ${colors.primaryExtraLight})`,
  },
  pattern: { position: 'absolute', top: 0, left: 0, width: '100%', height: 224 },
  heading: { marginLeft: 2, marginBottom: 10 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { flexDirection: 'row', width: '25%', marginBottom: gap },
});
