import { useEffect, useState } from 'react';
import { t } from '@/core/texts/i18n';
import { WaitingModal } from '@/ui/dialogs/WaitingModal';

/** Stands while the live connection to a thermostat is opened. Its two texts take turns. */
export function ConnectingModal({ isVisible }: { isVisible: boolean }) {
  const [isSecond, setIsSecond] = useState(false);

  useEffect(() => {
    if (!isVisible) return;
    const timer = setInterval(() => setIsSecond((was) => !was), 2000);
    return () => {
      clearInterval(timer);
      setIsSecond(false);
    };
  }, [isVisible]);

  const message = t(isSecond ? 'configuration.activatingRelays' : 'configuration.establishingConnection');
  return <WaitingModal isVisible={isVisible} message={message} />;
}
