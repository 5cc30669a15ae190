import { useEffect, useState, useSyncExternalStore } from 'react';
import { closeDrawer, navigate } from '@/core/navigation/navigate';
import { OrbisRoutes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { t } from '@/core/texts/i18n';
import { watchNetwork } from '@/platform/network';
import { runningTest, watchRunningTests } from '@/server/connectedSystems/runningTests';
import { showAlert } from '@/ui/dialogs/alert';
import { coverTaps } from '@/ui/dialogs/DialogLayer';
import { leaveTest } from './leaveTest';
import { RemoteTest } from './remoteTest';
import type { Device } from './testStates';
import { updateInactivityTime, useInactivityLimit } from './useInactivityLimit';

/** The remote test that the calling screen shows, and what its buttons do. Leaving the screen stops the equipment. */
export function useRemoteTest(serialNo: string) {
  const navigation = useAppNavigation();
  const [test] = useState(() => new RemoteTest(serialNo));
  const state = useSyncExternalStore(test.open, () => test.state);
  const running = useSyncExternalStore(watchRunningTests, () => runningTest(test.serialNo));

  // Another screen can open above this one, which would hide what runs.
  useEffect(() => navigation.addListener('blur', () => void test.leave()), [navigation, test]);

  // A socket can take minutes to notice that the network has gone.
  useEffect(() => watchNetwork((isOnline) => isOnline || test.loseReadings()), [test]);

  useInactivityLimit(Boolean(state.device), async () => {
    const isOff = leaveTest(test.serialNo); // what another device runs, too
    void test.leave();
    closeDrawer();
    navigate(OrbisRoutes.CustomerDetails);
    if (!(await isOff)) return;
    showAlert(t('orbis.testEquipment.timeOut.title'), t('orbis.testEquipment.timeOut.description'));
  });

  // The list of devices and the buttons of one take each other's place.
  const leave = (isExit: boolean) =>
    test.state.device ? void test.deselect({ isExit }).finally(coverTaps) : navigation.goBack();

  return {
    state,
    running,
    back: () => leave(false),
    exit: () => leave(true),
    giveUp: () => void test.leave(),
    dismissFailure: test.dismissFailure,
    select(device: Device) {
      coverTaps();
      test.select(device);
    },
    pressStage(stage: number) {
      if (!state.isEndedByDevice) updateInactivityTime();
      void test.pressStage(stage);
    },
  };
}
