/*
 * Draws one product of the list as a card of fixed height that opens its details, passing on only
 * the product's id. Picture and number come from the first image and the first variant; a product
 * without them keeps its card, with those places empty.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { navigate } from '@/core/navigation/navigate';
import { ShopMarloRoutes } from '@/core/navigation/routes';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { ListedProduct } from '../api/shopTypes';
import { ShopPicture } from '../ShopPicture';
import { listedPrice } from './price';

/**
 * Thanks to memo a card is drawn again only for another product object or width, so cards already
 * there can stay as they are when a page is added.
 */
export const ProductCard = memo(({ product, width }: { product: ListedProduct; width: number }) => (
  <Pressable
    accessibilityRole="button"
    testID="productCard"
    onPress={() => navigate(ShopMarloRoutes.ProductDetails, { id: product.id })}
    style={({ pressed }) => [styles.card, { width }, pressed && styles.pressed]}
  >
    <View style={styles.band}>
      <ShopPicture address={product.images.edges[0]?.node.originalSrc} style={styles.picture} />
    </View>
    <View style={styles.texts}>
      <Text size="h5" face="medium" leading="label" numberOfLines={3}>
        {product.title}
      </Text>
      <Text size="p" color="secondaryDark" numberOfLines={1}>
        {product.variants.edges[0]?.node.sku}
      </Text>
      <Text size="h3" face="bold" numberOfLines={1} style={styles.price}>
        {listedPrice(product)}
      </Text>
    </View>
  </Pressable>
));

/**
 * The price's automatic margin pushes it to the bottom, level across cards whatever the title's
 * length.
 */
const styles = StyleSheet.create({
  card: { ...theme.cardStyle, height: 233 },
  pressed: { opacity: 0.7 },
  band: { alignItems: 'center', paddingVertical: 20, borderBottomWidth: 1, borderBottomColor: theme.colors.grey[150] },
  picture: { width: 62, height: 62 },
  texts: { flex: 1, gap: 4, padding: 12 },
  price: { marginTop: 'auto' },
});
