import { MainStack, type ScreenGroup } from '../../app/navigation/mainStack';
import { PlaceholderScreen } from '../../app/navigation/PlaceholderScreen';
import { BluetoothRoutes } from '../../app/navigation/routes';
import { screenOptions } from '../../app/navigation/screenOptions';

export const BluetoothStackScreens = ({ navigation }: ScreenGroup) =>
  Object.values(BluetoothRoutes)
    .filter((name) => name !== BluetoothRoutes.InstallerSettings)
    .map((name) => (
      <MainStack.Screen
        key={name}
        name={name}
        component={PlaceholderScreen}
        options={{ title: name, ...screenOptions(navigation) }}
      />
    ));
