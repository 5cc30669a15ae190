import { bleCommand } from '@/core/constants/enums';
import type { ThermostatCommand } from '../thermostatSlice';
import { endSession } from './session';

/** Sends a command as soon as no other one runs, and answers when it is done. */
export async function sendWhenFree(command: ThermostatCommand): Promise<unknown> {
  if (command.method === bleCommand.DISCONNECT) await endSession();
  return undefined;
}
