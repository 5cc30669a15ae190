import { navigate } from '@/core/navigation/navigate';
import type { PlainRoute } from '@/core/navigation/routes';
import { dispatch, getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { setStatusModal } from './nfcSlice';

export const hideStatusModal = () => dispatch(setStatusModal({ isVisible: false }));

/** Asks in the dialog that the flows of a board share. "No" closes it; after a "Yes" that is the caller's business. */
export const askYesOrNo = (title: string, message: string, onYes: () => void) =>
  dispatch(
    setStatusModal({
      isVisible: true,
      type: 'installerSetting',
      title,
      message,
      actions: {
        primary: { label: t('modals.buttonLabel.yes'), action: onYes },
        secondary: { label: t('modals.buttonLabel.no'), action: hideStatusModal },
      },
    }),
  );

/** Names the flow that is open, and after a "Yes" leads back to its menu. */
export function askToLeaveFlow(menu: PlainRoute) {
  const flow = getState().nfc.selectedFlow ?? '';
  askYesOrNo(
    t('modals.message.diagnosticsPopupTitle', { flow }),
    t('modals.message.confirmFlowExit', { flow: flow.toLowerCase() }),
    () => {
      navigate(menu);
      hideStatusModal();
    },
  );
}
