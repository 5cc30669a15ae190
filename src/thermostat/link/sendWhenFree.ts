import { withTimeout } from 'async-mutex';
import { bleCommand, bleResponse } from '@/core/constants/enums';
import { inTime } from '@/core/inTime';
import { getState } from '@/core/store/storeAccess';
import type { ThermostatCommand } from '../thermostatSlice';
import { type CommandResult, LinkFailure, type ReadResult } from './commandResult';
import { areRepliesOwed } from './exchange';
import { sendCommand } from './sendCommand';
import { endSession, line, resumeSession, sessionEnd } from './session';
import { ignore, pause } from './waiting';

/** With the ten seconds of the command itself, nobody waits longer than thirty. */
const longestTurnWait = 20_000;
/** How long a thermostat that has agreed to disconnect gets to drop the link itself. */
const timeToDrop = 2000;

const isConnected = () => getState().thermostat.connectedPeripheral !== null;

/**
 * Sends a command as soon as no other one runs. Resolves once the thermostat has answered "ok", and rejects with a
 * `LinkFailure` otherwise. A disconnect resolves when the session is over: also when there is no thermostat, or when it
 * stays silent.
 */
export function sendWhenFree<Path extends string>(command: {
  method: typeof bleCommand.READ;
  params: readonly Path[];
}): Promise<ReadResult<Path>>;
export function sendWhenFree(command: ThermostatCommand): Promise<CommandResult>;
export async function sendWhenFree(command: ThermostatCommand): Promise<CommandResult> {
  if (command.method === bleCommand.DISCONNECT) return disconnect(command);
  try {
    const result = await inTurn(() => sendCommand(command));
    if (result) return result;
  } catch (error) {
    if (isConnected() && error instanceof LinkFailure) throw error;
  }
  throw new LinkFailure(isConnected() ? 'noAnswer' : 'notConnected');
}

async function disconnect(command: ThermostatCommand) {
  let refusal: unknown;
  // It keeps its turn to the end, so that nothing is sent to a thermostat that is leaving.
  await inTurn(async () => {
    try {
      if (await sendCommand(command)) await inTime(timeToDrop, sessionEnd()).catch(ignore);
    } catch (error) {
      refusal = isConnected() && error;
    }
    if (refusal) resumeSession();
    else await endSession();
  }).catch(endSession);
  if (refusal) throw refusal;
  return { st: bleResponse.OK };
}

/** Calls `send` in the very step in which the link is seen free. */
async function inTurn<Result>(send: () => Promise<Result> | undefined) {
  if (!isConnected()) throw new LinkFailure('notConnected');
  const giveUpAt = Date.now() + longestTurnWait;
  return withTimeout(line, longestTurnWait, new LinkFailure('noAnswer')).runExclusive(async () => {
    // Whoever calls `sendCommand` directly doesn't stand in this line.
    while (isConnected() && (getState().thermostat.isBleBusy || areRepliesOwed())) {
      if (Date.now() >= giveUpAt) throw new LinkFailure('noAnswer');
      await pause(50);
    }
    return send();
  });
}
