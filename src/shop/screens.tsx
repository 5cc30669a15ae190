import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import type { ScreenGroup } from '@/core/navigation/mainStack';
import { placeholderScreens } from '@/core/navigation/placeholderScreens';
import { ShopMarloRoutes } from '@/core/navigation/routes';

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
