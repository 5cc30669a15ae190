import type { DrawerNavigationProp } from '@react-navigation/drawer';
import type { ParamListBase } from '@react-navigation/native';
import { type ComponentProps, useState } from 'react';
import { routeConfig } from '@/core/navigation/homeRoute';
import { MainStack } from '@/core/navigation/mainStack';
import { ShopMarloRoutes, StandaloneScreensRoutes } from '@/core/navigation/routes';
import { getState } from '@/core/store/storeAccess';
import { ScreenFailure } from '../ScreenFailure';
import { initialRoute } from './initialRoute';
import { screenGroups } from './screenGroups';

/** In builds with the parts shop these two are tabs of one screen. */
const tabs: string[] = [StandaloneScreensRoutes.Home, ShopMarloRoutes.ShopMarlo];

/**
 * `navigate` goes back to a screen that is already open, with its new parameters, in place of putting a second one on
 * top. A tab is found by its own name from every screen. As rules of the stack these hold for every caller.
 */
const stackRules: ComponentProps<typeof MainStack.Navigator>['UNSTABLE_router'] = (original) => ({
  getStateForAction: (state, action, options) => {
    if (action.type !== 'NAVIGATE') return original.getStateForAction(state, action, options);
    const { name, params } = action.payload as { name: string; params?: object };
    const isTab = tabs.includes(name) && !state.routeNames.includes(name);
    const target = isTab ? { name: ShopMarloRoutes.TabNavigator, params: { screen: name, params } } : {};
    const payload = { ...action.payload, ...target, pop: true };
    return original.getStateForAction(state, { ...action, payload }, options);
  },
});

const screenLayout: ComponentProps<typeof MainStack.Navigator>['screenLayout'] = ({ children, route }) => (
  <ScreenFailure isHome={route.name === routeConfig}>{children}</ScreenFailure>
);

type Props = { navigation: DrawerNavigationProp<ParamListBase> };

/** Every screen of the app, in one stack. */
export function RootStack({ navigation }: Props) {
  const [firstRoute] = useState(() => initialRoute(getState().user));

  return (
    <MainStack.Navigator initialRouteName={firstRoute} UNSTABLE_router={stackRules} screenLayout={screenLayout}>
      {screenGroups.flatMap((screens) => screens({ navigation }))}
    </MainStack.Navigator>
  );
}
