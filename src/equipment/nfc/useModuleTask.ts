import { useRef, useState } from 'react';

/**
 * Runs a screen's work over the indoor module, one at a time: nothing covers the screen meanwhile, so a second tap is
 * easily made. After a failure everything stays as it was.
 */
export function useModuleTask() {
  const isBusy = useRef(false);
  const [isRunning, setIsRunning] = useState(false);

  const run = async (task: () => Promise<void>) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsRunning(true);
    await task().catch(() => undefined);
    isBusy.current = false;
    setIsRunning(false);
  };

  return { isRunning, run };
}
