import type { FaultTable } from '@/core/data/faults';
import type { Bytes } from '../../bytes/codecs';
import type { BusName } from '../bus/busAddresses';
import { readCommand } from '../bus/frames';
import type { FaultDetail } from '../moduleRecords';
import { loggedFault, loggedFaultBytes } from '../records/blockDecoders';
import { isEmptyTable } from '../transport/replyAssembly';
import { readBlock } from '../transport/TRModule2';
import { faultRows, localFault } from './faultRows';

let rows: FaultDetail[] | null = null;
let lastUpdated: Date | null = null;

/**
 * The faults that an outdoor unit has logged, without the local ones; null when it has never told them. A read that fails
 * or is refused leaves those of the last one.
 */
export const FaultHistoryService = {
  /** A record that is cut short counts when its code is whole. */
  groupFaults: (payload: Bytes) =>
    loggedFaultBytes(payload)
      .filter((bytes) => 'expansionCode' in loggedFault(bytes))
      .map(loggedFault.decode),

  async loadFaultHistory(faultTable: FaultTable, serialNumber: string, keepAliveDestination: BusName = 'pcm') {
    const payload = await readBlock(serialNumber, readCommand('pcm', 3, 23), keepAliveDestination);
    const records = FaultHistoryService.groupFaults(payload);
    const isTold = records.length > 0 || payload[0] === 0 || isEmptyTable(payload);
    if (!isTold && rows) throw new Error('The unit has refused its fault history');
    const shown = records.filter(({ codeType }) => codeType !== localFault);
    rows = isTold ? faultRows(shown, faultTable) : null;
  },

  getFaultHistory: () => rows,
  getLastUpdated: () => lastUpdated,
  setLastUpdated() {
    lastUpdated = new Date();
  },

  /** Before another unit is paired. */
  forget() {
    rows = null;
    lastUpdated = null;
  },
};
