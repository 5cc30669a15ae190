import { useState } from 'react';
import { getState } from '@/core/store/storeAccess';
import { useTask } from '@/ui/helpers/useTask';
import { Ended } from '../transport/waits';

/** A screen's reads from the connected module, one at a time. `failure` is for `RefreshErrorDialog`. */
export function useModuleRead() {
  const { isRunning, run } = useTask();
  const [outcome, setOutcome] = useState<'read' | 'failed' | 'failureRead'>();

  return {
    isRunning,
    /** Of the last read, once it is over. */
    outcome,
    failure: { isVisible: outcome === 'failed', onClose: () => setOutcome('failureRead') },
    read: (work: (serial: string) => Promise<void>) =>
      run(async () => {
        setOutcome(undefined);
        try {
          await work(getState().bluetooth.serialNumber);
          setOutcome('read');
        } catch (error) {
          if (!(error instanceof Ended)) setOutcome('failed');
        }
      }),
  };
}
