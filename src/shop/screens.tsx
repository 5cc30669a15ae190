import { featureConstants, isFeatureIncluded } from '../app/configuration/features';
import { MainStack, type ScreenGroup } from '../app/navigation/mainStack';
import { PlaceholderScreen } from '../app/navigation/PlaceholderScreen';
import { ShopMarloRoutes } from '../app/navigation/routes';
import { screenOptions } from '../app/navigation/screenOptions';

export const ShopMarloStackScreens = ({ navigation }: ScreenGroup) =>
  [
    ShopMarloRoutes.CartDetails,
    ShopMarloRoutes.ShopMarloProducts,
    ShopMarloRoutes.ProductDetails,
    ...(isFeatureIncluded(featureConstants.SHOP_MARLO) ? [ShopMarloRoutes.TabNavigator] : []),
  ].map((name) => (
    <MainStack.Screen
      key={name}
      name={name}
      component={PlaceholderScreen}
      options={{ title: name, ...screenOptions(navigation) }}
    />
  ));
