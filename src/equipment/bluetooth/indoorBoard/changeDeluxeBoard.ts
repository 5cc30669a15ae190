/**
 * The work on a deluxe board that is reached through its indoor Bluetooth module. The screens are ready for it; the road
 * over the module isn't written yet, so no session with one can start and each of these fails.
 */

const notWritten = async () => {
  throw new Error('Equipment over Bluetooth is not supported yet');
};

export const writeDeluxeInstallerSettings: () => Promise<void> = notWritten;
export const writeDeluxeNewRecipe: () => Promise<void> = notWritten;
export const deluxeComponentSelfTest: () => Promise<void> = notWritten;
export const clearFaultHistory: () => Promise<void> = notWritten;
export const handleUnitHistoryRefresh: () => Promise<void> = notWritten;
export const handleCurrentSnapshotRefresh: () => Promise<void> = notWritten;
