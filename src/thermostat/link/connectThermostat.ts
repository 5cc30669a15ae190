import { Mutex } from 'async-mutex';
import { bleCommand } from '@/core/constants/enums';
import type { RootState } from '@/core/store/rootState';
import { dispatch, getState } from '@/core/store/storeAccess';
import {
  clearCommandQueue,
  resetThermostatSetup,
  setRunningStage,
  setThermostatSerialNumber,
} from '../thermostatSlice';
import type { BlePeripheral, BleService } from './bleService';
import { LinkFailure } from './commandResult';
import { sendWhenFree } from './sendWhenFree';
import { endSession, loseSession, openSession, startSession } from './session';
import { pause } from './waiting';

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

/** The store forgets the serial number once the user is told of a lost link. */
let lastSerialNumber: unknown;

async function bootstrap() {
  dispatch(clearCommandQueue());
  const { id } = await sendWhenFree({ method: bleCommand.BOOTSTRAP });
  const { connectedPeripheral, thermostatSerialNumber, runningStage } = getState().thermostat;
  // The link may have dropped while the cloud was asked for the key.
  if (!connectedPeripheral) throw new LinkFailure('notConnected');
  openSession();
  const isSameAsLast = id === lastSerialNumber;
  lastSerialNumber = id;
  if (id === thermostatSerialNumber) return;
  dispatch(resetThermostatSetup());
  // A stage that the lost link left running has still to be ended.
  if (isSameAsLast) dispatch(setRunningStage(runningStage));
  if (id) dispatch(setThermostatSerialNumber(String(id)));
}

function keepAlive() {
  sendWhenFree({ method: bleCommand.KEEPALIVE }).catch(({ kind }: LinkFailure) => {
    if (kind !== 'notConnected') void loseSession();
  });
}
