import { navigate } from '@/core/navigation/navigate';
import { NFCRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';

/** It goes with its screen, which "OK" leaves for the hub. */
export const ActivationErrorDialog = ({ isVisible }: { isVisible: boolean }) => (
  <StatusModal
    isVisible={isVisible}
    modalType={ModalType.error}
    title={t('bluetooth.newEquipment.activationErrorTitle')}
    message={t('bluetooth.newEquipment.activationErrorMessage')}
    actions={{
      primary: { label: t('modals.buttonLabel.ok'), action: () => navigate(NFCRoutes.ConnectToEquipmentHome) },
    }}
  />
);
