import { faultTables } from '@/core/data/faults';
import { dispatch } from '@/core/store/storeAccess';
import { setActiveFaults, setHistoricalFaults } from '../bluetoothSlice';
import { ActiveFaultService } from './ActiveFaultService';
import { FaultHistoryService } from './FaultHistoryService';

/** Reads both lists of an outdoor unit into the `bluetooth` slice, or neither: a unit may lack one, but not lose it. */
export async function loadFaults(serial: string) {
  const table = faultTables().zingtreeSolvaneByFaultCode;
  await ActiveFaultService.loadActiveFaults(table, serial);
  await FaultHistoryService.loadFaultHistory(table, serial);
  dispatch(setActiveFaults(ActiveFaultService.getActiveFaults()));
  dispatch(setHistoricalFaults(FaultHistoryService.getFaultHistory()));
}
