import { type TestMode, testMode } from '@/core/constants/enums';
import { dispatch } from '@/core/store/storeAccess';
import { setStageNotice } from '../thermostatSlice';
import { connectedSerialNumber, runningStage, testModeCommand } from './runningStages';
import { sendWhenFree } from './sendWhenFree';

export const startStage = (stage: TestMode) => sendWhenFree(testModeCommand(stage));

export const endTestMode = () => sendWhenFree(testModeCommand(testMode.S0));

export async function endRunningStage() {
  if (runningStage()) await endTestMode();
}

/** Ends a thermostat's stage for whoever doesn't wait for the answer. When that fails he is told, once. */
export async function leaveStage(serialNumber = connectedSerialNumber()) {
  if (!runningStage(serialNumber)) return;
  dispatch(setStageNotice({ serialNumber }));
  const end = serialNumber === connectedSerialNumber() ? endTestMode() : Promise.reject();
  await end.catch(() => {
    // The end of the link may have told it already.
    if (!runningStage(serialNumber)?.notice) dispatch(setStageNotice({ serialNumber, notice: 'due' }));
  });
}
