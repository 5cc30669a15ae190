/*
 * Shows a waiting dialog whose message changes every two seconds for as long as it is visible.
 */
import { useEffect, useState } from 'react';
import { t } from '@/core/texts/i18n';
import { WaitingModal } from '@/ui/dialogs/WaitingModal';

/**
 * Looked up once, when the module loads, not at each render.
 */
const usualMessages = [t('configuration.establishingConnection'), t('configuration.activatingRelays')];

type Props = { isVisible: boolean; messages?: string[]; onClose?: () => void };

/** Stands while the live connection to a thermostat is opened. Its messages take turns. */
export function ConnectingModal({ isVisible, messages = usualMessages, onClose }: Props) {
  const [turn, setTurn] = useState(0);

  useEffect(() => {
    if (!isVisible) return;
    const timer = setInterval(() => setTurn((last) => last + 1), 2000);
    return () => {
      clearInterval(timer);
      // Hiding the dialog or unmounting it stops the timer and goes back to the first message for
      // the next opening.
      setTurn(0);
    };
  }, [isVisible]);

  // The counter runs on and the remainder wraps it: with two messages, turn 3 shows the second. An
  // empty list has no such entry and gives an empty text.
  return <WaitingModal isVisible={isVisible} message={messages[turn % messages.length] ?? ''} onClose={onClose} />;
}
