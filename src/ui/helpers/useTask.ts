import { useRef, useState } from 'react';

/**
 * Runs one task of a screen at a time. A second tap is easily made, even before the button looks disabled: it does
 * nothing. Otherwise `run` gives what the task gives.
 */
export function useTask() {
  const isBusy = useRef(false);
  const [isRunning, setIsRunning] = useState(false);

  const run = async <Result>(task: () => Promise<Result>) => {
    if (isBusy.current) return undefined;
    isBusy.current = true;
    setIsRunning(true);
    try {
      return await task();
    } finally {
      isBusy.current = false;
      setIsRunning(false);
    }
  };

  return { isRunning, run };
}
