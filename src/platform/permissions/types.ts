/** What Android wants for Bluetooth: the first two from API level 31 on, the position always. */
export type AndroidPermission = 'BLUETOOTH_SCAN' | 'BLUETOOTH_CONNECT' | 'ACCESS_FINE_LOCATION';

export type Permissions = {
  hasCamera(): Promise<boolean>;
  /** Asks the user, unless the phone knows the answer already. */
  requestCamera(): Promise<boolean>;
  /** 0 on an iPhone, which asks for Bluetooth by itself and reports a refusal as the radio's state. */
  androidApiLevel(): number;
  hasAndroidPermissions(names: AndroidPermission[]): Promise<boolean>;
  /** Asks for all in one prompt. True when all are granted. */
  requestAndroidPermissions(names: AndroidPermission[]): Promise<boolean>;
  /** Opens the app's page in the phone's settings. */
  openSettings(): Promise<void>;
};
