import { useEffect } from 'react';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch, getState } from '@/core/store/storeAccess';
import { initAndRequestSync, initBluetoothSetup } from '@/equipment/bluetooth/moduleSetup';
import { isSignedIn } from '@/server/signIn/useAuth';
import { getUserDetailsSelector, setBluetoothSetupStatus, setBluetoothSyncInProgress } from '@/server/user/userSlice';

/** Whose set-up was begun last. */
let begunFor: string | undefined;

async function prepareModule(userId: string) {
  const { user } = getState();
  if (!isSignedIn(user) || !isFeatureIncluded(featureConstants.BTE)) return;
  if (user.bluetoothSetupStatus) return void (await initAndRequestSync(userId));
  // A first sign-in passes two home screens: the one beneath Sign In, and the one after the choice of a store.
  if (user.bluetoothSyncInProgress && begunFor === userId) return;

  begunFor = userId;
  dispatch(setBluetoothSyncInProgress(true));
  try {
    await initBluetoothSetup(userId);
    if (getState().user.userDetails?.userId === userId) dispatch(setBluetoothSetupStatus(true));
  } finally {
    // Whoever has signed in meanwhile has a set-up of their own running.
    if (begunFor === userId) dispatch(setBluetoothSyncInProgress(false));
  }
}

/**
 * Sets the equipment-Bluetooth module up after a sign-in, while there still is a network; later starts only sync it. Home
 * stays open while users come and go, so this runs after each sign-in.
 */
export function useBluetoothSetup() {
  const user = useAppSelector(getUserDetailsSelector);
  useEffect(() => {
    if (user) prepareModule(user.userId).catch(() => {}); // The next home screen tries again.
  }, [user]);
}
