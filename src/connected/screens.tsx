import { MainStack, type ScreenGroup } from '../app/navigation/mainStack';
import { PlaceholderScreen } from '../app/navigation/PlaceholderScreen';
import { OrbisRoutes } from '../app/navigation/routes';
import { screenOptions } from '../app/navigation/screenOptions';

export const OrbisStackScreens = ({ navigation }: ScreenGroup) =>
  Object.values(OrbisRoutes).map((name) => (
    <MainStack.Screen
      key={name}
      name={name}
      component={PlaceholderScreen}
      options={{ title: name, ...screenOptions(navigation) }}
    />
  ));
