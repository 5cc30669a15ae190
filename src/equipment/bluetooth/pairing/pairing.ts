import { dispatch } from '@/core/store/storeAccess';
import type { DiscoveredModule } from '@/platform/equipmentModule/types';
import { setEquipmentSerialNumber, setSerialNumber } from '../bluetoothSlice';
import { getDeluxePrimaryControlDeviceInfo, getPcmVersionInfo } from '../boardIdentity';
import { TRModule2 } from '../transport/TRModule2';
import { Ended, pause, unlessEnded } from '../transport/waits';
import { forgetLastUnit, initialLoad, type Link, type Unit } from './initialLoad';

/** A module needs this long between the session that finds out its type and the next. */
const restTime = 5000;

/** An outdoor module doesn't answer to the indoor name. */
async function determineVersion(serial: string) {
  try {
    return await TRModule2.startSessionWithDeviceCheck(serial, 'indoorBluetoothModule');
  } catch (error) {
    if (error instanceof Ended) throw error;
    return TRModule2.startSessionWithDeviceCheck(serial, 'bluetoothModule');
  }
}

async function connect(serial: string, signal: AbortSignal): Promise<Link> {
  forgetLastUnit();
  const type = await determineVersion(serial);
  await pause(restTime, signal);
  await TRModule2.startSession(serial, type);
  return { serial, type, signal };
}

/** Opens a session with an activated module and loads its unit. The caller closes the session, also after a failure. */
export async function pair({ serialNumber, deviceName, model }: DiscoveredModule, signal: AbortSignal) {
  await initialLoad(await connect(serialNumber, signal), { model, serial: deviceName });
}

/** A unit is registered under its model, so a board that refuses to tell it can't be activated. */
async function readUnit({ serial, type }: Link): Promise<Unit> {
  const readIdentity = type === 'indoorBluetoothModule' ? getDeluxePrimaryControlDeviceInfo : getPcmVersionInfo;
  const { modelNumber, unitSerialNumber = '' } = await readIdentity(serial);
  if (modelNumber === undefined) throw new Error('The unit has refused to tell its model');
  return { model: modelNumber, serial: unitSerialNumber };
}

/** Opens a session with a module that isn't activated yet, and asks its unit who it is. */
export async function readNewEquipment(serial: string, signal: AbortSignal) {
  dispatch(setSerialNumber(serial));
  const link = await connect(serial, signal);
  const unit = await unlessEnded(signal, () => readUnit(link));
  dispatch(setEquipmentSerialNumber(unit.serial));
  return unit;
}
