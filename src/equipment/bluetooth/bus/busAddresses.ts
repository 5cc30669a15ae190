/** The devices on the equipment's bus. */
export const BUS_ADDRESSES = {
  mobileDevice: 199,
  indoorBluetoothModule: 100,
  bluetoothModule: 99,
  /** The outdoor unit's control board. Its variable-speed drive is read through it, too. */
  pcm: 86,
  indoorControl: 62,
  zulIndoorControl: 63,
  wallControl: 32,
} as const;

export type BusName = keyof typeof BUS_ADDRESSES;

/** The two kinds of Bluetooth module go by their names on the bus. */
export type ModuleType = 'bluetoothModule' | 'indoorBluetoothModule';
