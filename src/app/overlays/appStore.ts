/*
 * Works out the address of the app's store page for the platform and opens it.
 */
import { config } from '@/core/configuration/config';
import { deviceInfo } from '@/platform/deviceInfo';
import { openAddress } from '@/platform/outsideLinks';
import { captureExceptionLogRocketUtil } from '@/platform/sessionRecorder';
import { isIos } from '@/ui/helpers/platformTests';

/** This app's page in the phone's store. */
export const getAppStoreLink = () =>
  isIos()
    ? `itms-apps://apps.apple.com/app/${config.STORE_APP_ID.IOS}`
    : `https://play.google.com/store/apps/details?id=${config.STORE_APP_ID.ANDROID}`;

export async function openAppStoreLink() {
  if (isIos() && deviceInfo.isEmulator) return; // an iOS emulator has no store
  // A failure goes to the session recorder instead of the caller, so callers may leave the promise
  // unattended.
  await openAddress(getAppStoreLink()).catch(captureExceptionLogRocketUtil);
}
