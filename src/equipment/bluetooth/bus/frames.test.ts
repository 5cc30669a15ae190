/*
 * Checks frames byte by byte, in both directions, along with what is refused.
 */
import { commandFor, type EquipmentCommand, payloadOf, readCommand, readFrame, writeCommand } from './frames';

/**
 * Eight bytes of head, three of body (table 7, block 2), two of CRC.
 */
const keepAlive = [99, 3, 199, 3, 3, 0, 0, 11, 0, 7, 2, 133, 191];

test('a read is thirteen bytes, the CRC low byte first', () => {
  expect(commandFor(readCommand('bluetoothModule', 7, 2))).toEqual(keepAlive);
});

// The table takes two bytes, high byte first: 300 is 1 × 256 + 44. Three bytes of data make the
// length 6, as table and block count.
test.each([
  [writeCommand('bluetoothModule', 7, 11, [90, 0, 90]), [99, 3, 199, 3, 6, 0, 0, 12, 0, 7, 11, 90, 0, 90]],
  [readCommand('pcm', 300, 4), [86, 2, 199, 3, 3, 0, 0, 11, 1, 44, 4]],
  [readCommand('indoorControl', 4, 30), [62, 2, 199, 3, 3, 0, 0, 11, 0, 4, 30]],
  [readCommand('indoorBluetoothModule', 8, 11), [100, 3, 199, 3, 3, 0, 0, 11, 0, 8, 11]],
  [{ ...readCommand('wallControl', 47, 13), source: 'wallControl' as const }, [32, 1, 32, 1, 3, 0, 0, 11, 0, 47, 13]],
])('the frame of %j', (command, bytes) => {
  expect(commandFor(command).slice(0, -2)).toEqual(bytes);
});

test.each([
  [{ destination: 'toaster', command: 'toast' }, 'TRModule: Invalid commandFor destination'],
  [{ source: 'constructor' }, 'Invalid source'],
  [{ command: 'toast' }, 'TRModule: Invalid commandFor command'],
])('%j is refused', async (wrong, text) => {
  // The async wrapper turns the throw into a rejection, whose bare string `toBe` can compare.
  await expect(async () => commandFor({ ...readCommand('pcm', 1, 4), ...wrong } as EquipmentCommand)).rejects.toBe(
    text,
  );
});

// The body starts at index 8. Length 5 takes 8 to 12, and without table and block 11 and 12
// remain; length 2 is too short to name them and comes back whole.
test.each([
  [0, []],
  [2, [8, 9]],
  [3, []],
  [5, [11, 12]],
])('the payload of a reply of length %i', (length, payload) => {
  expect(payloadOf([0, 1, 2, 3, length, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14])).toEqual(payload);
});

test('a device takes no frame with a flipped bit', () => {
  expect(readFrame(keepAlive)).toEqual({ ...readCommand('bluetoothModule', 7, 2), data: [] });
  // Block 2 becomes 3, and the CRC no longer fits.
  expect(readFrame(keepAlive.with(10, 3))).toBeUndefined();
});
