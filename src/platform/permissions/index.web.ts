/*
 * Answers the permission questions from the bench's switches and the simulated device. There is no
 * prompt: each `request` function is its `has` function, so asking changes nothing.
 */
import { bench, benchSwitch, noteLeaving } from '../bench.web';
import { deviceInfo } from '../deviceInfo/index.web';
import type { Permissions } from './types';

export const camera = benchSwitch<'allowed' | 'refused' | 'missing'>('camera', 'allowed');

/**
 * 'missing' still counts as allowed here; the scanner's view reports that case through `onFail`.
 */
export const hasCamera: Permissions['hasCamera'] = async () => camera.get() !== 'refused';

export const requestCamera: Permissions['requestCamera'] = hasCamera;

export const androidApiLevel: Permissions['androidApiLevel'] = () => {
  if (deviceInfo.systemName !== 'Android') return 0;
  // 29 lies below level 31, from which the two Bluetooth permissions are wanted, and 36 above it.
  return deviceInfo.systemVersion === '10' ? 29 : 36;
};

export const hasAndroidPermissions: Permissions['hasAndroidPermissions'] = async (names) =>
  names.every((name) => bench.get(name === 'ACCESS_FINE_LOCATION' ? 'position' : 'bluetooth') !== 'refused');

export const requestAndroidPermissions: Permissions['requestAndroidPermissions'] = hasAndroidPermissions;

export const openSettings: Permissions['openSettings'] = async () => noteLeaving('Opened', 'App settings');
