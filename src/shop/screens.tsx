import { featureConstants, isFeatureIncluded } from '../app/configuration/features';
import type { ScreenGroup } from '../app/navigation/mainStack';
import { placeholderScreens } from '../app/navigation/placeholderScreens';
import { ShopMarloRoutes } from '../app/navigation/routes';

export const ShopMarloStackScreens = (group: ScreenGroup) =>
  placeholderScreens(
    [
      ShopMarloRoutes.CartDetails,
      ShopMarloRoutes.ShopMarloProducts,
      ShopMarloRoutes.ProductDetails,
      ...(isFeatureIncluded(featureConstants.SHOP_MARLO) ? [ShopMarloRoutes.TabNavigator] : []),
    ],
    group,
  );
