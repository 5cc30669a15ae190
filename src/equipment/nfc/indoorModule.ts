/**
 * The work on a deluxe board that is reached through its indoor Bluetooth module. The screens are ready for it; the road
 * over the module isn't written yet, so no session with one can start and each of these fails.
 */

import { constants } from '@/core/constants';
import type { RootState } from '@/core/store/rootState';

export const isOverIndoorModule = ({ bluetooth }: RootState) =>
  bluetooth.moduleType === constants.BLUETOOTH_MODULE_TYPES.INDOOR;

const notWritten = async () => {
  throw new Error('Equipment over Bluetooth is not supported yet');
};

export const writeDeluxeInstallerSettings: () => Promise<void> = notWritten;
export const deluxeComponentSelfTest: () => Promise<void> = notWritten;
export const clearFaultHistory: () => Promise<void> = notWritten;
export const handleUnitHistoryRefresh: () => Promise<void> = notWritten;
export const handleCurrentSnapshotRefresh: () => Promise<void> = notWritten;
