import { navigate } from '@/core/navigation/navigate';
import { BluetoothRoutes, NFCRoutes } from '@/core/navigation/routes';
import { GoBackButton } from '@/core/navigation/screenOptions';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { askYesOrNo } from './board/askYesOrNo';
import { getNfcSelectedFlowSelector } from './board/boardSelectors';
import { isOverIndoorModule } from './nfc/indoorModule';
import { hideStatusModal } from './nfc/tag/tagDialogs';

/** The header's arrow in a flow. It asks first, and then leads back to the flow's menu. */
export function LeaveFlowButton() {
  const flow = useAppSelector(getNfcSelectedFlowSelector) ?? '';
  const menu = useAppSelector(isOverIndoorModule) ? BluetoothRoutes.ConnectMenu : NFCRoutes.NfcConnectMenu;

  const leave = () => {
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
