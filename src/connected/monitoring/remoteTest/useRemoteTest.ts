import { useEffect, useState, useSyncExternalStore } from 'react';
import { closeDrawer, navigate } from '@/core/navigation/navigate';
import { OrbisRoutes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { t } from '@/core/texts/i18n';
import { watchNetwork } from '@/platform/network';
import { showAlert } from '@/ui/dialogs/alert';
import { RemoteTest } from './remoteTest';
import type { Device } from './testStates';
import { updateInactivityTime, useInactivityLimit } from './useInactivityLimit';

/** A remote test that lasts as long as the calling screen, and what that screen's buttons do. */
export function useRemoteTest(serialNo: string) {
  const navigation = useAppNavigation();
  const [test] = useState(() => new RemoteTest(serialNo));
  const state = useSyncExternalStore(test.open, () => test.state);

  // A socket can take minutes to notice that the network has gone.
  useEffect(() => watchNetwork((isOnline) => isOnline || test.loseReadings()), [test]);

  useInactivityLimit(Boolean(state.device), async () => {
    const text = (await test.end()) ? 'timeOut' : 'error';
    closeDrawer();
    if (navigation.isFocused()) navigate(OrbisRoutes.CustomerDetails);
    showAlert(t(`orbis.testEquipment.${text}.title`), t(`orbis.testEquipment.${text}.description`));
  });

  const leave = (isExit: boolean) => (test.state.device ? void test.deselect({ isExit }) : navigation.goBack());

  return {
    state,
    back: () => leave(false),
    exit: () => leave(true),
    dismissFailure: test.dismissFailure,
    select(device: Device) {
      updateInactivityTime();
      test.select(device);
    },
    pressStage(stage: number) {
      if (!state.isEndedByDevice) updateInactivityTime();
      void test.pressStage(stage);
    },
  };
}
