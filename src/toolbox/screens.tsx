import { MainStack, type ScreenGroup } from '../app/navigation/mainStack';
import { PlaceholderScreen } from '../app/navigation/PlaceholderScreen';
import { LiteratureDocsTipsRoutes } from '../app/navigation/routes';
import { screenOptions } from '../app/navigation/screenOptions';

export const LiteratureDocsTipsStackScreens = ({ navigation }: ScreenGroup) =>
  Object.values(LiteratureDocsTipsRoutes).map((name) => (
    <MainStack.Screen
      key={name}
      name={name}
      component={PlaceholderScreen}
      options={{ title: name, ...screenOptions(navigation) }}
    />
  ));
