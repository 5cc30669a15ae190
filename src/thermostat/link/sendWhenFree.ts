import { withTimeout } from 'async-mutex';
import { bleCommand, bleResponse, testMode } from '@/core/constants/enums';
import { inTime } from '@/core/inTime';
import { getState } from '@/core/store/storeAccess';
import type { ThermostatCommand } from '../thermostatSlice';
import { type CommandResult, LinkFailure, type ReadResult } from './commandResult';
import { areRepliesOwed } from './exchange';
import { noteCommand, runningStage, testModeCommand } from './runningStages';
import { sendCommand } from './sendCommand';
import { endSession, line, noteRefusal, resumeSession, sessionEnd } from './session';
import { ignore, pause } from './waiting';

/** With the ten seconds of the command itself, nobody waits longer than thirty. */
const longestTurnWait = 20_000;
/** How long a thermostat that has agreed to disconnect gets to drop the link itself. */
const timeToDrop = 2000;

const isConnected = () => getState().thermostat.connectedPeripheral !== null;

/**
 * Sends a command as soon as no other one runs. Resolves once the thermostat has answered "ok", and rejects with a
 * `LinkFailure` otherwise. A disconnect first ends a running stage. It resolves when the session is over: also when
 * there is no thermostat, when it stays silent, or when it has refused once before.
 */
export function sendWhenFree<Path extends string>(command: {
  method: typeof bleCommand.READ;
  params: readonly Path[];
}): Promise<ReadResult<Path>>;
export function sendWhenFree(command: ThermostatCommand): Promise<CommandResult>;
export async function sendWhenFree(command: ThermostatCommand): Promise<CommandResult> {
  if (command.method === bleCommand.DISCONNECT) return disconnect(command);
  const noteAgreement = noteCommand(command);
  try {
    const result = await inTurn(() => sendCommand(command), command.method === bleCommand.IDENTIFY);
    if (result) {
      noteAgreement();
      return result;
    }
  } catch (error) {
    if (isConnected() && error instanceof LinkFailure) throw error;
  }
  throw new LinkFailure(isConnected() ? 'noAnswer' : 'notConnected');
}

async function disconnect(command: ThermostatCommand) {
  const refusal = (runningStage() && (await endStage())) || (await letGo(command));
  if (refusal && noteRefusal()) throw refusal;
  if (refusal) await endSession();
  return { st: bleResponse.OK };
}

/** Gives the thermostat's refusal, if any. One that doesn't answer isn't asked for more. */
async function endStage() {
  try {
    await sendWhenFree(testModeCommand(testMode.S0));
  } catch (error) {
    if ((error as LinkFailure).kind === 'refused') return error;
    await endSession();
  }
}

/** Gives the thermostat's refusal, if any. */
async function letGo(command: ThermostatCommand) {
  let refusal: unknown;
  // It keeps its turn to the end, so that nothing is sent to a thermostat that is leaving.
  await inTurn(async () => {
    try {
      if (await sendCommand(command)) await inTime(timeToDrop, sessionEnd()).catch(ignore);
    } catch (error) {
      if (isConnected()) refusal = error;
    }
    if (refusal) resumeSession();
    else await endSession();
  }).catch(endSession);
  return refusal;
}

/** Calls `send` in the very step in which the link is seen free. */
async function inTurn<Result>(send: () => Promise<Result> | undefined, toleratesLateReplies = false) {
  if (!isConnected()) throw new LinkFailure('notConnected');
  const giveUpAt = Date.now() + longestTurnWait;
  return withTimeout(line, longestTurnWait, new LinkFailure('notSent')).runExclusive(async () => {
    // Whoever calls `sendCommand` directly doesn't stand in this line.
    while (isConnected() && (getState().thermostat.isBleBusy || (areRepliesOwed() && !toleratesLateReplies))) {
      if (Date.now() >= giveUpAt) throw new LinkFailure('notSent');
      await pause(50);
    }
    return send();
  });
}
