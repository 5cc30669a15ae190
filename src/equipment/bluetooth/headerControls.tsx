/*
 * Supplies the titles, buttons and back-key handling of the Bluetooth screens' headers. Exit
 * button and hardware back key lead to the same question, and only a "yes" runs `disconnect`,
 * which leaves the screens and ends the session. The back button instead asks about leaving the
 * current flow, whose name `useFlowName` puts into the store at each focus.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { navigate } from '@/core/navigation/navigate';
import { BluetoothRoutes, NFCRoutes } from '@/core/navigation/routes';
import { GoBackButton, headerEdge } from '@/core/navigation/screenOptions';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { IconButton } from '@/ui/buttons/IconButton';
import { CustomScreenTitle } from '@/ui/layout/CustomScreenTitle';
import { theme } from '@/ui/theme/theme';
import { useHardwareBack } from '@/ui/useHardwareBack';
import { setNfcSelectedFlow } from '../board/nfcSlice';
import { askToLeaveFlow, askYesOrNo, hideStatusModal } from '../board/statusModal';
import { getBluetoothEquipmentSerialNumberSelector, getBluetoothModelNumberSelector } from './bluetoothSelectors';
import { setSerialNumber } from './bluetoothSlice';
import { TRModule2 } from './transport/TRModule2';

/**
 * Called as a plain function with positional arguments, not rendered as a component; it therefore
 * must not use hooks that depend on its own instance.
 */
export const CustomScreenTitleWrapper = (title: string, subtitle: string, icon: boolean) => (
  <CustomScreenTitle title={title} subtitle={subtitle} icon={icon} />
);

export function ConnectedUnitTitle() {
  const model = useAppSelector(getBluetoothModelNumberSelector);
  const serial = useAppSelector(getBluetoothEquipmentSerialNumberSelector);
  return CustomScreenTitleWrapper(model, serial, true);
}

/**
 * `ConnectedUnitTitle` shows the serial number from the store, so this is emptied only after the
 * navigation has been requested. Closing the session isn't awaited, so a slow module doesn't hold
 * up the rest.
 */
function disconnect() {
  navigate(NFCRoutes.ConnectToEquipmentHome);
  void TRModule2.closeSession();
  hideStatusModal();
  dispatch(setSerialNumber(''));
}

const askToDisconnect = () => askYesOrNo('', t('modals.message.bluetoothExit'), disconnect);

export const BluetoothExitButton = () => (
  <IconButton
    icon="close"
    color={theme.colors.white}
    size={28}
    label={t('screens.a11y.closeLabel')}
    hint={t('bluetooth.closeHint')}
    style={headerEdge}
    onPress={askToDisconnect}
  />
);

/** For screens whose only way out is the exit button. */
export const useBackKeyToDisconnect = () =>
  useHardwareBack(() => {
    askToDisconnect();
    // True marks the key press as handled; otherwise the default would go back while the question
    // is still open.
    return true;
  });

export const BluetoothHeaderBackButton = () => (
  <GoBackButton onPress={() => askToLeaveFlow(BluetoothRoutes.ConnectMenu)} />
);

/** What the back button calls the screen or tab while it is in view. */
export const useFlowName = (name: string) =>
  useFocusEffect(useCallback(() => void dispatch(setNfcSelectedFlow(name)), [name]));
