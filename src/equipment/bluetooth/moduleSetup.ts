/** The app doesn't speak to the equipment's Bluetooth module yet. Both steps fail, so that nothing counts as set up. */
const notThereYet = async (_userId: string): Promise<never> => {
  throw new Error('This app has no equipment Bluetooth yet');
};

/** Prepares the module for the user after a sign-in: its firmware files, its permission and the first sync. */
export const initBluetoothSetup: (userId: string) => Promise<void> = notThereYet;

/** Brings position and credentials of the module up to date. */
export const initAndRequestSync: (userId: string) => Promise<boolean> = notThereYet;
