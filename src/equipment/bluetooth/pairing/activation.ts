/*
 * Takes a new module from its first session to a loaded unit. `handleActivation` runs its steps
 * strictly one after another, each bound to the caller's signal, and reports through `onStep` how
 * far it has come. A failure ends the run, except where the goal is reached anyway: a unit that is
 * registered already, or a module that is installed already.
 */
import { geolocation } from '@/core/access/geolocation';
import { getState } from '@/core/store/storeAccess';
import { RequestError } from '@/server/rest/sendRequest';
import { BluetoothAuthService } from '../BluetoothAuthService';
import { fullReadDeluxeSystemInfoData } from '../indoorBoard/readDeluxeBoard';
import { initAndRequestSync } from '../moduleSetup';
import { findModule } from '../transport/discovery';
import { isInstalledAnyway } from '../transport/nativeErrors';
import { TRModule2 } from '../transport/TRModule2';
import { pause, unlessEnded } from '../transport/waits';
import { initialLoad, type Unit } from './initialLoad';

export const activationSteps = [
  'createCredentials',
  'syncingData',
  'assigningDevice',
  'finalizingInstall',
  'paringEquipment',
  'loadingData',
] as const;

export type ActivationStep = (typeof activationSteps)[number];

/** Each step of the native installation, with the first of its states. */
const installSteps = [
  [2, 'assigningDevice'],
  [5, 'finalizingInstall'],
  [8, 'paringEquipment'],
] as const;

/**
 * In milliseconds, counted from the end of the installation.
 */
const searchTime = 60_000;

async function register({ model, serial }: Unit, { latitude, longitude }: Awaited<ReturnType<typeof geolocation>>) {
  try {
    await BluetoothAuthService.createDevice(serial, model, latitude, longitude);
  } catch (error) {
    // Status 409 means a conflict: the unit is there already, perhaps from an attempt that failed
    // at a later step. Any other failure stops the activation before the module gets its new name.
    const isKnownAlready = error instanceof RequestError && error.status === 409;
    if (!isKnownAlready) throw error;
  }
}

async function install(deviceName: string, serial: string, onStep: (step: ActivationStep) => void) {
  const onProgressStateChanged = ({ state }: { state: number }) => {
    // Picks the last entry whose first state has been reached, so the entries must stay in
    // ascending order. State 6 gives 'finalizingInstall'; state 1 gives nothing and isn't
    // reported.
    const [, step] = installSteps.findLast(([first]) => state >= first) ?? [];
    if (step) onStep(step);
  };
  try {
    await TRModule2.install({ deviceName, onProgressStateChanged }, serial);
  } catch (error) {
    if (!isInstalledAnyway(error)) throw error;
  }
}

async function findByName(name: string, signal: AbortSignal) {
  // The search needs a signal of its own, because it has to stop also when the activation goes on.
  // The `finally` below ends both the search and the timer, whichever of them came first.
  const searching = new AbortController();
  const tooLate = pause(searchTime, searching.signal).then(() => {
    throw new Error('The activated module was not found');
  });
  const found = findModule(({ deviceName }) => deviceName === name, searching.signal);
  await unlessEnded(signal, () => Promise.race([found, tooLate])).finally(() => searching.abort());
}

/**
 * Gives a new module the unit's serial number as its name, finds it again by that, and loads the unit. Its type is known
 * from the pairing. The caller closes the session, also after a failure.
 */
export async function handleActivation(
  unit: Unit,
  serial: string,
  signal: AbortSignal,
  onStep: (step: ActivationStep) => void,
) {
  const step = <T>(work: () => Promise<T>) => unlessEnded(signal, work);

  // Comes before the first reported step, so a refused position ends the activation with nothing
  // registered.
  const position = await step(geolocation);
  onStep('createCredentials');
  await step(() => register(unit, position));
  onStep('syncingData');
  // The result is not looked at: credentials that couldn't be synchronised don't stop the
  // activation.
  await step(initAndRequestSync);
  await step(() => TRModule2.stopSession(serial));
  // From here on the module bears `unit.serial` as its name, while `serial` still identifies it in
  // the calls that open its session.
  await step(() => install(unit.serial, serial, onStep));
  await step(() => findByName(unit.serial, signal));
  await step(() => TRModule2.startSession(serial));
  onStep('loadingData');
  const isIndoor = getState().bluetooth.moduleType === 'indoorBluetoothModule';
  if (isIndoor) await step(() => fullReadDeluxeSystemInfoData(serial));
  await initialLoad({ serial, type: isIndoor ? 'indoorBluetoothModule' : 'bluetoothModule', signal }, unit);
}
