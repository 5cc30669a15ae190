import { createDrawerNavigator, useDrawerStatus } from '@react-navigation/drawer';
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { type ReactElement, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { navigate, navigationRef } from '@/core/navigation/navigate';
import { AllRoutes } from '@/core/navigation/routes';
import { logScreenView } from '@/platform/analytics';
import { onBackKey } from '@/platform/backKey';
import { offerControl } from '@/platform/controls';
import { tagPageLogRocketUtil } from '@/platform/sessionRecorder';
import { hideSplash } from '@/platform/splash';
import { Boundary } from '@/ui/Boundary';
import { coverTaps, hidden } from '@/ui/dialogs/DialogLayer';
import { theme } from '@/ui/theme/theme';
import { AfterFirstScreen } from '../AfterFirstScreen';
import { DrawerContent } from '../drawer/DrawerContent';
import { DrawerFailure } from '../drawer/DrawerFailure';
import { RootStack } from './RootStack';

const Drawer = createDrawerNavigator();

// Listens before any screen does, so it is asked last.
onBackKey(() => {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
});
offerControl('open', navigate);
const stack = () => (navigationRef.isReady() ? navigationRef.getRootState()?.routes[0]?.state : undefined);
offerControl('routes', () => stack()?.routeNames);
// A tab counts as a screen where it has a route's name.
offerControl('route', () => {
  const top = stack()?.routes.at(-1)?.name;
  return top && (Object.values(AllRoutes).find((name) => name === shownRoute()) ?? top);
});

/** The drawer's move, and a moment more. */
const drawerTime = 550;

navigationRef.addListener('__unsafe_action__', ({ data: { action, noop } }) => {
  // An iPhone tells of its own back arrow and swipe once their move is over.
  const isAtRest = noop || action.type === 'SET_PARAMS' || (action.type === 'POP' && Platform.OS === 'ios');
  if (!isAtRest) coverTaps(action.type.endsWith('_DRAWER') ? drawerTime : undefined);
});

const navigationTheme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: theme.colors.white } };

const drawerContent = () => (
  <Boundary instead={(retry) => <DrawerFailure onRetry={retry} />}>
    <AfterFirstScreen content={DrawerContent} />
  </Boundary>
);

/** The open drawer covers the screens. A browser's keyboard would still find them. */
const Screens = ({ children }: { children: ReactElement }) => (
  <View collapsable={false} style={styles.screens} {...(useDrawerStatus() === 'open' && hidden)}>
    {children}
  </View>
);

const shownRoute = () => navigationRef.getCurrentRoute()?.name ?? 'UNKNOWN_ROUTE_NAME';

/** The drawer over the one stack of screens. It also tells both outside services which screen is shown. */
export function Navigation() {
  const lastRoute = useRef<string>(undefined);

  const start = () => {
    hideSplash();
    lastRoute.current = shownRoute();
  };

  const track = () => {
    const route = shownRoute();
    if (route === lastRoute.current) return;
    lastRoute.current = route;
    tagPageLogRocketUtil(route);
    logScreenView(route);
  };

  return (
    <NavigationContainer ref={navigationRef} theme={navigationTheme} onReady={start} onStateChange={track}>
      <Drawer.Navigator
        drawerContent={drawerContent}
        screenLayout={({ children }) => <Screens>{children}</Screens>}
        screenOptions={{
          headerShown: false,
          drawerType: 'front',
          drawerStyle: styles.drawer,
          drawerStatusBarAnimation: 'fade',
          drawerHideStatusBarOnOpen: true,
          swipeEdgeWidth: 0,
        }}
      >
        <Drawer.Screen name="Screens" component={RootStack} />
      </Drawer.Navigator>
    </NavigationContainer>
  );
}

const styles = StyleSheet.create({
  screens: { flex: 1 },
  drawer: {
    width: '100%',
    backgroundColor: theme.colors.grey[500],
    borderTopRightRadius: 0,
    borderBottomRightRadius: 0,
  },
});
