import { useEffect } from 'react';
import { featureConstants, isFeatureIncluded } from '../../app/configuration/features';
import { dispatch, getState } from '../../app/store/storeAccess';
import { initAndRequestSync, initBluetoothSetup } from '../../equipment/bluetooth/moduleSetup';
import { isSignedIn } from '../../server/signIn/useAuth';
import { setBluetoothSetupStatus, setBluetoothSyncInProgress } from '../../server/user/userSlice';

async function prepareModule() {
  const { user } = getState();
  const userId = user.userDetails?.userId;
  if (!userId || !isSignedIn(user) || !isFeatureIncluded(featureConstants.BTE)) return;
  if (user.bluetoothSetupStatus) return void (await initAndRequestSync(userId));

  dispatch(setBluetoothSyncInProgress(true));
  try {
    await initBluetoothSetup(userId);
    if (getState().user.userDetails?.userId === userId) dispatch(setBluetoothSetupStatus(true));
  } finally {
    dispatch(setBluetoothSyncInProgress(false));
  }
}

/** Sets the equipment-Bluetooth module up after a sign-in; later starts only sync it. Once for each home screen. */
export function useBluetoothSetup() {
  useEffect(() => {
    prepareModule().catch(() => {}); // The next home screen tries again.
  }, []);
}
