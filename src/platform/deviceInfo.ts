/*
 * Reads version and build from the installed app and the rest from the device; what the system
 * doesn't tell becomes an empty text.
 */
import * as Application from 'expo-application';
import * as Device from 'expo-device';
import type { DeviceInfo } from './deviceInfo.types';

export const deviceInfo: DeviceInfo = {
  appVersion: () => Application.nativeApplicationVersion ?? '',
  buildNumber: () => Application.nativeBuildVersion ?? '',
  systemName: Device.osName ?? '',
  systemVersion: Device.osVersion ?? '',
  deviceModel: Device.modelName ?? '',
  isEmulator: !Device.isDevice,
};
