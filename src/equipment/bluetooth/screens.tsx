/*
 * Builds the list of Bluetooth screens for a navigation stack. Two sets of header options run
 * through it: the standard ones, and those for a session, which take the way back out of the
 * header and put an exit button on the right. Single screens then add their title or a button that
 * leads back to the menu.
 */
import { type ScreenGroup, stackScreen } from '@/core/navigation/mainStack';
import { BluetoothRoutes } from '@/core/navigation/routes';
import { screenOptions } from '@/core/navigation/screenOptions';
import { t } from '@/core/texts/i18n';
import { BluetoothActivateEquipment } from './BluetoothActivateEquipment';
import { BluetoothConnectMenu } from './BluetoothConnectMenu';
import { BluetoothFaultsScreen } from './BluetoothFaultsScreen';
import { BluetoothPairToEquipment } from './BluetoothPairToEquipment';
import { BluetoothSystemInfo } from './BluetoothSystemInfo';
import { BluetoothTroubleshoot } from './BluetoothTroubleshoot';
import { BluetoothFirmwareInstall } from './firmware/BluetoothFirmwareInstall';
import { Firmware } from './firmware/Firmware';
import {
  BluetoothExitButton,
  BluetoothHeaderBackButton,
  ConnectedUnitTitle,
  CustomScreenTitleWrapper,
} from './headerControls';

const exit = () => <BluetoothExitButton />;
const backToMenu = () => <BluetoothHeaderBackButton />;
const unitTitle = () => <ConnectedUnitTitle />;

/**
 * Titles are looked up on each call and not once on import, so they are taken anew whenever the
 * list is built.
 */
export function BluetoothStackScreens(group: ScreenGroup) {
  const standard = screenOptions(group.navigation);
  // Phones draw an arrow of their own unless told otherwise.
  const inSession = { ...standard, headerLeft: () => null, headerBackVisible: false, headerRight: exit };
  // Later keys win in these spreads, so `headerLeft: backToMenu` has to follow `...inSession`, or
  // the empty left side would replace the button.
  return [
    stackScreen(BluetoothRoutes.PairToEquipment, () => BluetoothPairToEquipment, {
      ...standard,
      title: t('screens.nfcConnectMenu'),
    }),
    stackScreen(BluetoothRoutes.ConnectMenu, () => BluetoothConnectMenu, { ...inSession, headerTitle: unitTitle }),
    stackScreen(BluetoothRoutes.Firmware, () => Firmware, {
      ...inSession,
      headerLeft: backToMenu,
      headerTitle: unitTitle,
    }),
    stackScreen(
      BluetoothRoutes.FirmwareInstall,
      () => BluetoothFirmwareInstall,
      ({ route: { params } }) => ({
        ...inSession,
        // The title is made from the route's params, so whoever navigates here must pass both
        // numbers. This screen keeps the empty left side: its header offers only the exit.
        headerTitle: () => CustomScreenTitleWrapper(params.modelNumber, params.serialNumber, true),
      }),
    ),
    stackScreen(BluetoothRoutes.SystemInfo, () => BluetoothSystemInfo, { ...standard, title: t('screens.system') }),
    stackScreen(BluetoothRoutes.ActivateEquipment, () => BluetoothActivateEquipment, {
      ...standard,
      title: t('screens.activateEquipment'),
    }),
    stackScreen(BluetoothRoutes.Troubleshoot, () => BluetoothTroubleshoot, {
      ...standard,
      title: t('screens.troubleshootUI'),
    }),
    stackScreen(
      BluetoothRoutes.FaultsScreen,
      () => BluetoothFaultsScreen,
      ({ route: { params } }) => ({
        ...inSession,
        headerLeft: backToMenu,
        // This needs the same two params as the install screen, but passes false as the last
        // argument.
        headerTitle: () => CustomScreenTitleWrapper(params.modelNumber, params.serialNumber, false),
      }),
    ),
  ];
}
