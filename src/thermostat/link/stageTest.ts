import { type TestMode, testMode } from '@/core/constants/enums';
import { dispatch } from '@/core/store/storeAccess';
import { changeRunningStage } from '../thermostatSlice';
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
  dispatch(changeRunningStage({ serialNumber, isLeft: true, isNews: false }));
  const end = serialNumber === connectedSerialNumber() ? endTestMode() : Promise.reject();
  await end.catch(() => {
    // Somebody may have come back to it meanwhile.
    if (runningStage(serialNumber)?.isLeft) dispatch(changeRunningStage({ serialNumber, isNews: true }));
  });
}
