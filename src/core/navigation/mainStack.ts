import type { DrawerNavigationProp } from '@react-navigation/drawer';
import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationProp } from '@react-navigation/native-stack';

/**
 * The app's one stack. Every screen of every area is registered in it. Each names its parameters itself, in its
 * `ScreenProps`; with `never` the stack takes them all.
 */
export const MainStack = createNativeStackNavigator<Record<string, never>>();

/** What a screen gets. `Params` are the parameters that its callers hand to `navigate`. */
export type ScreenProps<Params extends object | undefined = undefined> = {
  navigation: NativeStackNavigationProp<ParamListBase>;
  route: { key: string; name: string; params: Params };
};

/** What the registration function of an area gets: the drawer's handle, which `screenOptions` needs for the menu. */
export type ScreenGroup = { navigation: DrawerNavigationProp<ParamListBase> };
