/*
 * Registers the screens that take a thermostat from the Bluetooth connection through equipment,
 * wiring, settings and tests to its summary. The function receives the navigation object, prepares
 * header options for each title, and returns a list that ties a route name to a component and
 * those options. It holds no state and decides no path: the screens move on by themselves, by
 * navigating to the route names registered here. A new step therefore needs an entry in this list
 * as well as a screen that leads to it.
 */
import { type ScreenGroup, stackScreen } from '@/core/navigation/mainStack';
import { BluetoothRoutes, ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { screenOptions } from '@/core/navigation/screenOptions';
import { t } from '@/core/texts/i18n';
import { ConnectionInstructions } from '../link/ConnectionInstructions';
import { DeviceConfirmation } from '../link/DeviceConfirmation';
import { ThermostatSelection } from '../link/ThermostatSelection';
import { BluetoothSmartThermostatScreen } from './BluetoothSmartThermostatScreen';
import { BluetoothThermostatQRScreen } from './BluetoothThermostatQRScreen';
import { DealerSelection } from './dealer/DealerSelection';
import { ConnectedAccessories } from './equipment/ConnectedAccessories';
import { SystemSetup } from './equipment/SystemSetup';
import { AdvancedSettings } from './settings/AdvancedSettings';
import { CustomizeSettings } from './settings/CustomizeSettings';
import { TestingScreen } from './stages/TestingScreen';
import { ThermostatTestingSetup } from './stages/ThermostatTestingSetup';
import { TroubleShootListingPage } from './stages/TroubleShootListingPage';
import { TroubleShootThermostat } from './stages/TroubleShootThermostat';
import { ThermostatSummary } from './summary/ThermostatSummary';
import { WiringConfiguration } from './wiring/WiringConfiguration';

/** In the order in which a new thermostat passes them. */
export function ThermostatStackScreens({ navigation }: ScreenGroup) {
  // The title comes before the spread, so a title among the shared options would replace it.
  const titled = (title: string) => ({ title, ...screenOptions(navigation) });
  // Titles that serve two screens are prepared once, and both screens get the same options object.
  // The texts are looked up when the function runs, not when the module loads.
  const entry = titled(t('screens.nfcConnectMenu'));
  const connection = titled(t('screens.connectionInstructions'));
  const equipment = titled(t('screens.equipmentAccessories'));
  const settings = titled(t('screens.advancedSettings'));
  const testing = titled(t('screens.testing'));

  // The components are passed inside functions, so an imported component is looked up when its
  // function is called.
  return [
    stackScreen(BluetoothRoutes.Thermostat, () => BluetoothSmartThermostatScreen, entry),
    stackScreen(BluetoothRoutes.ThermostatQRScreen, () => BluetoothThermostatQRScreen, entry),
    stackScreen(Routes.ConnectionInstructions, () => ConnectionInstructions, connection),
    stackScreen(Routes.ThermostatSelection, () => ThermostatSelection, connection),
    stackScreen(Routes.DeviceConfirmation, () => DeviceConfirmation, titled(t('screens.deviceConfirmation'))),
    stackScreen(Routes.SystemSetup, () => SystemSetup, equipment),
    stackScreen(Routes.ConnectedAccessories, () => ConnectedAccessories, equipment),
    stackScreen(Routes.WiringConfiguration, () => WiringConfiguration, titled(t('screens.wiringConfiguration'))),
    stackScreen(Routes.AdvancedSettings, () => AdvancedSettings, settings),
    stackScreen(Routes.CustomizeSettings, () => CustomizeSettings, settings),
    stackScreen(Routes.ThermostatTestingSetup, () => ThermostatTestingSetup, titled(t('screens.thermostatTesting'))),
    stackScreen(Routes.TestingScreen, () => TestingScreen, testing),
    stackScreen(Routes.TroubleShootThermostat, () => TroubleShootThermostat, testing),
    stackScreen(Routes.TroubleShootListingPage, () => TroubleShootListingPage, titled('TroubleShoot')),
    stackScreen(Routes.DealerSelection, () => DealerSelection, titled(t('screens.dealerSelection'))),
    stackScreen(Routes.ThermostatSummary, () => ThermostatSummary, {
      ...titled(t('thermostat.thermostatSummary.summary')),
      // Must stay after the spread, because both settings replace what the shared options may say
      // about the left side of the header. Together they leave the summary without a header arrow,
      // whether a custom or a built-in one.
      headerLeft: () => null,
      headerBackVisible: false,
    }),
  ];
}
