import { bleCommand } from '@/core/constants/enums';
import type { ThermostatCommand } from '../thermostatSlice';
import { type CommandResult, LinkFailure, type ReadResult } from './commandResult';
import { endSession } from './session';

/**
 * Sends a command as soon as no other one runs. Resolves once the thermostat has answered "ok", and rejects with a
 * `LinkFailure` otherwise. A disconnect is also done when there is no thermostat, or when it stays silent.
 */
export function sendWhenFree<Path extends string>(command: {
  method: typeof bleCommand.READ;
  params: readonly Path[];
}): Promise<ReadResult<Path>>;
export function sendWhenFree(command: ThermostatCommand): Promise<CommandResult>;
export async function sendWhenFree(command: ThermostatCommand): Promise<CommandResult> {
  if (command.method !== bleCommand.DISCONNECT) throw new LinkFailure('notConnected');
  await endSession();
  return { st: 'ok' };
}
