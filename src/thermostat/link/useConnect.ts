import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { bleCommand } from '@/core/constants/enums';
import { getState } from '@/core/store/storeAccess';
import { useBleProvider } from './BleProvider';
import { connectToEltOverBle } from './connectThermostat';
import { sendWhenFree } from './sendWhenFree';
import { dismissSession, endSession } from './session';

async function letThermostatGo() {
  if (getState().thermostat.connectedPeripheral)
    await sendWhenFree({ method: bleCommand.DISCONNECT }).catch(endSession);
}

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

  // An iPhone's back arrow, held down, leads here from a set-up, and on to screens that never ask to disconnect.
  useFocusEffect(useCallback(() => void letThermostatGo(), []));

  return async (id: string, next?: () => Promise<void>) => {
    await stopScanning();
    await letThermostatGo();
    try {
      await connectToEltOverBle({ bleService: service, id });
      if (!isLeft.current) await next?.();
      if (isLeft.current) throw new Error('The screen was left');
      return true;
    } catch {
      void dismissSession();
      return false;
    }
  };
}
