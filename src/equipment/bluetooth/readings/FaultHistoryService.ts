import type { FaultTable } from '@/core/data/faults';
import type { Bytes } from '../../bytes/codecs';
import type { BusName } from '../bus/busAddresses';
import { readCommand } from '../bus/frames';
import type { FaultDetail } from '../moduleRecords';
import { loggedFault, loggedFaultBytes } from '../records/blockDecoders';
import { readBlock } from '../transport/TRModule2';
import { faultRows, localFault } from './faultRows';

let rows: FaultDetail[] = [];
let lastUpdated: Date | null = null;

/** The faults that an outdoor unit has logged, without the local ones. A failed read leaves those of the last one. */
export const FaultHistoryService = {
  /** A record that is cut short counts when its code is whole. */
  groupFaults: (payload: Bytes) =>
    loggedFaultBytes(payload)
      .filter((bytes) => 'expansionCode' in loggedFault.partial(bytes))
      .map(loggedFault),

  async loadFaultHistory(faultTable: FaultTable, serialNumber: string, keepAliveDestination: BusName = 'pcm') {
    const payload = await readBlock(serialNumber, readCommand('pcm', 3, 23), keepAliveDestination);
    const records = FaultHistoryService.groupFaults(payload).filter(({ codeType }) => codeType !== localFault);
    rows = faultRows(records, faultTable);
  },

  getFaultHistory: () => rows,
  getLastUpdated: () => lastUpdated,
  setLastUpdated() {
    lastUpdated = new Date();
  },

  /** Before another unit is paired. */
  forget() {
    rows = [];
    lastUpdated = null;
  },
};
