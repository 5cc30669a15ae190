/*
 * Shows the refresh error with one OK button. The caller owns the visibility, so `onClose` has to
 * turn `isVisible` off.
 */
import { t } from '@/core/texts/i18n';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';

export const RefreshErrorDialog = ({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) => (
  <StatusModal
    isVisible={isVisible}
    modalType={ModalType.error}
    title={t('modals.title.refreshError')}
    message={t('modals.message.refreshError')}
    actions={{ primary: { label: t('modals.buttonLabel.ok'), action: onClose } }}
  />
);
