/*
 * Asks an indoor control for its table 3, block 10 and decodes the answer. An empty payload counts
 * as a refusal and throws, so it never reaches the decoder.
 */
import type { BusName } from '../bus/busAddresses';
import { readCommand } from '../bus/frames';
import { table3Block10 } from '../records/blockDecoders';
import { readBlock } from '../transport/TRModule2';

/** What kind of furnace stands behind an indoor module. */
export async function obtainRecipe(serialNumber: string, keepAliveDestination: BusName = 'indoorControl') {
  const payload = await readBlock(serialNumber, readCommand('indoorControl', 3, 10), keepAliveDestination);
  if (payload.length === 0) throw new Error('The furnace has refused to tell its kind');
  return table3Block10(payload);
}
