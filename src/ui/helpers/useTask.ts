import { useRef, useState } from 'react';

/**
 * Runs one task of a screen at a time. A second tap is easily made, even before the button looks disabled: it does
 * nothing. Otherwise `run` gives what the task gives. After `abandon` it gives nothing at once, and another task may
 * begin, while the first goes on unheard.
 */
export function useTask() {
  const abandonRunning = useRef<() => void>(undefined);
  const [isRunning, setIsRunning] = useState(false);

  const run = async <Result>(task: () => Promise<Result>) => {
    if (abandonRunning.current) return undefined;
    const isAbandoned = new Promise<undefined>((resolve) => {
      abandonRunning.current = () => resolve(undefined);
    });
    setIsRunning(true);
    try {
      return await Promise.race([task(), isAbandoned]);
    } finally {
      abandonRunning.current = undefined;
      setIsRunning(false);
    }
  };

  return { isRunning, run, abandon: () => abandonRunning.current?.() };
}
