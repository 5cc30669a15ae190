import { MainStack, type ScreenGroup } from '../app/navigation/mainStack';
import { PlaceholderScreen } from '../app/navigation/PlaceholderScreen';
import { AccountRoutes } from '../app/navigation/routes';
import { screenOptions } from '../app/navigation/screenOptions';

export const AccountStackScreens = ({ navigation }: ScreenGroup) =>
  Object.values(AccountRoutes).map((name) => (
    <MainStack.Screen
      key={name}
      name={name}
      component={PlaceholderScreen}
      options={{ title: name, ...screenOptions(navigation) }}
    />
  ));
