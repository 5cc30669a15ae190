import { useState } from 'react';
import { bleCommand } from '@/core/constants/enums';
import { getState } from '@/core/store/storeAccess';
import { sendWhenFree } from '@/thermostat/link/sendWhenFree';

type Step = 'ask' | 'disconnecting' | 'failed';

/** How long the note about a failed disconnect stays away before the question comes back. */
const pause = 500;

/**
 * Leaving a screen ends the work with a connected thermostat, so the user is asked first. `step` says which dialog
 * shows.
 */
export function useLeaveCheck(onStay: () => void) {
  const [step, setStep] = useState<Step>();
  const [leave, setLeave] = useState<() => void>();

  return {
    step,
    /** Calls `next` at once when no thermostat is connected, else after the disconnect. */
    check: (next: () => void) => {
      const { connectedPeripheral, isDisconnecting } = getState().thermostat;
      if (!connectedPeripheral || isDisconnecting) return next();
      setLeave(() => next);
      setStep('ask');
    },
    stay: () => {
      setStep(undefined);
      onStay();
    },
    disconnect: async () => {
      setStep('disconnecting');
      try {
        await sendWhenFree({ method: bleCommand.DISCONNECT });
      } catch {
        return setStep('failed');
      }
      setStep(undefined);
      leave?.();
    },
    tryAgain: () => {
      setStep(undefined);
      setTimeout(() => setStep('ask'), pause);
    },
  };
}
