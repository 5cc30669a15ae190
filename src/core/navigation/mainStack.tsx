import type { DrawerNavigationProp } from '@react-navigation/drawer';
import type { ParamListBase } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { guardedHeader } from './guardedHeader';
import type { RouteName, RouteParams } from './routes';

/** The app's one stack. Every screen of every area is registered in it. */
export const MainStack = createNativeStackNavigator<ParamListBase>();

/** What a screen gets. One that reads parameters names its route: `ScreenProps<typeof CatalogRoutes.Parts>`. */
export type ScreenProps<Name extends RouteName = never> = {
  navigation: NativeStackNavigationProp<RouteParams>;
  route: { key: string; name: string; params: [Name] extends [never] ? unknown : RouteParams[Name] };
};

/** What the registration function of an area gets: the drawer's handle, which `screenOptions` needs for the menu. */
export type ScreenGroup = { navigation: DrawerNavigationProp<ParamListBase> };

type Props<Name extends RouteName> = Omit<ScreenProps, 'route'> & {
  route: { key: string; name: string; params: RouteParams[Name] };
};
type Options<Name extends RouteName> =
  NativeStackNavigationOptions | ((screen: Props<Name>) => NativeStackNavigationOptions);

/**
 * Registers a screen, which has to take the parameters of its route. The bundler runs a file when something in it is
 * first used: behind `getComponent` that is when the screen is first opened.
 */
export const stackScreen = <Name extends RouteName>(
  name: Name,
  getComponent: () => ComponentType<Props<NoInfer<Name>>>,
  options: Options<NoInfer<Name>>,
) => (
  <MainStack.Screen
    key={name}
    name={name as string}
    getComponent={getComponent as () => ComponentType}
    options={(screen) => guardedHeader(typeof options === 'function' ? options(screen as never) : options)}
  />
);
