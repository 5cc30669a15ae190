import { Mutex } from 'async-mutex';
import { bleCommand } from '@/core/constants/enums';
import type { RootState } from '@/core/store/rootState';
import { dispatch, getState } from '@/core/store/storeAccess';
import {
  clearCommandQueue,
  resetThermostatSetup,
  setConnectedPeripheral,
  setThermostatSerialNumber,
} from '../thermostatSlice';
import type { BlePeripheral, BleService } from './bleService';
import { LinkFailure } from './commandResult';
import { hasGoneUnansweredSince } from './exchange';
import { runningStage } from './runningStages';
import { sendWhenFree } from './sendWhenFree';
import { endSession, loseSession, openSession, startSession } from './session';
import { endRunningStage, leaveStage } from './stageTest';
import { ignore, pause } from './waiting';

/** No thermostat is connected, and nothing is on its way to one. */
export const getThermostatIsDisconnectedSelector = ({ thermostat }: RootState) =>
  !thermostat.isDisconnecting && !thermostat.isBleBusy && !thermostat.connectedPeripheral;

/** One of the peripherals that the service has found. The `name` counts only without an `id`. */
type Choice = { bleService: BleService; id?: string; name?: string };

const secondsForEarlierThermostat = 15;

/** A screen that was left may still be connecting when the next one begins. */
const connecting = new Mutex();

/** Connects to a thermostat and opens the session. After a failure nothing stays connected. */
export async function connectToEltOverBle({ bleService, id, name }: Choice) {
  if (!id && !name) throw new Error('Id or name must be provided');
  const peripheral = [...bleService.peripherals.values()].find((found) => (id ? found.id === id : found.name === name));
  if (!peripheral) throw new Error('No peripheral found');

  await connecting.runExclusive(async () => {
    try {
      await earlierThermostatGone();
      await connect(bleService, peripheral);
      await bootstrap();
    } catch (error) {
      await endSession();
      throw error;
    }
  });
}

async function earlierThermostatGone() {
  for (let seconds = 0; !getThermostatIsDisconnectedSelector(getState()); seconds++) {
    if (seconds === secondsForEarlierThermostat) throw new Error('Another thermostat is still connected');
    await pause(1000);
  }
}

async function connect(bleService: BleService, peripheral: BlePeripheral) {
  await bleService.connect(peripheral);
  const { device } = bleService;
  if (device?.id !== peripheral.id) throw new Error('The thermostat could not be reached');
  if (!device.requests || !device.replies) {
    await bleService.disconnect(device.id);
    throw new Error('The peripheral lacks the thermostat service');
  }
  startSession(peripheral, keepAlive);
}

async function bootstrap() {
  dispatch(clearCommandQueue());
  const { id } = await sendWhenFree({ method: bleCommand.BOOTSTRAP });
  const peripheral = connected();
  const serialNumber = String(id ?? '');
  const { thermostatSerialNumber } = getState().thermostat;
  if (serialNumber !== thermostatSerialNumber) {
    dispatch(resetThermostatSetup());
    if (serialNumber) dispatch(setThermostatSerialNumber(serialNumber));
  }
  dispatch(setConnectedPeripheral({ ...peripheral, serialNumber }));
  // An earlier link may have left it running.
  await leaveStage();
  connected();
  openSession();
}

/** The link may have dropped meanwhile. */
function connected() {
  const { connectedPeripheral } = getState().thermostat;
  if (!connectedPeripheral) throw new LinkFailure('notConnected');
  return connectedPeripheral;
}

async function keepAlive() {
  const begin = Date.now();
  try {
    await sendWhenFree({ method: bleCommand.KEEPALIVE });
    // A stage that somebody has left behind: the thermostat may agree to its end by now.
    if (runningStage()?.isLeft) await endRunningStage().catch(ignore);
  } catch (error) {
    const { kind } = error as LinkFailure;
    // One that never had its turn says nothing about the link, unless something sent since stayed unanswered.
    if (kind === 'notConnected' || (kind === 'notSent' && !hasGoneUnansweredSince(begin))) return;
    await endRunningStage().catch(ignore);
    void loseSession();
  }
}
