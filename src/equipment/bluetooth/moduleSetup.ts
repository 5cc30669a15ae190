/** The native module opens sessions only with a key from the credential service and with synchronised credentials. */
import { dispatch, getState } from '@/core/store/storeAccess';
import { captureExceptionLogRocketUtil } from '@/platform/sessionRecorder';
import { currentAppToken } from '@/server/tokens/appToken';
import { BluetoothAuthService } from './BluetoothAuthService';
import { setIsSyncing } from './bluetoothSlice';
import { downloadFirmware } from './firmware/firmwareFolder';
import { ManifestService } from './firmware/ManifestService';
import { isSyncRefused } from './transport/nativeErrors';
import { TRModule2 } from './transport/TRModule2';

const signedInUser = () => getState().user.userDetails?.userId;

async function fetchKey(userId: string | undefined) {
  const key = userId && (await BluetoothAuthService.getKey(userId, await currentAppToken()));
  if (!key) throw new Error('There is no key for the Bluetooth module');
  return key;
}

/** Prepares the module for the user after a sign-in: its firmware files, its permission and the first sync. */
export async function initBluetoothSetup(userId = signedInUser()) {
  await ManifestService.restore();
  // A file that can't be had must not stand in the way of pairing.
  await downloadFirmware(ManifestService.getLatestManifestUpdates()).catch(captureExceptionLogRocketUtil);
  if (!(await TRModule2.isAuthorized())) await TRModule2.authorize(await fetchKey(userId));
  await initAndRequestSync(userId);
}

async function syncOrAuthorizeAnew(userId: string | undefined) {
  try {
    await TRModule2.requestSync();
  } catch (error) {
    if (isSyncRefused(error)) throw error;
    const key = await fetchKey(userId);
    await TRModule2.logout();
    await TRModule2.authorize(key);
  }
}

let runningSyncs = 0;

function countSyncs(change: 1 | -1) {
  runningSyncs += change;
  dispatch(setIsSyncing(runningSyncs > 0));
}

/** Brings position and credentials of the module up to date, and tells whether the credentials are. */
export async function initAndRequestSync(userId = signedInUser()) {
  await TRModule2.requestGeolocationSync();
  countSyncs(1);
  try {
    await syncOrAuthorizeAnew(userId);
    return true;
  } catch {
    return false;
  } finally {
    countSyncs(-1);
  }
}
