/**
 * Which thermostats run a stage test, by serial number. One does from the request on, until it has agreed to end the
 * test, whatever screen, link or set-up there is by then.
 */
import { type TestMode, testMode } from '@/core/constants/enums';
import { dispatch, getState } from '@/core/store/storeAccess';
import { setRunningStage, type ThermostatCommand } from '../thermostatSlice';
import { ignore } from './waiting';

const path = 'zones/0/HVAC_test_mode';

export const testModeCommand = (mode: TestMode) => ({ method: 'write', params: { [path]: mode } }) as const;

/** Empty before the handshake is done. */
export const connectedSerialNumber = () => getState().thermostat.connectedPeripheral?.serialNumber ?? '';

export const runningStage = (serialNumber = connectedSerialNumber()) =>
  getState().thermostat.runningStages[serialNumber];

/** Hears of each command before that waits for its turn. Gives what to call once the thermostat has agreed. */
export function noteCommand({ method, params }: ThermostatCommand) {
  const serialNumber = connectedSerialNumber();
  const mode = method === 'write' ? params[path] : undefined;
  if (!mode || !serialNumber) return ignore;
  if (mode !== testMode.S0) {
    dispatch(setRunningStage({ serialNumber, running: { stage: mode as TestMode, startedAt: Date.now() } }));
    return ignore;
  }
  const ending = runningStage();
  return () => {
    // The next stage may be waiting for its turn already.
    if (runningStage(serialNumber)?.startedAt === ending?.startedAt) dispatch(setRunningStage({ serialNumber }));
  };
}
