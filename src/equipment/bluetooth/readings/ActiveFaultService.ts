import type { FaultTable } from '@/core/data/faults';
import type { Bytes } from '../../bytes/codecs';
import type { BusName } from '../bus/busAddresses';
import { readCommand } from '../bus/frames';
import type { FaultDetail } from '../moduleRecords';
import { activeFault } from '../records/blockDecoders';
import { stretches } from '../records/record';
import { readBlock } from '../transport/TRModule2';
import { faultRows } from './faultRows';

let known: { rows: FaultDetail[]; serialNumber: string } | undefined;

/** The faults that an outdoor unit has now. A failed read leaves those of the last one. */
export const ActiveFaultService = {
  groupFaults: (payload: Bytes) =>
    stretches(payload, activeFault.size)
      .filter((bytes) => bytes.length === activeFault.size)
      .map(activeFault),

  async loadActiveFaults(faultTable: FaultTable, serialNumber: string, keepAliveDestination: BusName = 'pcm') {
    const payload = await readBlock(serialNumber, readCommand('pcm', 3, 22), keepAliveDestination);
    known = { rows: faultRows(ActiveFaultService.groupFaults(payload), faultTable), serialNumber };
  },

  getActiveFaults: () => known?.rows ?? [],
  getFaultsBadgeCount: () => known?.rows.length ?? 0,
  getSerialNumber: () => known?.serialNumber ?? null,

  /** Before another unit is paired. */
  forget() {
    known = undefined;
  },
};
