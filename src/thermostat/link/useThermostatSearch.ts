import { useEffect, useRef } from 'react';
import { useBleProvider } from './BleProvider';
import type { BlePeripheral } from './bleService';
import { hasCode } from './thermostatNames';

const searchTime = 10_000;

/** Looks for the thermostat of a QR code, scan after scan. Gives nothing when the time is up or the screen was left. */
export function useThermostatSearch() {
  const { startScanning, stopScanning } = useBleProvider();
  const endSearch = useRef<() => void>(undefined);

  useEffect(() => () => endSearch.current?.(), []);

  return async (code: string) => {
    let found: BlePeripheral | undefined;
    let isOver = false;
    const end = () => {
      if (!isOver) void stopScanning();
      isOver = true;
    };
    const look = (peripherals: BlePeripheral[]) => {
      found ??= peripherals.find((peripheral) => hasCode(peripheral, code));
      if (found) end();
    };

    endSearch.current = end;
    const limit = setTimeout(end, searchTime);
    while (!isOver) if (!(await startScanning(look))) end();
    clearTimeout(limit);
    return found;
  };
}
