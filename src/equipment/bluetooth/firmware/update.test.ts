/*
 * Runs complete firmware updates against a simulated module and checks how they end, which
 * commands went out and which error was recorded. A test first calls `readyToUpdate`, then brings
 * in trouble through `bench.set` or by replacing the handlers of single blocks, and then starts
 * the run. The clock is fake, so waits of minutes cost no real time. The simulated unit, the radio
 * and `TRModule2` are shared by the helpers and the code under test, which is why the order of
 * preparation, spying and starting matters.
 */
import { getState } from '@/core/store/storeAccess';
import { bench } from '@/platform/bench.web';
import { moduleNamed } from '@/platform/equipmentModule/index.web';
import { files } from '@/platform/files';
import { captureExceptionLogRocketUtil } from '@/platform/sessionRecorder';
import type { Blocks } from '../../../../simulator/devices/modules/blocks';
import { inTime, readyToUpdate } from '../../../../test/firmware';
import { sentCommands } from '../../../../test/modules';
import { TRModule2 } from '../transport/TRModule2';
import { FirmwareService } from './FirmwareService';
import { refreshFirmwareValues } from './firmwareLists';
import { type UpdateRun, type UpdateStatus, updateRun } from './updateRun';

jest.mock('@/platform/sessionRecorder', () => ({
  ...jest.requireActual('@/platform/sessionRecorder'),
  captureExceptionLogRocketUtil: jest.fn(),
}));

beforeEach(() => {
  // The restart alone pauses for 55 s, and polls and watchdogs wait too, so time has to be moved
  // by hand.
  jest.useFakeTimers();
  // `cause` reads the recorder's last call; without this it could report the failure of the test
  // before.
  jest.clearAllMocks();
});
afterEach(() => {
  jest.clearAllTimers();
  // Puts the real `sendCommand` back after the tests that spy on it.
  jest.restoreAllMocks();
});

/** Runs an update to its end. `react` hears of each change. */
async function update(react?: (status: UpdateStatus, run: UpdateRun) => void) {
  const run = updateRun();
  // Watching starts before the run does, so that not even the first report is missed.
  run.watch(() => react?.(run.status(), run));
  await inTime(run.start());
  return run.status().outcome;
}

/**
 * Answers "no" as soon as the run asks whether to wait on; on other reports `decide` is undefined
 * and nothing happens.
 */
const giveUp = ({ decide }: UpdateStatus) => decide?.(false);
/**
 * Stays undefined unless the run has failed: `outcomeOf` records no error for a cancelled or ended
 * run.
 */
const cause = () => (jest.mocked(captureExceptionLogRocketUtil).mock.lastCall?.[0] as Error | undefined)?.message;
const radio = () => bench.run('moduleRadio') as { session?: string; isDiscovering: boolean };
const heatPump = () => moduleNamed('heatPump');
const versions = () => Object.values(heatPump().plan.firmware).map(({ version }) => version);
const latest = ['03.01', '04.02', '020A'];
const moduleBlocks = () => heatPump().devices.bluetoothModule as Blocks;
/**
 * Gives 20 bytes whatever the length of a shorter text. Past its end `charCodeAt` returns NaN,
 * which becomes 0: "KSPR410188" yields ten codes and ten zeros.
 */
const ascii = (text: string) => Array.from({ length: 20 }, (_, at) => text.charCodeAt(at) || 0);

test('an outdoor update goes over the air as the module expects it', async () => {
  await readyToUpdate('heatPump', { content: '123456789' });
  const send = jest.spyOn(TRModule2, 'sendCommand');
  const steps = new Set<string>();
  expect(await update(({ step }) => steps.add(step))).toBe('succeeded');

  const writes = send.mock.calls.map(([frame]) => frame).filter((frame) => frame[7] === 12);
  // The content "123456789" has 9 bytes, hence 0, 0, 0, 9. For these nine characters 0x29B1 is the
  // well-known check value of the CRC-16 with polynomial 0x1021 and start value 0xFFFF.
  const header = (name: string) => [7, 5, 1, ...ascii(name), 0, 0, 0, 9, 0x29, 0xb1];
  // Nine character codes and 210 zeros make 219, the `chunkSize`: a short last chunk is filled up
  // to full length.
  const chunk = [7, 12, 0, 0, 9, 49, 50, 51, 52, 53, 54, 55, 56, 57, ...Array(210).fill(0)];
  // `slice(9, -2)` leaves table, block and data. Both files go over before the single install
  // command, 7/11. Version 020A is split into hexadecimal groups and arrives as 2 and 10.
  expect(writes.map((frame) => frame.slice(9, -2))).toEqual([
    [7, 3, 90, 0, 0, ...ascii('KSPR410188'), 2, 10, 0],
    header('KSPR410188.bin'),
    chunk,
    [7, 3, 90, 0, 0, ...ascii('KSPR410240'), 3, 1, 0],
    header('KSPR410240.bin'),
    chunk,
    [7, 11, 90, 0, 90],
  ]);
  // A Set keeps the order in which values first came, so this checks the sequence too, though not
  // a return to an earlier step.
  expect([...steps]).toEqual(['sendingUpdate', 'installingFirmware', 'restartingEquipment']);
  expect(versions()).toEqual(latest);
  expect(getState().bluetooth.firmware).toMatchObject({ badgeCount: 0, outdatedDevices: [] });
});

test('all three boards of a furnace are updated in their order, and the time counts down', async () => {
  // One version has a point and the other is written in hexadecimal groups; the rows below show
  // both as decimal, 2.05 and 1.08.
  const published = { indoorBtm: '2.05', secondaryControl: '0108' };
  await readyToUpdate('deluxeFurnace', { versions: published });
  const minutes = new Set<number | undefined>();
  expect(await update(({ minutesLeft }) => minutes.add(minutesLeft))).toBe('succeeded');
  // Repeated estimates collapse in the Set. Undefined stands for reports without a positive
  // estimate.
  expect([...minutes]).toEqual([undefined, 14, 8, 2]);
  expect(getState().bluetooth.firmware.updatedDevices.map((row) => row.currentVersion)).toEqual([
    '5.03',
    '1.08',
    '2.05',
  ]);
  expect(sentCommands()).toContain('read indoorControl 7/2');
});

// Numbers are codes of `transferErrors`: 1 and 4 have a text there, 9 has none and falls back to
// "Unknown error". The first two troubles are ones that the transfer has to overcome.
test.each([
  ['busyFlash', 'succeeded', undefined],
  ['repeatedChunk', 'succeeded', undefined],
  [1, 'failed', 'CRC mismatch'],
  [4, 'failed', 'Invalid file name'],
  [9, 'failed', 'Unknown error'],
  ['boardFails', 'failed', 'Device is in incorrect state'],
])('with the trouble %s it has %s', async (trouble, outcome, reason) => {
  // Seven full chunks, so that a busy or repeating module is met in the middle of a file as well.
  await readyToUpdate('heatPump', { content: 'x'.repeat(219 * 7) });
  bench.set('updateTrouble', trouble);
  expect([await update(), cause()]).toEqual([outcome, reason]);
  // `outcomeOf` closes the session on a failure; after a success it stays open.
  expect(radio().session).toBe(outcome === 'failed' ? undefined : 'heatPump');
});

test('a failed board is no success when the module needs no restart', async () => {
  await readyToUpdate('deluxeFurnace');
  // Indoor units go through `deluxeInstallFirmwareUpdates`, so the same trouble ends with another
  // message than on the heat pump.
  bench.set('updateTrouble', 'boardFails');
  expect([await update(), cause()]).toEqual(['failed', 'Installation failed']);
});

test('half a file on the phone is never sent, and has to be downloaded anew', async () => {
  await readyToUpdate('heatPump');
  // Overwrites the file after the preparations, so only a check made during the update itself can
  // notice it.
  await files.write('firmware/KSPR410240.bin', 'x'.repeat(250));
  expect([await update(), cause()]).toEqual(['failed', 'The checksum of KSPR410240.bin is wrong']);
  // Block 7/5 carries the file's name and size. Its absence shows that the checksum is compared
  // before any of the file is sent.
  expect(sentCommands()).not.toContain('write bluetoothModule 7/5');
  await FirmwareService.loadHardwareVersions();
  expect(FirmwareService.areAllFirmwareFilesDownloaded()).toBe(false);
});

// In the replies of block 7/4 the second byte is the state: 5 is `installing`, and 2 is missing
// from `UpdateState`. The fifth byte is the failure reason, where 7 means "Storage flash erase
// error".
test.each<[string, Blocks, string]>([
  ['installs already', { '7/4': { read: () => [1, 5] } }, 'A firmware version is currently installing'],
  ['is in an unknown state', { '7/4': { read: () => [0, 2] } }, 'Unknown software update state'],
  ['never gets ready', { '7/6': { read: () => [0, 0, 0, 0, 0] } }, 'An error occurred during the file transfer'],
  ['asks for one chunk for ever', { '7/12': { write: () => [1, 0, 0] } }, 'An error occurred during the file transfer'],
  ['ends the file before its last chunk', { '7/12': { write: () => [0, 0, 2] } }, 'No Failure'],
  ["can't store the file", { '7/4': { read: () => [0, 1, 0, 0, 7] } }, 'Storage flash erase error'],
  ['takes no updates', { '7/2': { read: () => [] } }, "This equipment's Bluetooth module does not support updates."],
])('a module that %s installs nothing', async (_, blocks, reason) => {
  await readyToUpdate('heatPump');
  // Replaces whole entries of the live block table: a block given only `write` loses its `read`,
  // while blocks not named keep their simulated behaviour.
  Object.assign(moduleBlocks(), blocks);
  expect([await update(), cause()]).toEqual(['failed', reason]);
  expect(sentCommands()).not.toContain('write bluetoothModule 7/11');
});

test.each(['7/3', '7/5', '7/11', '7/12'])('a refused write to %s ends the update at once', async (block) => {
  await readyToUpdate('heatPump');
  bench.set('refusedCommand', `write bluetoothModule ${block}`);
  const steps = new Set<string>();
  const outcome = await update(({ step }) => steps.add(step));
  // Even a refused 7/11 leaves the step at `sendingUpdate`: `installingFirmware` is entered only
  // once the install command was accepted.
  expect([outcome, cause(), ...steps]).toEqual(['failed', 'The device has refused the command', 'sendingUpdate']);
  expect(sentCommands().at(-1)).toBe(`write bluetoothModule ${block}`);
});

test('a furnace that still waits, or refuses to tell, is not restarting yet', async () => {
  await readyToUpdate('deluxeFurnace');
  const blocks = moduleNamed('deluxeFurnace').devices.indoorBluetoothModule as Blocks;
  const read = blocks['7/10']?.read;
  // The 1 at index 10 is `FileStatus.waiting`; the other bytes are 0.
  const waiting = Array.from({ length: 24 }, (_, at) => Number(at === 10));
  const answers = [waiting, []];
  // An empty reply is not nullish, so it is handed out as the second answer. Once the queue is
  // used up, `shift` gives undefined and the simulated block answers again.
  blocks['7/10'] = { read: () => answers.shift() ?? read?.() ?? [] };
  const steps: string[] = [];
  // Only immediate repeats are dropped, so unlike a Set this list would reveal a step that comes
  // back.
  expect(await update(({ step }) => step !== steps.at(-1) && steps.push(step))).toBe('succeeded');
  expect(steps).toEqual(['sendingUpdate', 'installingFirmware', 'restartingEquipment']);
});

test('a cancel keeps the session, and the next update first aborts the old one', async () => {
  await readyToUpdate('heatPump');
  // `percent` is undefined or 0 until some of the file has gone over, so the cancel falls into the
  // transfer. Later reports cancel again, which changes nothing on an aborted controller.
  expect(await update(({ percent }, run) => percent && run.cancel())).toBe('cancelled');
  expect(radio().session).toBe('heatPump');

  const send = jest.spyOn(TRModule2, 'sendCommand');
  expect(await update()).toBe('succeeded');
  // The first `yes` (90) of the start command is now 0 and the third is set, which makes 7/3 an
  // abort. Both forms are 28 bytes long.
  expect(send.mock.calls[1]?.[0].slice(9, -2)).toEqual([7, 3, 0, 0, 90, ...Array(23).fill(0)]);
});

test('a cancel that comes while the install command is under way is dropped', async () => {
  await readyToUpdate('heatPump');
  const run = updateRun();
  const install = moduleBlocks()['7/11']?.write;
  moduleBlocks()['7/11'] = {
    write(data) {
      // The signal is aborted while the write is being answered, and the original handler still
      // installs. Reporting "cancelled" here would be untrue, as the boards do get the new
      // firmware.
      run.cancel();
      return install?.(data);
    },
  };
  await inTime(run.start());
  expect(run.status().outcome).toBe('succeeded');
});

test.each([
  ['the transfer', 0],
  ['the installation', 10],
  ['the restart', 40],
  ['the search', 120],
])('leaving during %s ends everything', async (_, seconds) => {
  await readyToUpdate('heatPump');
  bench.set('updateTrouble', seconds ? 'neverBack' : 'busyFlash');
  const run = updateRun();
  const running = run.start();
  // 40 s falls into the 55 s pause of the restart, 120 s into the search that follows it.
  await jest.advanceTimersByTimeAsync(seconds * 1000);
  run.leave();
  // No time is advanced here, so the run has to settle through the aborted signals alone.
  await running;
  bench.run('forgetModuleCommands');
  // With the command log emptied, an hour passes in which a forgotten timer or search would show
  // itself.
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(run.status()).toMatchObject({ outcome: 'ended', decide: undefined });
  expect([radio(), sentCommands()]).toEqual([{ isDiscovering: false }, []]);
});

test('when the module stays away the user is asked after each watchdog time, until he gives up', async () => {
  await readyToUpdate('heatPump');
  bench.set('updateTrouble', 'neverBack');
  const start = Date.now();
  const asked: number[] = [];
  // `push` returns the new length: the first question gets 1 < 2, wait on, and the second 2 < 2,
  // give up. Without `decide` the argument isn't evaluated, so nothing is noted.
  const outcome = await update(({ decide }) => decide?.(asked.push(Date.now() - start) < 2));
  // The drive's 180 s and the module's 90 s, times 1.35.
  expect(asked).toEqual([364_500, 729_000]);
  expect([outcome, cause(), radio()]).toEqual(['failed', 'Update was cancelled.', { isDiscovering: false }]);
});

// `listenForDeviceToComeBackOnline` makes three attempts in all. Two answers with 26 are survived
// and a third is final, while 38 isn't retried even once.
test.each([
  ['26', 2, 'succeeded'],
  ['26', 3, 'failed'],
  ['38', 1, 'failed'],
])('a restarted module that answers with code %s, %s times: %s', async (code, times, outcome) => {
  await readyToUpdate('heatPump');
  // Taken before the spy is set, or the mock would call itself.
  const send = TRModule2.sendCommand;
  let failures = times;
  jest
    .spyOn(TRModule2, 'sendCommand')
    .mockImplementation((frame, serial) =>
      frame[9] === 1 && failures-- > 0 ? Promise.reject({ code }) : send(frame, serial),
    );
  expect(await update()).toBe(outcome);
});

test('Bluetooth that goes off between two polls has its own alert, and gets no second dialog', async () => {
  await readyToUpdate('heatPump');
  // Polls are 1000 ms apart, so half a second lies between two of them. `exchange` then throws
  // `Ended`, though nobody has cancelled or left.
  setTimeout(() => bench.set('bluetooth', 'off'), 5500);
  expect(await update()).toBe('ended');
});

test('a search that is refused for want of location is a failure', async () => {
  await readyToUpdate('heatPump');
  bench.set('position', 'off');
  expect(await update()).toBe('failed');
});

test('after the verification a silent board spoils nothing', async () => {
  await readyToUpdate('heatPump');
  const read = moduleBlocks()['7/4']?.read;
  moduleBlocks()['7/4'] = {
    read() {
      // Once the new version is in place the board vanishes, so the later reads of it fail.
      // `readUpdatedUnit` swallows each of those errors.
      if (versions()[0] === latest[0]) delete heatPump().devices.pcm;
      return read?.() ?? [];
    },
  };
  expect(await update()).toBe('succeeded');
});

test('wherever the link is cut, there is no false success and the next attempt works', async () => {
  await readyToUpdate('heatPump');
  await update();
  // An undisturbed run tells how many places there are at which the link can be cut.
  const commandCount = sentCommands().length;
  const outcomes = new Set<string | undefined>();

  for (let commands = 0; commands < commandCount; commands++) {
    const { serial } = await readyToUpdate('heatPump');
    bench.set('signalLostAfter', commands);
    // Without an answer to `decide` a cut run would wait for the user for ever.
    const outcome = await update(giveUp);
    outcomes.add(outcome);
    // Success is due only if the restarted module has answered 1/4 and both status blocks were
    // then read; a cut before that has to count as a failure.
    const isVerified = sentCommands().join().includes('1/4,read bluetoothModule 7/4,read bluetoothModule 7/10');
    // The number of commands stands on both sides only so that a mismatch names the cut that
    // caused it.
    expect({ commands, outcome }).toEqual({ commands, outcome: isVerified ? 'succeeded' : 'failed' });

    await TRModule2.closeSession();
    bench.set('moduleSignal', 'good');
    await jest.advanceTimersByTimeAsync(120_000);
    await TRModule2.startSession(serial);
    await refreshFirmwareValues();
    // The boards may have finished installing although the run failed. Then the badge is 0 and
    // there is nothing left to update.
    if (getState().bluetooth.firmware.badgeCount) expect(await update()).toBe('succeeded');
    expect(versions()).toEqual(latest);
  }
  expect([...outcomes]).toEqual(['failed', 'succeeded']);
}, 120_000);
