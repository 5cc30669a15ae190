/*
 * Drives a simulated deluxe furnace through full reads, settings writes, fault clearing and recipe
 * updates. Results are checked from three sides: the board data in the store, the text of the
 * dialog, and the bytes of the frames that were sent. A test first calls `read`, which connects,
 * applies switches and fixed replies, and fills the store; then it stages values or changes the
 * furnace and acts through the selected road. Timers are faked, so work that pauses has to run
 * inside `inTime`.
 */
import { findRecipeByModel } from '@/core/data/recipes';
import { dispatch, getState } from '@/core/store/storeAccess';
import { bench } from '@/platform/bench.web';
import { moduleNamed } from '@/platform/equipmentModule/index.web';
import type { Blocks } from '../../../../simulator/devices/modules/blocks';
import type { IndoorPlan } from '../../../../simulator/devices/modules/modulePlans';
import { inTime } from '../../../../test/firmware';
import { connectTo, sentCommands } from '../../../../test/modules';
import { setNfcAllStagedData } from '../../board/nfcSlice';
import { selectBoardRoad } from '../../boardRoad';
import { convertBase64ToUint8Array } from '../../bytes/codecs';
import { TRModule2 } from '../transport/TRModule2';
import { fullReadDeluxeSystemInfoData } from './readDeluxeBoard';

beforeEach(() => jest.useFakeTimers());
// Restoring the mocks takes the spy off `sendCommand`; otherwise frames of one test would be
// counted in the next.
afterEach(() => {
  jest.clearAllTimers();
  jest.restoreAllMocks();
});

const furnace = () => moduleNamed('deluxeFurnace');
const road = () => selectBoardRoad(getState());
const board = () => getState().nfc.readable;
const dialog = () => getState().nfc.statusModal.isVisible && getState().nfc.statusModal.message;
const zeros = (length: number) => Array<number>(length).fill(0);
const writeError = 'An error occurred while writing to the device, please try again.';
/**
 * An asymmetric matcher, so it works inside `toEqual` but would fail with `toBe`.
 */
const unconfirmed = expect.stringContaining('The device may have taken it.');
const newestRecipe = () => convertBase64ToUint8Array(findRecipeByModel('77ZQX-A060-10N1A')?.recipe) ?? [];

/**
 * Keys are "table/block". The whole entry is replaced, so such a block gives the same bytes
 * however often it is read, also after a write that would have changed it.
 */
const answer = (replies: Record<string, number[]>) =>
  Object.assign(
    furnace().devices.indoorControl as Blocks,
    Object.fromEntries(Object.entries(replies).map(([place, bytes]) => [place, { read: () => bytes }])),
  );

/** Gives the table, block and data of what is written from then on. */
async function read(replies = {}, switches = {}) {
  // The order matters: switches and replies need a connected furnace and must be in place before
  // the full read, and the spy comes last so that it sees none of that read's frames.
  const { serial } = await connectTo('deluxeFurnace');
  for (const [name, value] of Object.entries(switches)) bench.set(name, value);
  answer(replies);
  await fullReadDeluxeSystemInfoData(serial);
  const send = jest.spyOn(TRModule2, 'sendCommand');
  // Evaluated when the returned function is called, so one call at the end of a test gives all
  // writes since the read. Nine bytes in front and two at the end are dropped, which leaves for
  // example [3, 11, 0, 0xaa, 0, 0] for clearing.
  return () => send.mock.calls.filter(([frame]) => frame[7] === 12).map(([frame]) => frame.slice(9, -2));
}

const stage = (id: string, value: number) =>
  dispatch(setNfcAllStagedData({ [id]: { id, label: '', value, order: 0 } }));

/**
 * False means that the success callback didn't run. The failure itself is not thrown here, so
 * tests look at the dialog for it.
 */
async function writeSettings() {
  const onWritten = jest.fn();
  await inTime(road().writeSettings(onWritten));
  return onWritten.mock.calls.length === 1;
}

// The 9s and 7s lie outside the fields and must not show up in any result. The counts come as 2 +
// 71 bytes, of which the image takes 64, so the last nine are cut off.
test("a full read puts the board's replies where a tag has them, also when they are long", async () => {
  await read({
    '4/42': [9, 0, 141, 0, 211, ...zeros(10)],
    '4/43': [9, 1, 75, ...zeros(12), 7, 7, 7],
    '4/46': [9, 0, 141, 26, 12, 21, 6, 42, 10, ...zeros(48)],
    '4/48': [4, 176, ...zeros(78)],
    '4/80': [3, 4],
    '4/81': [5, ...Array(70).fill(6)],
    '3/16': [9, 0, 0, 1, 9, 0, 0, 2, 9, 0, 0, 3, 9, 0, 0, 4, 9, 0, 0, 5, 9, 1, 0, 6],
    '3/17': [9, 0, 0, 11, 9, 0, 0, 12, 9, 0, 0, 13, 9, 0, 0, 14, 9, 0, 0, 15, 9, 0, 0, 49],
    '3/2': [9, 9, 9, 9, 9, 9, 4, 72, 9, 9, 7, 128],
    '3/6': [9, 4, 76, 9, 9, 3, 132, 5, 220],
    '4/70': [0, 141],
    '4/71': [0],
    '4/72': [211],
  });
  // Recipe, settings, diagnostics, identity (1/4) and fault ids, in this order. The cut-off test
  // below depends on these being 18 commands.
  expect(
    sentCommands()
      .map((it) => it.replace('read indoorControl ', ''))
      .join(' '),
  ).toBe('4/23 4/24 4/39 4/40 4/43 4/42 4/80 4/81 4/46 4/48 3/16 3/17 3/2 3/6 1/4 4/70 4/71 4/72');
  // Values are big-endian: 1, 75 is 331, and the three bytes 1, 0, 6 are 65,542. Temperatures are
  // divided by 16, so 4, 72 is 1096 and gives 68.5. The second fault id, 0 and 211, is split
  // between blocks 4/71 and 4/72 and is right only if the replies are joined first.
  expect(board()).toMatchObject({
    factory: { furnaceModel: '77ZQX-A060-10N1A', furnaceSerial: '1224A37442' },
    faultIds: { faultIds: [141, 211] },
    diagnostics: {
      recentFaults: [141, 211, ...zeros(5)],
      historicalFaults: [331, ...zeros(6)],
      ratSatTemperatures: [75, ...zeros(39)],
      faultCounts: [3, 4, 5, ...Array(61).fill(6)],
      ...{ lowHeatCycles: 1, highHeatCycles: 2, highCoolCycles: 3, lowCoolCycles: 4, powerCycleCounts: 5 },
      ...{ blowerCycles: 65_542, lowHeatHours: 11, highHeatHours: 12, highCoolHours: 13, lowCoolHours: 14 },
      ...{ blowerHours: 15, daysInService: 2, currentRATValue: 68.5, currentSATValue: 120 },
      ...{ currentBlowerValue: 1100, currentBlowerMinValue: 900, currentBlowerMaxValue: 1500 },
    },
  });
  expect(board()?.diagnostics?.recentFaultsWithTimeStamp?.[0]?.faultId).toBe(141);
  // Each field is replaced by exactly as many bytes as it had, so the image keeps its length
  // whatever the replies hold.
  expect(getState().nfc.writeable?.diagnostics).toHaveLength(364);
});

/**
 * Lays the diagnostics fields beside the sections, so that a test can look for either by name.
 * `images` names the raw images that were stored with them.
 */
const told = () => {
  const { nfc } = getState();
  return { ...nfc.readable, ...nfc.readable?.diagnostics, images: Object.keys(nfc.writeable ?? {}) };
};

const refusing = (block: string) => ({ refusedCommand: `read indoorControl ${block}` });

// The self test reads the settings itself and needs no recipe, so it still works in the first two
// cases. In the last two it stops before writing: 29 bytes are one short of the 30 that a settings
// packet needs.
test.each([
  ['refuses part of its recipe', {}, refusing('4/23'), 'Run self test request sent'],
  ['ends part of its recipe early', { '4/24': zeros(100) }, {}, 'Run self test request sent'],
  ['refuses its settings', {}, refusing('4/40'), writeError],
  ['ends its settings early', { '4/40': zeros(29) }, {}, writeError],
])('of a board that %s neither recipe nor settings count, but its faults do', async (_, replies, switches, message) => {
  await read(replies, switches);
  expect(told()).toMatchObject({ images: ['diagnostics'], recentFaults: expect.any(Array) });
  expect(told()).not.toHaveProperty('recipe');
  expect(told()).not.toHaveProperty('installerSettings');
  await inTime(road().selfTest());
  expect(dialog()).toBe(message);
});

test.each([
  ['refuses', refusing('4/39')],
  ['leaves empty', {}],
])('a recipe that ends before the last block is whole, also on a board that %s that one', async (_, switches) => {
  const recipe = newestRecipe();
  // The recipe gives its length as 385, including two CRC bytes. Without them 200 + 183 = 383
  // bytes arrive, which is just enough to count as whole.
  await read({ '4/23': recipe.slice(0, 200), '4/24': recipe.slice(200, -2), '4/39': [] }, switches);
  expect(told()).toMatchObject({ recipe: { recipeNumber: 552 }, installerSettings: expect.any(Object) });
});

// Blocks that are joined stand or fall together: without 4/81 the counts from 4/80 are dropped
// too, and without 4/71 no fault id is left. A block with several fields, like 3/6, takes all of
// them along.
test.each([
  ['4/42', ['recentFaults']],
  ['4/81', ['faultCounts']],
  ['3/6', ['currentBlowerValue', 'currentBlowerMinValue', 'currentBlowerMaxValue']],
  ['1/4', ['factory']],
  ['4/71', ['faultIds']],
])('a board that refuses %s tells all but that', async (block, missing) => {
  await read();
  const all = Object.keys(told());
  await read({}, refusing(block));
  expect(all.filter((name) => !(name in told()))).toEqual(missing);
});

// Without 4/40 the write stops before anything is sent. Without 4/23 the settings do go out, but
// the closing read lacks the recipe that was known before, so it fails and the outcome stays open.
// Either way the store keeps what it had.
test.each([
  ['4/23', unconfirmed],
  ['4/40', writeError],
])('after a board has refused %s, Continue works again', async (block, message) => {
  await read();
  const before = told();
  stage('heatingBlowerOffDelay', 180);
  bench.set('refusedCommand', refusing(block).refusedCommand);
  expect([await writeSettings(), dialog()]).toEqual([false, message]);
  expect(told()).toEqual(before);
  bench.set('refusedCommand', '');
  expect([await writeSettings(), board()?.installerSettings?.heatingBlowerOffDelay]).toEqual([true, 180]);
});

test('settings, self test and clearing go over the air as the board expects them', async () => {
  // The two 0xee bytes stand at 30 and 31, behind the settings. They must not be sent back: the
  // packet gets a newly calculated CRC there.
  const written = await read({ '4/40': [0, 32, 1, 12, 8, 3, 120, 90, ...zeros(22), 0xee, 0xee] });
  // Somebody else shortens a delay.
  answer({ '4/40': [0, 32, 1, 12, 8, 3, 120, 60, ...zeros(22), 0xee, 0xee] });
  stage('heatingBlowerOffDelay', 180);
  await writeSettings();
  await inTime(road().selfTest());
  await inTime(road().clearFaults('counts'));
  // The first packet has the staged 180 and the other delay as 60, not the 90 of the first read,
  // because settings are read again right before writing. The second has 120 again since the reply
  // of 4/40 is fixed. Both are 30 bytes of settings, 2 of CRC and 18 zeros.
  expect(written()).toEqual([
    [4, 50, 0, 32, 1, 12, 8, 3, 180, 60, ...zeros(22), 0x74, 0xd5, ...zeros(18)],
    [4, 50, 0, 32, 1, 12, 8, 3, 120, 60, 0, 0, 0xa5, ...zeros(19), 0xe0, 0x3f, ...zeros(18)],
    [3, 11, 0, 0xaa, 0, 0],
  ]);
  expect(board()?.diagnostics?.recentFaults).toEqual(zeros(7));
});

// The last column counts the writes: a board that ignores the packet is found out by reading back,
// while settings that were never read stop the work before a packet is made.
test.each([
  ['refuses', {}, { deluxeRefusesWrites: true }, 1],
  ['never gave', { '4/40': [] }, {}, 0],
])('settings that the board %s end in an error', async (_, replies, switches, writes) => {
  const written = await read(replies, switches);
  stage('heatingBlowerOffDelay', 180);
  expect([await writeSettings(), dialog(), written().length]).toEqual([false, writeError, writes]);
});

const clear = () => road().clearFaults('recent');
const selfTest = () => road().selfTest();

test.each([
  // A block that can only be read answers a write with a refusal.
  ['a self test that is refused', selfTest, { '4/50': [] }, {}, writeError],
  ['clearing that is refused', clear, { '3/11': [] }, {}, writeError],
  ['clearing that is acknowledged but not done', clear, {}, { deluxeRefusesWrites: true }, writeError],
  ['clearing with a fault that comes back at once', clear, { '4/42': [0, 0, 141] }, {}, 'Success'],
])('%s is told as it went', async (_, work, replies, switches, message) => {
  await read(replies, switches);
  await inTime(work());
  expect(dialog()).toBe(message);
});

test.each([
  ['the next attempt works', 'heatingBlowerOffDelay', 180],
  ['what is then taken back goes', 'coolingBlowerOffDelay', 60],
])('wherever the link is cut during a write, there is no false success, and %s', async (_, next, value) => {
  // One write takes 21 commands: reading the settings, writing them, the reply at 4/51 and the 18
  // of the full read. Cutting after 0 to 20 of them therefore loses each one once. With fewer than
  // two through, the packet hasn't arrived, so the plain error is right; from two on the board may
  // hold it.
  for (let commands = 0; commands < 21; commands++) {
    await read();
    const before = board()?.installerSettings;
    stage('heatingBlowerOffDelay', 180);
    bench.set('signalLostAfter', commands);
    const message = commands < 2 ? writeError : unconfirmed;
    expect([commands, await writeSettings(), dialog()]).toEqual([commands, false, message]);
    bench.set('moduleSignal', 'good');
    stage(next, value);
    // In the second case the board may already hold 180 from the broken attempt. As that value is
    // no longer staged, the delay has to return to what it was before.
    expect([await writeSettings(), board()?.installerSettings]).toEqual([true, { ...before, [next]: value }]);
  }
});

test('whoever leaves during a write is told nothing', async () => {
  await read();
  const writing = road().selfTest();
  // One second falls into the two-second pause after the write, so closing the session ends the
  // work while it waits.
  await jest.advanceTimersByTimeAsync(1000);
  await TRModule2.closeSession();
  await inTime(writing);
  expect([dialog(), getState().nfc.isConnectDisabled]).toEqual([false, false]);
});

test('counters and readings stay new when they are refreshed in turn, and after a failed refresh', async () => {
  await read();
  answer({ '3/16': [0, 0, 0, 77, ...zeros(20)], '3/6': [0, 3, 232, ...zeros(6)] });
  await road().refresh?.counters();
  await road().refresh?.readings();
  // With 3/16 refused the hours in 3/17 still arrive, but storing them would lose the known
  // cycles, so the whole refresh fails and 77 stays.
  for (const trouble of [refusing('3/16'), { moduleSignal: 'lost' }]) {
    for (const [name, value] of Object.entries(trouble)) bench.set(name, value);
    await inTime(Promise.resolve(road().refresh?.counters()));
    expect(board()?.diagnostics).toMatchObject({ lowHeatCycles: 77, currentBlowerValue: 1000 });
    expect(getState().nfc.statusModal).toMatchObject({ isVisible: true, title: 'Refresh Error' });
  }
});

describe('a newer recipe', () => {
  const recipe = newestRecipe();

  test('goes in chunks of 200 bytes', async () => {
    const written = await read({}, { deluxeRecipeOld: true });
    await inTime(road().updateRecipe());
    // Behind table and block come the count, the offset and the recipe length, 1 and 129 for 385.
    // The second chunk has 185 bytes from offset 200 and is filled up with 15 zeros.
    expect(written()).toEqual([
      [4, 9, 200, 0, 0, 1, 129, ...recipe.slice(0, 200)],
      [4, 9, 185, 0, 200, 1, 129, ...recipe.slice(200), ...zeros(15)],
    ]);
    expect([dialog(), board()?.recipe?.recipeVersion]).toEqual(['Successfully updated!', 6]);
  });

  // The last column shows how far each gets: no chunk when no style matches, one when the board
  // doesn't report it as taken, two when the version is still 5 at the end.
  test.each([
    ['is for another style of furnace', [0, 1, 0, 0, 0, 0, 6, ...Array(10).fill(99)], 0],
    ['is not taken', [0, 0, 0, 0, 0, 0, 6, recipe[120]], 1],
    ["doesn't show its version afterwards", [0, 200, 0, 0, 0, 0, 5, ...zeros(9), recipe[120]], 2],
  ])('that %s is cancelled', async (_, status, chunks) => {
    const written = await read({ '4/10': status }, { deluxeRecipeOld: true });
    await inTime(road().updateRecipe());
    expect([dialog(), written().length]).toEqual(['Update was cancelled.', chunks]);
  });

  test.each([
    ['4.10', false],
    ['', false],
    ['5.0', true],
    ['beta', true],
  ])('can go to software "%s": %s', async (version, can) => {
    await read();
    // Changed after the full read, so the answer is right only if the board is asked for its
    // version again.
    (furnace().plan as IndoorPlan).firmware.primaryControl.version = version;
    expect(await road().canUpdateRecipe()).toBe(can);
  });
});
