import { supportPhone } from '@/account/supportPhone';
import { t } from '@/core/texts/i18n';
import { StatusModal } from '@/ui/dialogs/StatusModal';

/** Says why some tools wait until the new account is approved. */
export const PendingAccountDialog = ({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) => (
  <StatusModal
    isVisible={isVisible}
    title={t('auth.home.modalTitle')}
    message={t('auth.home.modalTxt', { phone: supportPhone.long })}
    actions={{ primary: { label: t('auth.home.ok'), action: onClose } }}
  />
);
