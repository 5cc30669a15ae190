import { useEffect, useState } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { selectIsConnectedToNetwork } from '@/core/store/networkSlice';
import { t } from '@/core/texts/i18n';
import { StatusModal } from '@/ui/dialogs/StatusModal';

/** Says once that the network is gone. After OK it stays away until the network has come back and is lost again. */
export function OfflineModal() {
  const isConnected = useAppSelector(selectIsConnectedToNetwork);
  const [isRead, setIsRead] = useState(false);

  useEffect(() => {
    if (isConnected) setIsRead(false);
  }, [isConnected]);

  return (
    <StatusModal
      isVisible={!isConnected && !isRead}
      title={t('offlineModal.title')}
      message={t('offlineModal.message')}
      actions={{ primary: { label: t('offlineModal.buttonLabel'), action: () => setIsRead(true) } }}
    />
  );
}
