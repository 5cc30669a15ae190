import { MainStack, type ScreenGroup } from '../app/navigation/mainStack';
import { PlaceholderScreen } from '../app/navigation/PlaceholderScreen';
import { CatalogRoutes } from '../app/navigation/routes';
import { screenOptions } from '../app/navigation/screenOptions';

export const CatalogStackScreens = ({ navigation }: ScreenGroup) =>
  Object.values(CatalogRoutes)
    .filter((name) => name !== CatalogRoutes.ProductSearch)
    .map((name) => (
      <MainStack.Screen
        key={name}
        name={name}
        component={PlaceholderScreen}
        options={{ title: name, ...screenOptions(navigation) }}
      />
    ));
