/** The stage under test is noted in the store, so that it can be ended from outside its screen. */
import { testMode } from '@/core/constants/enums';
import { dispatch, getState } from '@/core/store/storeAccess';
import { sendWhenFree } from '../../link/sendWhenFree';
import type { Stage } from '../../model/subSystems';
import { setRunningStage } from '../../thermostatSlice';
import { paths } from '../commands';

const writeTestMode = (mode: string) => sendWhenFree({ method: 'write', params: { [paths.testMode]: mode } });

/** The stage counts as running also when this fails: the equipment may have started. */
export async function startStage(stage: Stage) {
  dispatch(setRunningStage(stage));
  await writeTestMode(stage);
}

/** A stage counts as running until the thermostat has agreed to this. */
export async function endTestMode() {
  await writeTestMode(testMode.S0);
  dispatch(setRunningStage(null));
}

export async function endRunningStage() {
  if (getState().thermostat.runningStage) await endTestMode();
}
