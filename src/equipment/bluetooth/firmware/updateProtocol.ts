/** What the numbers in a module's table 7 mean. */

/** Every "yes" in a command. */
export const yes = 90;

/** `fwUpdateState` of block 4. */
export const UpdateState = { idle: 0, receiving: 1, readyToInstall: 4, installing: 5 } as const;

/** Of each board in block 10. */
export const FileStatus = { none: 0, waiting: 1, installing: 2, failed: 3, installed: 4 } as const;

/** Not 256: with its head a chunk has to fit into one frame. */
export const chunkSize = 219;

/** `fileTxError` of block 6. */
export const transferErrors: Partial<Record<number, string>> = {
  1: 'CRC mismatch',
  2: 'File size mismatch',
  3: 'Sequence error',
  4: 'Invalid file name',
  5: 'Reprogramming error',
};

/** `fwUpdateFailureReason` of block 4. */
export const failureReasons: Partial<Record<number, string>> = {
  0: 'No Failure',
  1: 'CRC Mismatch',
  4: 'Installation Failed',
  5: 'File too big',
  6: 'Invalid device ID',
  7: 'Storage flash erase error',
  8: 'Storage flash write error',
  9: 'Program flash erase error',
  10: 'Program flash write error',
  11: 'SW version error',
};
