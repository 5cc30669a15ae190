import { dispatch, getState } from '@/core/store/storeAccess';
import { setOrbisModal, setRelearn } from './connectedSystemsSlice';
import { overLiveConnection, sendCommand } from './liveConnection';
import { Commands } from './protocol';
import { ask, questions } from './systemData';

/** Rejects unless the thermostat has begun to look for its equipment. */
async function startLearning(id: string) {
  if ((await sendCommand(id, Commands.StartLearningCommand)) !== 200) {
    throw new Error('The thermostat does not relearn its equipment');
  }
}

async function refreshAlerts(id: string) {
  if ((await sendCommand(id, Commands.RequestThermostatDataCommand)) !== 200) return;
  const { systemAlerts, indoorUnitAlerts, outdoorUnitAlerts } = questions;
  await Promise.all([ask(systemAlerts), ask(indoorUnitAlerts), ask(outdoorUnitAlerts)]);
}

/** Waits for the equipment and the thermostat's status. Alerts, conditions and zones come when they come. */
async function reload(id: string, isWanted: () => boolean) {
  await new Promise((done) => setTimeout(done, 3000));
  if (!isWanted()) return;
  await ask(questions.systems);
  const { wallControl, wallControlZoning, wallControlStatus } = questions;
  void Promise.allSettled([refreshAlerts(id), ask(wallControl), ask(wallControlZoning)]);
  await ask(wallControlStatus);
}

let attempts = 0;
let noticeEnd: ReturnType<typeof setTimeout>;

/**
 * Lets the selected thermostat find out anew which equipment it is connected to. Its dialogs tell how that goes, also to
 * those who don't wait. Whoever selects another thermostat meanwhile hears nothing more of it.
 */
async function handleRelearn() {
  const id = getState().orbis.wallControl.serialNo;
  const attempt = ++attempts;
  const isWanted = () => attempt === attempts && getState().orbis.wallControl.serialNo === id;
  const hasBegun = await overLiveConnection(id, async () => {
    await startLearning(id);
    // The thermostat is at it, even if its data can't be read just now.
    await reload(id, isWanted).catch(() => {});
  }).then(
    () => true,
    () => false,
  );
  if (attempt === attempts) dispatch(setOrbisModal({ relearnLoading: false }));
  if (!isWanted()) return;
  clearTimeout(noticeEnd);
  noticeEnd = setTimeout(() => dispatch(setRelearn({ success: false })), 5000);
  if (hasBegun) dispatch(setRelearn({ success: true }));
  else setTimeout(() => dispatch(setOrbisModal({ relearnFailure: true })), 100);
}

export const useRelearnSystem = () => ({ handleRelearn });
