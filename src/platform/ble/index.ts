import BleManager, { BleState } from 'react-native-ble-manager';
import type { Radio, RadioState } from './types';

const stateNames: Record<BleState, RadioState> = {
  [BleState.On]: 'PoweredOn',
  [BleState.Off]: 'PoweredOff',
  [BleState.TurningOn]: 'PoweredOff',
  [BleState.TurningOff]: 'PoweredOff',
  [BleState.Resetting]: 'Resetting',
  [BleState.Unauthorized]: 'Unauthorized',
  [BleState.Unsupported]: 'Unsupported',
  [BleState.Unknown]: 'Unknown',
};

let started: Promise<void> | undefined;

/** Only once: on an iPhone each start makes a new central, and the old one's connections are lost. */
function start() {
  started ??= BleManager.start({ showAlert: false }).catch((error) => {
    started = undefined;
    throw error;
  });
  return started;
}

/** An iPhone knows its radio's state only a moment after the start. */
async function state() {
  // Android refuses to start without a radio, and tells the state all the same.
  await start().catch(() => {});
  for (let looks = 0; ; looks++) {
    const now = stateNames[await BleManager.checkState()];
    if (now !== 'Unknown' || looks === 10) return now;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
}

export const radio: Radio = {
  state,
  watchState(listener) {
    // The library also reports whenever somebody asks for the state.
    let last: RadioState | undefined;
    const subscription = BleManager.onDidUpdateState((event) => {
      const [before, now] = [last, stateNames[event.state]];
      if (now === 'Unknown') return;
      last = now;
      if (before && before !== now) listener(now);
    });
    state().catch(() => {});
    return () => subscription.remove();
  },
  enable: () => BleManager.enableBluetooth(),
};
