/*
 * Takes two things from the store: the flow's name, which fills both texts of the question, and
 * whether the indoor module is in use, which decides the menu that a confirmed exit leads to.
 */
import { navigate } from '../../app/navigation/navigate';
import { BluetoothRoutes, NFCRoutes } from '../../app/navigation/routes';
import { GoBackButton } from '../../app/navigation/screenOptions';
import { useAppSelector } from '../../app/store/hooks';
import { t } from '../../app/texts/i18n';
import { askYesOrNo } from './askYesOrNo';
import { getNfcSelectedFlowSelector } from './boardSelectors';
import { isOverIndoorModule } from './indoorModule';
import { hideStatusModal } from './tag/tagDialogs';

/** The header's arrow in a flow. It asks first, and then leads back to the flow's menu. */
export function LeaveFlowButton() {
  // The fallback keeps `toLowerCase` below from failing while no flow is chosen.
  const flow = useAppSelector(getNfcSelectedFlowSelector) ?? '';
  const menu = useAppSelector(isOverIndoorModule) ? BluetoothRoutes.ConnectMenu : NFCRoutes.NfcConnectMenu;

  const leave = () => {
    // Navigation comes first, and the question is hidden after it.
    navigate(menu);
    hideStatusModal();
  };

  return (
    <GoBackButton
      onPress={() =>
        askYesOrNo(
          t('modals.message.diagnosticsPopupTitle', { flow }),
          t('modals.message.confirmFlowExit', { flow: flow.toLowerCase() }),
          leave,
        )
      }
    />
  );
}
