import type { FaultTable } from '@/core/data/faults';
import type { Bytes } from '../../bytes/codecs';
import type { BusName } from '../bus/busAddresses';
import { readCommand } from '../bus/frames';
import type { FaultDetail } from '../moduleRecords';
import { activeFault } from '../records/blockDecoders';
import { stretches } from '../records/record';
import { isEmptyTable } from '../transport/replyAssembly';
import { readBlock } from '../transport/TRModule2';
import { faultRows } from './faultRows';

let known: { rows: FaultDetail[]; serialNumber: string } | undefined;

/**
 * The faults that an outdoor unit has now; null when it has never told them. A read that fails or is refused leaves those
 * of the last one.
 */
export const ActiveFaultService = {
  groupFaults: (payload: Bytes) =>
    stretches(payload, activeFault.size)
      .filter((bytes) => bytes.length === activeFault.size)
      .map(activeFault.decode),

  async loadActiveFaults(faultTable: FaultTable, serialNumber: string, keepAliveDestination: BusName = 'pcm') {
    const payload = await readBlock(serialNumber, readCommand('pcm', 3, 22), keepAliveDestination);
    const records = ActiveFaultService.groupFaults(payload);
    // A unit without faults tells empty slots, or nothing.
    if (records.length > 0 || isEmptyTable(payload)) known = { rows: faultRows(records, faultTable), serialNumber };
    else if (known) throw new Error('The unit has refused its active faults');
  },

  getActiveFaults: () => known?.rows ?? null,
  getFaultsBadgeCount: () => known?.rows.length ?? 0,
  getSerialNumber: () => known?.serialNumber ?? null,

  /** Before another unit is paired. */
  forget() {
    known = undefined;
  },
};
