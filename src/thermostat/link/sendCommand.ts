import { constants } from '@/core/constants';
import { bleCommand, bleResponse } from '@/core/constants/enums';
import { dispatch, getState } from '@/core/store/storeAccess';
import {
  dequeueCommand,
  endThermostatSession,
  enqueueCommand,
  setIsBleBusy,
  setIsDisconnecting,
  setTestingCompletedForCool,
  setTestingCompletedForElectricHeat,
  setTestingCompletedForHeat,
  setThermostatSerialNumber,
  type ThermostatCommand,
} from '../thermostatSlice';
import { type CommandResult, LinkFailure } from './commandResult';
import { commandService } from './commandService';
import { isLinkError, linkError } from './linkCodes';
import { leaveSession } from './session';

/** Null for an unknown method; nothing for a disconnect that was never answered. */
type Outcome = CommandResult | null | undefined;

/**
 * Runs one command, and then those that were queued meanwhile. It returns nothing at all when no thermostat is
 * connected, or when the link is busy: the command is then queued, and nobody hears how it went. Whoever needs to know
 * uses `sendWhenFree`.
 */
export function sendCommand(command: ThermostatCommand): Promise<Outcome> | undefined {
  const { connectedPeripheral, isBleBusy } = getState().thermostat;
  if (!connectedPeripheral) return undefined;
  if (isBleBusy) return void dispatch(enqueueCommand(command));
  dispatch(setIsBleBusy(true));
  return run(command).finally(() => dispatch(setIsBleBusy(false)));
}

async function run(command: ThermostatCommand): Promise<Outcome> {
  const isDisconnect = command.method === bleCommand.DISCONNECT;
  try {
    if (isDisconnect) leaveSession();
    const result = await operation(command);

    const [next] = getState().thermostat.commandQueue;
    if (next) {
      dispatch(dequeueCommand());
      await run(next);
    }

    if (result && result.st !== bleResponse.OK) {
      throw new LinkFailure(result.st === bleResponse.FAIL && !isLinkError(result.code) ? 'refused' : 'noAnswer');
    }
    if (isDisconnect) dispatch(setIsDisconnecting(false));
    return result;
  } catch (error) {
    if (!isDisconnect || (error as CommandResult).code !== linkError.COMMAND_TIMEOUT_ERROR) throw error;
    forgetThermostat();
    return undefined;
  }
}

function operation(command: ThermostatCommand) {
  switch (command.method) {
    case bleCommand.READ:
      return commandService.read(command.params);
    case bleCommand.WRITE:
      return commandService.write(command.params);
    case bleCommand.KEEPALIVE:
      return commandService.keepAlive();
    case bleCommand.BOOTSTRAP:
      // The thermostats of all brands belong to this one tenant.
      return commandService.bootstrap(constants.BRANDS.VELMORA);
    case bleCommand.IDENTIFY:
      return commandService.identify();
    case bleCommand.DISCONNECT:
      return commandService.disconnect();
    default:
      return null;
  }
}

function forgetThermostat() {
  dispatch(setThermostatSerialNumber(''));
  dispatch(endThermostatSession());
  dispatch(setTestingCompletedForHeat(false));
  dispatch(setTestingCompletedForCool(false));
  dispatch(setTestingCompletedForElectricHeat(false));
}
