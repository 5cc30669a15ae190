import { constants } from '@/core/constants';
import { BluetoothRoutes, NFCRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import type { RootState } from '@/core/store/rootState';
import { dispatch, getState } from '@/core/store/storeAccess';
import { captureExceptionLogRocketUtil } from '@/platform/sessionRecorder';
import {
  clearFaultHistory,
  deluxeComponentSelfTest,
  Unconfirmed,
  writeDeluxeInstallerSettings,
} from './bluetooth/indoorBoard/changeDeluxeBoard';
import {
  handleCurrentSnapshotRefresh,
  handleFaultsRefresh,
  handleUnitHistoryRefresh,
} from './bluetooth/indoorBoard/readDeluxeBoard';
import { canTakeRecipe, writeDeluxeNewRecipe } from './bluetooth/indoorBoard/updateDeluxeRecipe';
import { Ended } from './bluetooth/transport/waits';
import type { FaultList } from './board/boardData';
import { setNfcIsConnectDisabled } from './board/nfcSlice';
import { hideStatusModal } from './board/statusModal';
import {
  writeClearFaults,
  writeComponentSelfTest,
  writeInstallerSettings,
  writeNewRecipe,
} from './nfc/tag/changeBoard';
import { runTagTask } from './nfc/tag/runTagTask';
import { type NfcStatusModalKind, renderStatusModal } from './nfc/tag/tagDialogs';

/**
 * What screens can do with the board that was read, whichever radio reaches it. Each piece of work tells the user how it
 * went, leaves the board's new data in the nfc state, and never rejects. While one runs, every `BoardButton` waits.
 */
type BoardRoad = {
  /** Where a flow began, and where it ends. */
  menu: typeof NFCRoutes.NfcConnectMenu | typeof BluetoothRoutes.ConnectMenu;
  /** Writes what is staged. `onWritten` follows a success, the one after a Retry included. */
  writeSettings(onWritten: () => void): Promise<void>;
  /** Closes the question that led to it. */
  clearFaults(list: FaultList): Promise<void>;
  selfTest(): Promise<void>;
  /** Whether the board's software can take a recipe over this radio. */
  canUpdateRecipe(): Promise<boolean>;
  updateRecipe(): Promise<void>;
  /** Only a radio that reaches a running furnace has this, and current readings with it. */
  refresh?: Record<'counters' | 'faults' | 'readings', () => Promise<void>>;
};

const overNfc: BoardRoad = {
  menu: NFCRoutes.NfcConnectMenu,
  writeSettings: (onWritten) => runTagTask(writeInstallerSettings, { notice: 'none', onDone: onWritten }),
  clearFaults: (list) => {
    hideStatusModal();
    return runTagTask(() => writeClearFaults(list));
  },
  selfTest: () => runTagTask(writeComponentSelfTest, { notice: 'selfTestSent' }),
  canUpdateRecipe: async () => true,
  updateRecipe: () => runTagTask(writeNewRecipe, { notice: 'recipeUpdated' }),
};

/** One at a time. After a failure everything stays as it was. */
async function runModuleTask(work: () => Promise<void>, failure: NfcStatusModalKind, onDone?: () => void) {
  if (getState().nfc.isConnectDisabled) return;
  hideStatusModal();
  dispatch(setNfcIsConnectDisabled(true));
  try {
    await work();
    onDone?.();
  } catch (error) {
    if (error instanceof Ended) return;
    captureExceptionLogRocketUtil(error);
    renderStatusModal(error instanceof Unconfirmed ? 'moduleUnconfirmed' : failure);
  } finally {
    dispatch(setNfcIsConnectDisabled(false));
  }
}

const overIndoorModule: BoardRoad = {
  menu: BluetoothRoutes.ConnectMenu,
  writeSettings: (onWritten) => runModuleTask(writeDeluxeInstallerSettings, 'moduleWrite', onWritten),
  clearFaults: () => runModuleTask(clearFaultHistory, 'moduleWrite', () => renderStatusModal('success')),
  selfTest: () => runModuleTask(deluxeComponentSelfTest, 'moduleWrite', () => renderStatusModal('selfTestSent')),
  canUpdateRecipe: canTakeRecipe,
  updateRecipe: () => runModuleTask(writeDeluxeNewRecipe, 'recipeCancelled', () => renderStatusModal('recipeUpdated')),
  refresh: {
    counters: () => runModuleTask(handleUnitHistoryRefresh, 'moduleRefresh'),
    faults: () => runModuleTask(handleFaultsRefresh, 'moduleRefresh'),
    readings: () => runModuleTask(handleCurrentSnapshotRefresh, 'moduleRefresh'),
  },
};

export const selectBoardRoad = ({ bluetooth }: RootState) =>
  bluetooth.moduleType === constants.BLUETOOTH_MODULE_TYPES.INDOOR ? overIndoorModule : overNfc;

export const useBoardRoad = () => useAppSelector(selectBoardRoad);

/** Whether a screen should show its progress bar. A session with a tag has a dialog of its own instead. */
export const useIsBoardWorking = () =>
  useAppSelector((state) => state.nfc.isConnectDisabled && selectBoardRoad(state) !== overNfc);
