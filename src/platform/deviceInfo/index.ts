/*
 * Collects what the system tells about the installed app and the phone. Unknown texts become
 * empty, so callers needn't handle null.
 */
import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';
import type { DeviceInfo } from './types';

export const deviceInfo: DeviceInfo = {
  appVersion: () => Application.nativeApplicationVersion ?? '',
  buildNumber: () => Application.nativeBuildVersion ?? '',
  displayName: () => Application.applicationName ?? '',
  // Android gives its id at once, iOS through a promise that may hold null; `async` makes both
  // alike.
  deviceId: async () =>
    Platform.OS === 'android' ? Application.getAndroidId() : ((await Application.getIosIdForVendorAsync()) ?? ''),
  // Android phones may give the name of their maker's build.
  systemName: Platform.OS === 'android' ? 'Android' : (Device.osName ?? ''),
  systemVersion: Device.osVersion ?? '',
  deviceModel: Device.modelName ?? '',
  isEmulator: !Device.isDevice,
};
