/*
 * Describes one made-up phone with fixed values; the address can change just the app's version.
 */
import type { DeviceInfo } from './deviceInfo.types';
import { frameAddress } from './frameAddress.web';

export const deviceInfo: DeviceInfo = {
  appVersion: () => frameAddress.get('version') ?? '5.4.1',
  buildNumber: () => '1',
  systemName: 'Android',
  systemVersion: '16',
  deviceModel: 'Bench phone',
  isEmulator: false,
};
