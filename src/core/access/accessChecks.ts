import { facePermission } from '@/platform/biometrics';
import { radio } from '@/platform/ble';
import { deviceInfo } from '@/platform/deviceInfo';
import { hasLocationPermission, isLocationOn } from '@/platform/location';
import { androidApiLevel, hasAndroidPermissions, requestAndroidPermissions } from '@/platform/permissions';
import type { AndroidPermission } from '@/platform/permissions/types';
import { t } from '../texts/i18n';

/** What keeps the phone from equipment over Bluetooth, in words for a dialog. `link` opens the settings for it. */
export type AccessCheck = { status: boolean; title?: string; message?: string; link?: string; info?: boolean };

/** Only looks, and never asks the user. */
export const isLocationPermissionEnabled = hasLocationPermission;

const isBluetoothSupported = async () => (await radio.state()) !== 'Unsupported';

const isBlueetoothPowerOn = async () => (await radio.state()) === 'PoweredOn';

/** May ask the user. */
async function isBluetoothPermissionEnabled() {
  if (androidApiLevel() <= 30) return (await radio.state()) !== 'Unauthorized';
  const both: AndroidPermission[] = ['BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT'];
  return (await hasAndroidPermissions(both)) || requestAndroidPermissions(both);
}

/** The first thing that the phone lacks. */
export async function bluetoothLocationAccessCheck(): Promise<AccessCheck> {
  const app = deviceInfo.displayName();
  const onIphone = (link: string) => (androidApiLevel() === 0 ? { link } : {});

  if (!(await isBluetoothSupported())) {
    const message = t('modals.message.bluetoothNotSupported');
    return { status: false, title: t('modals.title.incompatibleDevice'), message, info: false };
  }
  if (!(await isBluetoothPermissionEnabled())) {
    const message = `${t('modals.message.bluetoothNotEnabled')} ${app}. ${t('modals.message.permission')}`;
    return { status: false, title: t('modals.title.bluetoothPermission'), message };
  }
  if (!(await isBlueetoothPowerOn())) {
    const message = `${t('modals.message.turnOnBluetooth')} ${app} ${t('modals.message.bluetoothAccessories')}`;
    return { status: false, title: t('modals.title.bluetoothDisabled'), message, ...onIphone('App-Prefs:Bluetooth') };
  }
  if (!(await isLocationOn())) {
    const message = `${t('modals.message.turnOnLocation')} ${app} ${t('modals.message.connectAccessories')}`;
    const settings = onIphone('App-Prefs:Privacy&path=LOCATION');
    return { status: false, title: t('modals.title.locationDisabled'), message, ...settings };
  }
  if (!(await isLocationPermissionEnabled())) {
    const message = `${t('modals.message.locationNotEnabled')} ${app}. ${t('modals.message.updatePermission')}`;
    return { status: false, title: t('modals.title.locationPermission'), message };
  }
  return { status: true };
}

/** Whether the app may use Face ID, read without asking the user. Always granted where it needs no permission. */
export const checkFaceID = facePermission;
