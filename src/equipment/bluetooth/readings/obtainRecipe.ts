import type { BusName } from '../bus/busAddresses';
import { readCommand } from '../bus/frames';
import { table3Block10 } from '../records/blockDecoders';
import { readBlock } from '../transport/TRModule2';

/** What kind of furnace stands behind an indoor module. */
export const obtainRecipe = async (serialNumber: string, keepAliveDestination: BusName = 'indoorControl') =>
  table3Block10(await readBlock(serialNumber, readCommand('indoorControl', 3, 10), keepAliveDestination));
