/*
 * Goes beside the address of sender and receiver in each frame.
 */
import type { BusName } from './busAddresses';

export const BUS_SUB_ADDRESSES: Record<BusName, number> = {
  mobileDevice: 3,
  indoorBluetoothModule: 3,
  bluetoothModule: 3,
  pcm: 2,
  indoorControl: 2,
  zulIndoorControl: 2,
  wallControl: 1,
};
