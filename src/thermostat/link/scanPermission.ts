import { androidApiLevel, hasAndroidPermissions, requestAndroidPermissions } from '@/platform/permissions';
import { ignore } from './waiting';

async function ask() {
  const level = androidApiLevel();
  if (level >= 31) {
    // After a refusal the scan is tried all the same, and fails by itself.
    await requestAndroidPermissions(['BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT', 'ACCESS_FINE_LOCATION']);
  } else if (level >= 23 && !(await hasAndroidPermissions(['ACCESS_FINE_LOCATION']))) {
    requestAndroidPermissions(['ACCESS_FINE_LOCATION']).catch(ignore);
    throw new Error('Scanning needs the location permission');
  }
}

let asking: Promise<void> | undefined;

/** Resolves when Bluetooth work may go on. Those who call together share one prompt: Android denies a second one. */
export function handleAndroidPermissions() {
  asking ??= ask().finally(() => {
    asking = undefined;
  });
  return asking;
}
