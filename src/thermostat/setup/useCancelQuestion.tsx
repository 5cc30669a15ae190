/*
 * Holds a yes/no dialog for a screen: `ask` opens it, either answer closes it, and only yes goes
 * on to `onYes`.
 */
import { useState } from 'react';
import { CancelModal } from '@/ui/dialogs/CancelModal';

/** "Are you sure you want to cancel?" */
export function useCancelQuestion(onYes: () => void) {
  const [isAsked, setIsAsked] = useState(false);

  function confirm() {
    setIsAsked(false);
    onYes();
  }

  return {
    ask: () => setIsAsked(true),
    dialog: <CancelModal isVisible={isAsked} onClickYes={confirm} onClickNo={() => setIsAsked(false)} />,
  };
}
