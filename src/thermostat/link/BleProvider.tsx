import { createContext, type ReactNode, use, useEffect, useMemo, useState } from 'react';
import { type BlePeripheral, bleService } from './bleService';
import { enableBluetooth } from './enableBluetooth';
import { useWifiProvisioning } from './useWifiProvisioning';
import { ignore } from './waiting';

function useBle() {
  const [isScanning, setIsScanning] = useState(false);
  const [peripherals, setPeripherals] = useState<BlePeripheral[]>([]);
  const provisioning = useWifiProvisioning();

  useEffect(() => {
    bleService.onScanning = setIsScanning;
    return () => bleService.removeListeners();
  }, []);

  const operations = useMemo(
    () => ({
      service: bleService,
      /**
       * A screen that brings `onList` gets the discoveries in place of `peripherals`, and no other screen is redrawn
       * for them. Resolves at the end of the scan: false when it couldn't start.
       */
      startScanning: (onList: (all: BlePeripheral[]) => void = setPeripherals) => bleService.scan(onList),
      stopScanning: () => bleService.stopScan().catch(ignore),
      resetScanData: () => setPeripherals([]),
      /** Disconnects a peripheral that was found connected, and connects any other. */
      connectToDevice: (peripheral: BlePeripheral) =>
        peripheral.connected ? bleService.disconnect(peripheral.id) : bleService.connect(peripheral),
      enableBluetooth,
    }),
    [],
  );

  return useMemo(
    () => ({ ...provisioning, ...operations, isScanning, peripherals }),
    [provisioning, operations, isScanning, peripherals],
  );
}

const BleProviderContext = createContext<ReturnType<typeof useBle> | undefined>(undefined);

/** Gives screens the thermostat's Bluetooth link. It leaves the radio alone until a screen asks for it. */
export const BleProvider = ({ children }: { children: ReactNode }) => (
  <BleProviderContext value={useBle()}>{children}</BleProviderContext>
);

export function useBleProvider() {
  const ble = use(BleProviderContext);
  if (!ble) throw new Error('using useETBLEProvider out ETBleProvider');
  // A permission that is still missing is asked for again by the next scan.
  useEffect(() => void bleService.start().catch(ignore), []);
  return ble;
}
