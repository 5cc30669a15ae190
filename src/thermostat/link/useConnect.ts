import { useEffect, useRef } from 'react';
import { bleCommand } from '@/core/constants/enums';
import { useBleProvider } from './BleProvider';
import { connectToEltOverBle } from './connectThermostat';
import { sendWhenFree } from './sendWhenFree';
import { dismissSession } from './session';
import { ignore } from './waiting';

/**
 * Connects to a peripheral that the last scan has found, does what comes `next`, and tells whether all went well.
 * Nothing stays connected after a failure, or when the screen was left meanwhile.
 */
export function useConnect() {
  const { service, stopScanning } = useBleProvider();
  const isLeft = useRef(false);

  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
      void stopScanning();
    };
  }, [stopScanning]);

  return async (id: string, next?: () => Promise<void>) => {
    await stopScanning();
    // Whoever has come back from a set-up with the Back key is still connected.
    await sendWhenFree({ method: bleCommand.DISCONNECT }).catch(ignore);
    try {
      await connectToEltOverBle({ bleService: service, id });
      if (isLeft.current) throw new Error('The screen was left');
      await next?.();
      return true;
    } catch {
      void dismissSession();
      return false;
    }
  };
}
