/*
 * Requests and answers take separate ways here. Listing or saving networks returns nothing to the
 * caller and drops its failure; what the device answers arrives through one listener and lands in
 * state. The operations keep their identity for the life of the component, so the returned object
 * changes only when a piece of that state does.
 */
import { useEffect, useMemo, useState } from 'react';
import { central } from '@/platform/ble';
import type { BlePeripheral } from './bleService';
import { ignore } from './waiting';
import {
  listNetworks,
  type ProvisioningMessage,
  readCharacteristicAsText,
  reconnect,
  saveNetwork,
  type WifiNetwork,
  watchResponses,
} from './wifiProvisioning';

/** The Wi-Fi provisioning calls, and what the device has answered to them. */
export function useWifiProvisioning() {
  const [isConnected, setIsConnected] = useState(false);
  const [isListening, setIsListening] = useState(false);
  const [networks, setNetworks] = useState<WifiNetwork[]>([]);
  const [saveNetworkResponse, setSaveNetworkResponse] = useState<ProvisioningMessage>();
  const [selectedDevice, setSelectedDevice] = useState<BlePeripheral>();
  const [selectedNetwork, setSelectedNetwork] = useState<WifiNetwork>();

  // Not before the first request: the provider stands from the app's start, which shall not wait for the radio.
  useEffect(() => {
    if (!isListening) return;
    return watchResponses({
      // A network may be reported more than once, after a second scan for example. The first
      // report for a `macAddress` stays, and handing back the same array spares a render.
      onNetwork: (found) =>
        setNetworks((known) => (known.some((it) => it.macAddress === found.macAddress) ? known : [...known, found])),
      onSaved: setSaveNetworkResponse,
    });
  }, [isListening]);

  // The empty dependency list holds because the operations use only state setters and imported
  // functions. One that read state directly would keep seeing its first value.
  const operations = useMemo(
    () => ({
      createBond: ({ id }: BlePeripheral) => central.bond(id),
      retrieveServices: ({ id }: BlePeripheral, services: string[]) => central.channels(id, services),
      readCharacteristicFromDevice: (id: string, uuid: string) => readCharacteristicAsText(id, uuid),
      freeRTOSConnect({ id }: BlePeripheral) {
        setIsConnected(true);
        return reconnect(id);
      },
      freeRTOSScanWifiNetworks(id: string) {
        setIsListening(true);
        listNetworks(id).catch(ignore);
      },
      freeRTOSSaveNetwork(id: string, message: ProvisioningMessage) {
        setIsListening(true);
        saveNetwork(id, message).catch(ignore);
      },
      // Listening goes on and the selected device stays, so an answer that comes after the reset
      // still fills the state again.
      resetNetworkData() {
        setNetworks([]);
        setSelectedNetwork(undefined);
        setSaveNetworkResponse(undefined);
      },
      setSelectedDevice,
      setSelectedNetwork,
    }),
    [],
  );

  return useMemo(
    () => ({ ...operations, isConnected, networks, saveNetworkResponse, selectedDevice, selectedNetwork }),
    [operations, isConnected, networks, saveNetworkResponse, selectedDevice, selectedNetwork],
  );
}
