/*
 * Keeps a list of the modules in range for the screen that uses it. One effect does either of two
 * things: without a setup it runs `setUp`, whose success changes `isSetUp` in the store and so
 * starts the effect again, this time to search. Leaving the screen, a sync or `searchAgain` ends
 * the search through the same cleanup.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch, getState } from '@/core/store/storeAccess';
import { paced } from '@/platform/equipmentModule';
import type { DiscoveredModule } from '@/platform/equipmentModule/types';
import {
  getUserBluetoothSetupStatusSelector,
  getUserBluetoothSyncInProgressSelector,
  setBluetoothSetupStatus,
} from '@/server/user/userSlice';
import { initBluetoothSetup } from '../moduleSetup';
import { TRModule2 } from '../transport/TRModule2';

const searchTime = 6000;

async function setUp() {
  const signedIn = () => getState().user.userDetails?.userId;
  const user = signedIn();
  await initBluetoothSetup();
  // Someone else may have signed in while the setup ran, and its success says nothing about them.
  if (signedIn() === user) dispatch(setBluetoothSetupStatus(true));
}

/**
 * Searches for modules while the screen is in view, once the phone has its credentials. `hasGivenUp` stays until the next
 * search, also when a module turns up late.
 */
export function useNearbyModules() {
  const isInView = useIsFocused();
  const isSetUp = useAppSelector(getUserBluetoothSetupStatusSelector);
  const isSyncing = useAppSelector(getUserBluetoothSyncInProgressSelector);
  const [modules, setModules] = useState<DiscoveredModule[]>([]);
  const [hasGivenUp, setHasGivenUp] = useState(false);
  const [searches, setSearches] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `searches` is there to begin anew
  useEffect(() => {
    if (!isInView || isSyncing) return;
    let isOver = false;
    let waitForAny: ReturnType<typeof setTimeout> | undefined;
    // A setup or search that fails after its effect has ended must not mark the next one as given
    // up.
    const giveUp = () => !isOver && setHasGivenUp(true);

    function show(nearby: DiscoveredModule[]) {
      setModules(nearby);
      // `??=` keeps a timer that is running, so repeated empty lists don't put off the end. If
      // modules appear and vanish again, a new wait begins in full.
      if (nearby.length === 0) waitForAny ??= setTimeout(giveUp, paced(searchTime));
      else {
        clearTimeout(waitForAny);
        waitForAny = undefined;
      }
    }

    if (isSetUp) {
      // Clears the modules of the search before and starts the wait, even if discovery never
      // reports anything.
      show([]);
      TRModule2.startDiscovery({ onDevicesChanged: show }).catch(giveUp);
    } else setUp().catch(giveUp);

    return () => {
      isOver = true;
      clearTimeout(waitForAny);
      TRModule2.stopDiscovery();
      setHasGivenUp(false);
    };
  }, [isInView, isSetUp, isSyncing, searches]);

  return { modules, hasGivenUp: hasGivenUp && isInView, searchAgain: () => setSearches((count) => count + 1) };
}
