/*
 * Registers a stack screen for each route in NFCRoutes, all showing the same placeholder, with the
 * route's own value as key, name and default title.
 */
import { MainStack, type ScreenGroup } from '../../app/navigation/mainStack';
import { PlaceholderScreen } from '../../app/navigation/PlaceholderScreen';
import { NFCRoutes } from '../../app/navigation/routes';
import { screenOptions } from '../../app/navigation/screenOptions';

export const NfcStackScreens = ({ navigation }: ScreenGroup) =>
  Object.values(NFCRoutes).map((name) => (
    <MainStack.Screen
      key={name}
      name={name}
      component={PlaceholderScreen}
      options={{ title: name, ...screenOptions(navigation) }}
    />
  ));
