/*
 * Describes a made-up phone whose system can be switched while the app runs and whose name follows
 * the brand.
 */
import { benchSwitch } from '../bench.web';
import { buildConfiguration } from '../buildConfiguration/index.web';
import { frameAddress } from '../frameAddress.web';
import release from './release.json';
import type { DeviceInfo } from './types';

const phoneSystem = benchSwitch('phoneSystem', 'Android 16');

export const deviceInfo: DeviceInfo = {
  // `||` also passes over an empty `version=` in the address.
  appVersion: () => frameAddress.get('version') || release.version,
  buildNumber: () => '1',
  displayName: () => `${(buildConfiguration.APP_NAME ?? '').replace(/^./, (first) => first.toUpperCase())} Tech`,
  deviceId: async () => 'be9c4000d0e1f2a3',
  // A getter, so that each read follows the switch: "Android 16" gives "Android" here and "16"
  // below.
  get systemName() {
    return phoneSystem.get().split(' ')[0] ?? '';
  },
  get systemVersion() {
    return phoneSystem.get().split(' ')[1] ?? '';
  },
  deviceModel: 'Bench phone',
  isEmulator: false,
};
