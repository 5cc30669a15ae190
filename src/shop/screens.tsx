/*
 * Builds the shop's three stack screens for the main navigator: the cart, the product list and the
 * product details. The last two share one set of options and differ in title, while the cart has a
 * header of its own.
 */
import { Platform } from 'react-native';
import { type ScreenGroup, stackScreen } from '@/core/navigation/mainStack';
import { ShopMarloRoutes as Routes } from '@/core/navigation/routes';
import { screenOptions, shopMarloOptions } from '@/core/navigation/screenOptions';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';
import { CartDetails } from './Cart';
import { ProductDetails } from './ProductDetails';
import { ShopMarloProducts } from './ProductList';

/** The phones' own headers keep a margin of their own. */
const titlePlace = { marginLeft: Platform.OS === 'web' ? 16 : 0 };

export function ShopMarloStackScreens({ navigation }: ScreenGroup) {
  // The shared options are spread last, so a `title` among them would replace this one.
  const titled = (title: string) => ({ title, ...screenOptions(navigation) });

  return [
    stackScreen(Routes.CartDetails, () => CartDetails, {
      ...shopMarloOptions(),
      headerBackVisible: false,
      gestureEnabled: false,
      // The heading takes the place of the back button, which is hidden. With the gesture off too,
      // a swipe doesn't leave the cart either.
      headerLeft: () => (
        <Text size="h3" face="medium" color="white" align="center" role="heading" style={titlePlace}>
          {t('screens.cartDetails')}
        </Text>
      ),
    }),
    stackScreen(Routes.ShopMarloProducts, () => ShopMarloProducts, titled(t('screens.products'))),
    stackScreen(Routes.ProductDetails, () => ProductDetails, titled(t('screens.productDetails'))),
  ];
}
