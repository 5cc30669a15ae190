/**
 * The only ways to move from code outside screens: services, overlays, the drawer and header buttons.
 * Before the app shows its first screen, all of them do nothing.
 */
import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  type NavigationAction,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { routeConfig } from './homeRoute';
import { type RouteName, ShopMarloRoutes, StandaloneScreensRoutes } from './routes';

export const navigationRef = createNavigationContainerRef<ParamListBase>();

function dispatch(action: NavigationAction) {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

/** Shows a screen. One that is already open comes back with the new parameters, and those above it close. */
export function navigate(name: RouteName, params?: object) {
  dispatch(CommonActions.navigate(name, params));
}

/** Puts a screen in the place of the one on top. */
export function replace(name: RouteName, params?: object) {
  dispatch(StackActions.replace(name, params));
}

export function goBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** In builds with the parts shop, home is a tab and may lie behind the other one. */
const homeParams = routeConfig === ShopMarloRoutes.TabNavigator ? { screen: StandaloneScreensRoutes.Home } : undefined;

export function goHome() {
  navigate(routeConfig, homeParams);
}

export function openDrawer() {
  dispatch(DrawerActions.openDrawer());
}
