import { MainStack, type ScreenGroup } from '../../app/navigation/mainStack';
import { PlaceholderScreen } from '../../app/navigation/PlaceholderScreen';
import { ThermostatRoutes } from '../../app/navigation/routes';
import { screenOptions } from '../../app/navigation/screenOptions';

export const ThermostatStackScreens = ({ navigation }: ScreenGroup) =>
  Object.values(ThermostatRoutes).map((name) => (
    <MainStack.Screen
      key={name}
      name={name}
      component={PlaceholderScreen}
      options={{ title: name, ...screenOptions(navigation) }}
    />
  ));
