/*
 * Draws the home page's collections as a grid of two columns under a heading. The hook does both
 * look-ups, and the component turns its state into an error box, a spinner or cards. The hook
 * reports no error while it is loading, so a retry takes the box away and puts the spinner where
 * the grid was. With no collection configured the grid is simply empty.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { ErrorBox } from '../ErrorBox';
import { ShopPicture } from '../ShopPicture';
import { useShopmarloHomeCategories } from './useHomeCategories';

/**
 * Serves both the grid's style and the sum for the card width; the two must agree, or the second
 * card wraps.
 */
const gap = 16;

export function Categories({ onViewAll }: { onViewAll: () => void }) {
  const { data, isLoading, isError, retry } = useShopmarloHomeCategories();
  // Three gaps go off: one at each side of the screen and one between the columns. A window 375
  // wide, if the column allows it, leaves 327.
  const room = Math.min(useWindowDimensions().width, theme.columnStyle.maxWidth) - 3 * gap;
  // Rounded down so that a pair fits its row: 327 gives 163, and 163 + 16 + 163 = 342 stays within
  // 343. The height needs no rounding, as it can't make a card wrap.
  const cardSize = { width: Math.floor(room / 2), height: room / 2.5 };

  return (
    <View style={styles.section}>
      {isError && <ErrorBox onRetry={retry} />}
      <View style={styles.heading}>
        <Text size="h2" face="bold" role="heading">
          {t('shopMarlo.categories.shopByCategories')}
        </Text>
        <Button
          label={t('shopMarlo.categories.viewAll')}
          type={ButtonType.text}
          size={SizeProps.small}
          fontSize={14}
          style={styles.viewAll}
          onPress={onViewAll}
        />
      </View>
      {isLoading ? (
        <LoadingSpinner noModal size={64} color={theme.colors.grey[300]} customStyle={styles.spinner} />
      ) : (
        <View style={styles.grid}>
          {data?.collections.nodes.map(({ id, title, image }) => (
            <View key={id} style={[styles.card, cardSize]}>
              <ShopPicture address={image?.src} alt={image?.altText || title} style={styles.picture} />
              <Text size="h5" face="medium" align="center" numberOfLines={2} testID={`categoryTitle_${id}`}>
                {title}
              </Text>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  viewAll: { marginRight: -8 },
  spinner: { marginTop: 32, marginBottom: 32 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap },
  card: { ...theme.cardStyle, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 8 },
  picture: { width: 60, height: 60 },
});
