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
import { useSyncExternalStore } from 'react';
import { routeConfig } from './homeRoute';
import {
  AccountRoutes,
  type Destination,
  type PlainRoute,
  type RouteName,
  ShopMarloRoutes,
  StandaloneScreensRoutes,
} from './routes';

export const navigationRef = createNavigationContainerRef<ParamListBase>();

const watchRoute = (onChange: () => void) => navigationRef.addListener('state', onChange);
export const currentRoute = () =>
  navigationRef.isReady() ? (navigationRef.getCurrentRoute()?.name as RouteName) : undefined;

/** Differs from one opening of a screen to the next. */
export const currentVisit = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/** The screen that is shown, for what stands above all screens. */
export const useCurrentRoute = () => useSyncExternalStore(watchRoute, currentRoute);

function dispatch(action: NavigationAction) {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

/**
 * Shows a screen. One that is already open comes back with the new parameters, and those above it close. So does the
 * drawer.
 */
export function navigate(...[name, params]: Destination) {
  dispatch(CommonActions.navigate(name, params));
}

/** Puts a screen in the place of the one on top. */
export function replace(...[name, params]: Destination) {
  dispatch(StackActions.replace(name, params));
}

export function goBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** In builds with the parts shop, home is a tab and may lie behind the other one. */
const homeParams = routeConfig === ShopMarloRoutes.TabNavigator ? { screen: StandaloneScreensRoutes.Home } : undefined;

export function goHome() {
  dispatch(CommonActions.navigate(routeConfig, homeParams));
}

type OpenScreen = { name: string; key?: string; params?: object };

/** Puts other screens in the place of all that are open. */
function rebuildStack(change: (open: OpenScreen[]) => OpenScreen[]) {
  const stack = navigationRef.isReady() ? navigationRef.getRootState()?.routes[0]?.state : undefined;
  if (stack?.stale !== false) return;
  const routes = change(stack.routes);
  dispatch({ ...CommonActions.reset({ ...stack, routes, index: routes.length - 1 }), target: stack.key });
}

/**
 * The drawer's way to a screen: back to home and on to the screen, in one step. So the way back from it leads home, and
 * there is never a second home. Without a name it only goes home. The drawer stays as it is.
 */
export function leaveFor(...[name = routeConfig, params]: Destination | []) {
  rebuildStack((open) => {
    const found = open.findLastIndex((route) => route.name === routeConfig);
    const below = open.slice(0, found); // without a home: all but the screen on top
    const home = open[found] ?? { name: routeConfig };
    return [...below, ...(name === routeConfig ? [{ ...home, params: homeParams }] : [home, { name, params }])];
  });
}

/**
 * Leaves nothing open but one screen: what came before is over, and Back leaves the app. Onboarding, sign-up and sign-in
 * end so. When the screen is open already, it stays as it is.
 */
export function finishAt(name: PlainRoute = routeConfig) {
  const params = name === routeConfig ? homeParams : undefined;
  rebuildStack((open) => [{ ...open.find((route) => route.name === name), name, params }]);
}

/** After a session's end: Sign In above a new home, and none of the screens that the last user had open. */
export function startOverAtSignIn() {
  const signIn = { name: AccountRoutes.SignIn, params: { isFromDealerSelection: false } };
  rebuildStack((open) => [
    { name: routeConfig, params: homeParams },
    { ...open.find(({ name }) => name === signIn.name), ...signIn },
  ]);
}

/** The screens of the sign-up before the one that makes the account. */
export const signUpSteps: (string | undefined)[] = [
  AccountRoutes.CreateAccountSplash,
  AccountRoutes.CreateAccount,
  AccountRoutes.TermsAndConditions,
  AccountRoutes.CreateAccountEmailVerification,
  AccountRoutes.CreateAccountCompanyInfo,
];

/** Closes all steps, and returns to where they began. */
export function cancelSignUp() {
  rebuildStack((open) => {
    const first = open.findIndex(({ name }) => signUpSteps.includes(name));
    return first > 0 ? open.slice(0, first) : [{ name: AccountRoutes.Welcome }];
  });
}

/** Opens a screen in the place of all that stand above `base`, so that the way back from it leads there. */
export function openAbove(base: PlainRoute, ...[name, params]: Destination) {
  rebuildStack((open) => {
    const found = open.findIndex((route) => route.name === base);
    const below = found < 0 ? [...open.slice(0, 1), { name: base }] : open.slice(0, found + 1);
    return [...below, { name, params }];
  });
}

export function openDrawer() {
  dispatch(DrawerActions.openDrawer());
}

export function closeDrawer() {
  dispatch(DrawerActions.closeDrawer());
}
