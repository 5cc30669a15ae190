import { featureConstants, isFeatureIncluded } from '../configuration/features';
import { ShopMarloRoutes, StandaloneScreensRoutes } from './routes';

/** Where "home" is. Builds with the parts shop show home as the first of two tabs. */
export const routeConfig = isFeatureIncluded(featureConstants.SHOP_MARLO)
  ? ShopMarloRoutes.TabNavigator
  : StandaloneScreensRoutes.Home;
