/** Builds with the parts shop: home is one of two tabs. */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { goHome, leaveFor, navigate, navigationRef } from '@/core/navigation/navigate';
import { makeStore } from '../store/makeStore';
import { RootStack } from './RootStack';

// Jest lifts both mocks above the imports, so the modules under test load with the tab navigator
// as the home route and as the first screen.
jest.mock('@/core/navigation/homeRoute', () => ({ routeConfig: 'Tab Navigator' }));
jest.mock('./initialRoute', () => ({ initialRoute: () => 'Tab Navigator' }));

const Tab = createBottomTabNavigator();
const MockScreen = () => null;
const MockTabs = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }}>
    <Tab.Screen name="Home" component={MockScreen} />
    <Tab.Screen name="ShopMarlo" component={MockScreen} />
  </Tab.Navigator>
);
// The factory can run before this module's constants are set, but only the inner function reads
// MockTabs and MockScreen, and that runs at render time. Jest lets a factory use outer variables
// only when their names begin with "mock", in upper or lower case, which is also why MainStack is
// required inside.
jest.mock('./screenGroups', () => ({
  screenGroups: [
    () => {
      const { MainStack } = jest.requireActual('@/core/navigation/mainStack');
      return [
        <MainStack.Screen key="tabs" name="Tab Navigator" component={MockTabs} />,
        <MainStack.Screen key="jobs" name="My jobs" component={MockScreen} />,
      ];
    },
  ],
}));

const Drawer = createDrawerNavigator();

jest.useFakeTimers(); // the tabs draw themselves once more a little later

test.each([
  ['the drawer', () => leaveFor()],
  ['a dialog above all screens', goHome],
  ['a screen that asks for "Home"', () => navigate('Home')],
])('%s leads to the home tab, also from behind the shop', async (_, lead) => {
  makeStore();
  await render(
    <NavigationContainer ref={navigationRef}>
      <Drawer.Navigator>
        <Drawer.Screen name="Screens" component={RootStack} />
      </Drawer.Navigator>
    </NavigationContainer>,
  );
  // Gives the names in the main stack, which hangs under the drawer's single route, and then the
  // name of the innermost focused screen.
  const open = () => [
    navigationRef.getRootState()?.routes[0]?.state?.routes.map(({ name }) => name),
    navigationRef.getCurrentRoute()?.name,
  ];
  await act(() => navigate('My jobs'));
  await act(() => navigate('ShopMarlo'));
  expect(open()).toEqual([['Tab Navigator'], 'ShopMarlo']);
  // The jobs screen covers the tabs again while the shop is still the chosen tab, so each way home
  // has two things to undo: it must remove that screen and also switch the tab.
  await act(() => navigate('My jobs'));
  await act(lead);
  expect(open()).toEqual([['Tab Navigator'], 'Home']);
});
