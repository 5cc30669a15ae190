import type { DrawerNavigationProp } from '@react-navigation/drawer';
import type { ParamListBase } from '@react-navigation/native';
import { type ComponentProps, useState } from 'react';
import { AccountStackScreens } from '../../account/screens';
import { CatalogStackScreens } from '../../catalog/screens';
import { OrbisStackScreens } from '../../connected/screens';
import { BluetoothStackScreens } from '../../equipment/bluetooth/screens';
import { NfcStackScreens } from '../../equipment/nfc/screens';
import { ShopMarloStackScreens } from '../../shop/screens';
import { ThermostatStackScreens } from '../../thermostat/setup/screens';
import { LiteratureDocsTipsStackScreens } from '../../toolbox/screens';
import { ScreenFailure } from '../ScreenFailure';
import { getState } from '../store/storeAccess';
import { routeConfig } from './homeRoute';
import { initialRoute } from './initialRoute';
import { MainStack } from './mainStack';
import { StandaloneScreens } from './standaloneScreens';

/**
 * `navigate` goes back to a screen that is already open, with its new parameters, in place of putting a second one on
 * top. As a rule of the stack it holds for every caller.
 */
const returnToOpenScreens: ComponentProps<typeof MainStack.Navigator>['UNSTABLE_router'] = (original) => ({
  getStateForAction: (state, action, options) =>
    original.getStateForAction(
      state,
      action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action,
      options,
    ),
});

const screenLayout: ComponentProps<typeof MainStack.Navigator>['screenLayout'] = ({ children, route }) => (
  <ScreenFailure isHome={route.name === routeConfig}>{children}</ScreenFailure>
);

type Props = { navigation: DrawerNavigationProp<ParamListBase> };

/** Every screen of the app, in one stack. */
export function RootStack({ navigation }: Props) {
  const [firstRoute] = useState(() => initialRoute(getState().user));

  return (
    <MainStack.Navigator
      initialRouteName={firstRoute}
      UNSTABLE_router={returnToOpenScreens}
      screenLayout={screenLayout}
    >
      {StandaloneScreens({ navigation })}
      {NfcStackScreens({ navigation })}
      {BluetoothStackScreens({ navigation })}
      {OrbisStackScreens({ navigation })}
      {CatalogStackScreens({ navigation })}
      {AccountStackScreens({ navigation })}
      {ThermostatStackScreens({ navigation })}
      {LiteratureDocsTipsStackScreens({ navigation })}
      {ShopMarloStackScreens({ navigation })}
    </MainStack.Navigator>
  );
}
