/*
 * Runs the reading and writing flows against a simulated board on the bench and compares what the
 * chip holds afterwards with what the store says. Most tests prepare a store and a board, spoil
 * something, such as the time at which the phone is taken away or the answers of the chip, and
 * then run a flow directly or through runTagTask. A flow called directly rejects with an error
 * code, while runTagTask turns the failure into a dialog. Two helpers repeat a flow with the break
 * one frame later each time until it goes through, so that each point of a write is covered. Store
 * and bench are shared, hence the reset before each test.
 */
import { makeStore } from '@/app/store/makeStore';
import { dispatch, getState } from '@/core/store/storeAccess';
import { bench } from '@/platform/bench.web';
import { withBoard } from '@/platform/nfc/index.web';
import type { SectionName } from '../../board/boardData';
import { isTagMemoryEmpty } from '../../board/isTagMemoryEmpty';
import { nfcTierMaps } from '../../board/maps/mapsByTier';
import type { RecipeSection } from '../../board/maps/recipe';
import {
  setNfcAllStagedData,
  setNfcBoardReplacementDetails,
  setNfcIsReplaceControlBoardFlow,
  setNfcModelSerial,
  setNfcReadable,
} from '../../board/nfcSlice';
import { lookupAndMapRecipe } from '../../board/replacementRecipe';
import { crcBytes } from '../../bytes/crc16';
import { reasonToUpdate } from '../../installer/recipe/recipeUpdate';
import { getOldBoardSettings } from '../../installer/replacement/boardReplacement';
import { setFactoryDefaultSettings } from '../../installer/settings/setFactoryDefaultSettings';
import { writeClearFaults, writeComponentSelfTest, writeInstallerSettings, writeNewRecipe } from './changeBoard';
import { fullRead, readOldBoard } from './readBoard';
import { writeReplaceControlBoard } from './replaceBoard';
import { runTagTask } from './runTagTask';
import { isWhole, updateCrc } from './tagFormat';

beforeEach(() => {
  // The bench keeps its switches from one test to the next, so those that the tests change are put
  // back here along with the store. For pullAwayAfter, null means that the phone stays in place.
  makeStore();
  bench.run('resetBoards');
  bench.set('nfcFrameTime', 0);
  bench.set('nfc', 'on');
  bench.set('board', 'twoStage');
  bench.set('boardPower', false);
  bench.set('foreignPassword', false);
  bench.set('phoneSystem', 'Android 16');
  bench.set('pullAwayAfter', null);
});

const nfcState = () => getState().nfc;
const dialog = () => nfcState().statusModal;
/**
 * Reads from the simulated board itself and not through a session, so an expectation sees what was
 * really written, whatever the store believes. Without a board the result is an empty array.
 */
const section = (name: SectionName) => withBoard((board) => board.read(name)) ?? [];
/**
 * Decodes with the maps of tier 1, so it suits the twoStage board but not the entry or deluxe
 * ones.
 */
const settings = () => nfcTierMaps[1]?.settings(section('installerSettings'));
const frames = () => bench.run('nfcFrames') as number[][];

/**
 * Builds one staged entry for each value under its id: { highCoolMode: 12 } becomes {
 * highCoolMode: { id: 'highCoolMode', label: '', value: 12, order: 1 } }.
 */
const stage = (values: Record<string, number>) =>
  dispatch(
    setNfcAllStagedData(
      Object.fromEntries(Object.entries(values).map(([id, value]) => [id, { id, label: '', value, order: 1 }])),
    ),
  );

/** All that a board remembers. */
const memory = () => withBoard((board) => JSON.stringify(board.chip.sectors));

/** From now on the chip stays in its sector, and doesn't say so. */
const missSelects = () =>
  withBoard(({ chip }) => {
    const { exchange } = chip;
    chip.exchange = (frame) => {
      // A sector select comes in two frames. The first is acknowledged with 0x0a, and the second,
      // the only one here of four bytes, succeeds by silence. Both answers thus look like success
      // although the chip hears of neither frame.
      if (frame[0] === 0xc2) return [0x0a];
      return frame.length === 4 ? undefined : exchange(frame);
    };
  });

/** Runs a flow as a screen does, and presses Retry where it fails. Tells whether it had to. */
async function untilDone(flow: () => Promise<unknown>, whenBroken?: () => void) {
  let isDone = false;
  const onDone = () => {
    isDone = true;
  };
  // runTagTask resolves after a failure too, so only onDone tells the two apart.
  await runTagTask(flow, { onDone });
  const neededRetry = !isDone;
  while (!isDone) {
    whenBroken?.();
    const retry = dialog().actions.primary;
    expect(retry?.label).toBe('Retry');
    // The press starts the next run but returns no promise to await, so the loop below watches the
    // dialog instead.
    retry?.action();
    // Ends at a visible dialog other than the one for scanning, so a run that succeeds has to show
    // one as well. Awaiting null lets only microtasks run, which is why a flow on the bench
    // mustn't wait for a timer here.
    while (!dialog().isVisible || dialog().title === 'Ready to Scan') await null;
  }
  return { neededRetry };
}

describe('reading', () => {
  test('gives the whole board', async () => {
    await fullRead();
    const { readable, writeable, lastRead, tier } = nfcState();
    expect(readable).toMatchObject({
      factory: { ixtelSerial: 'CB2240100157', furnaceModel: '73QZK-A040-10L1A', furnaceSerial: '4023A71862' },
      recipe: { recipeNumber: 10, recipeVersion: 3 },
      installerSettings: { highCoolMode: 17, orientation: 1 },
      diagnostics: { recentFaults: [331, 321, 141, 0, 0, 0, 0], highHeatHours: 742, daysInService: 1204 },
    });
    // The lengths are in bytes and follow the order of the keys in writeable, so a section that
    // changes its place there changes this list.
    expect(Object.values(writeable ?? {}).map((image) => image.length)).toEqual([160, 160, 80, 32, 320, 112]);
    expect([lastRead?.tagId, tier]).toEqual(['04A1B2C3D4E580', 1]);
    expect(isTagMemoryEmpty()).toBe(false);
  });

  test('knows a new spare board, and a board without maps', async () => {
    bench.set('board', 'spareDeluxe');
    await fullRead();
    expect(isTagMemoryEmpty()).toBe(true);
    bench.set('board', 'norvo');
    await fullRead();
    const { headerInfo, ...sections } = nfcState().readable ?? {};
    expect(headerInfo?.compatibility).toBe(3);
    // An empty list is truthy and would pass the filter, so for a board without maps not even
    // damaged may be set. The raw bytes are kept all the same, as the next expectation shows.
    expect(Object.values(sections).filter(Boolean)).toEqual([]);
    expect(nfcState().writeable?.recipe).toHaveLength(160);
  });

  test('that breaks off leaves the last board as it was', async () => {
    await fullRead();
    const { readable, tier } = nfcState();
    bench.set('board', 'lowNox');
    // Breaks in the middle of the read of a second, different board. Nothing of it may reach the
    // store before the read is complete, or the sections of two boards would be mixed.
    bench.set('pullAwayAfter', 12);
    await expect(fullRead()).rejects.toMatchObject({ error: 'read' });
    expect(nfcState()).toMatchObject({ readable, tier });
  });

  test('never takes the pages of the wrong sector for faults', async () => {
    // The fault records start in the second sector. When the select gets lost, the same page
    // numbers give bytes of the first sector, and the read has to notice that.
    missSelects();
    await expect(fullRead()).rejects.toMatchObject({ error: 'read' });
  });

  test.each(['lowNox', 'twoStage', 'modulating', 'twoStageDeluxe', 'lowNoxDeluxe'])(
    'finds the %s board whole',
    async (board) => {
      bench.set('board', board);
      await fullRead();
      expect(nfcState().readable?.damaged).toEqual([]);
    },
  );

  test('an old board for its settings stores nothing', async () => {
    // The result goes to the caller alone. If it went to the store, the old board would pass for
    // the one that is being worked on.
    expect((await readOldBoard()).readable.installerSettings?.highCoolMode).toBe(17);
    expect(nfcState().readable).toBeNull();
  });
});

describe('each failure says what to do', () => {
  test.each<[string, () => void, { title: string; message: RegExp; buttons: string[] } | undefined]>([
    [
      'NFC off',
      () => bench.set('nfc', 'off'),
      { title: 'NFC Disabled', message: /^Turn on NFC/, buttons: ['Settings', 'Cancel'] },
    ],
    [
      'a powered board',
      () => withBoard(() => bench.set('boardPower', true)),
      { title: 'Error', message: /must be powered off/, buttons: ['OK'] },
    ],
    [
      'a powered board after a reset of the bench',
      () => {
        // Here the power comes on before the reset, unlike in beforeEach: resetting the contents
        // of the boards mustn't switch it off.
        bench.set('boardPower', true);
        bench.run('resetBoards');
      },
      { title: 'Error', message: /must be powered off/, buttons: ['OK'] },
    ],
    [
      'a board with another password',
      () => bench.set('foreignPassword', true),
      { title: 'Error', message: /authenticating/, buttons: ['OK'] },
    ],
    [
      'a damaged header',
      () => withBoard(({ chip }) => chip.sectors[0].splice(0xd8 * 4 + 6, 1, 99)),
      { title: 'Error', message: /^NFC chip unreadable/, buttons: ['OK'] },
    ],
    [
      'a deluxe board on Android 10',
      () => {
        bench.set('phoneSystem', 'Android 10');
        bench.set('board', 'modulating');
      },
      { title: 'Furnace type not supported', message: /Android OS 11/, buttons: ['OK'] },
    ],
    [
      'a phone taken away',
      () => bench.set('pullAwayAfter', 9),
      { title: 'Error', message: /while reading/, buttons: ['Retry', 'Cancel'] },
    ],
  ])('%s', async (_, spoil, expected) => {
    spoil();
    // Doesn't reject, since runTagTask catches the failure. The dialog it leaves in the store is
    // what the table describes.
    await runTagTask(fullRead);
    const { isVisible, title, message, actions } = dialog();
    expect({ isVisible, title, buttons: Object.values(actions).map((button) => button?.label) }).toEqual({
      isVisible: true,
      title: expected?.title,
      buttons: expected?.buttons,
    });
    expect(message).toMatch(expected?.message ?? /$/);
    // The connect button is locked while a task runs, and a failure has to release it just as a
    // success does.
    expect(nfcState().isConnectDisabled).toBe(false);
  });

  test.each([
    ['a cancel', 1, () => dialog().actions.primary?.action(), false],
    ['no board in time, after a mid board', 1, () => bench.run('timeOutNfc'), false],
    ['no board in time, after an entry board', 0, () => bench.run('timeOutNfc'), true],
  ])('%s', async (_, tier, end, hasDialog) => {
    // What a time-out says depends on the tier of the board read before. After an entry board,
    // tier 0, it brings the hint that the board must be powered off; after a mid board, tier 1,
    // the dialog just closes.
    bench.set('board', tier === 1 ? 'twoStage' : 'lowNox');
    await fullRead();
    // With no board in reach the session stays open until the test ends it. For the same reason
    // the read below isn't awaited at once.
    bench.set('board', null);
    const reading = runTagTask(fullRead);
    while (!dialog().isVisible) await null;
    expect([dialog().title, nfcState().isConnectDisabled]).toEqual(['Ready to Scan', true]);

    // A second tap changes nothing.
    await runTagTask(fullRead);
    expect(dialog().title).toBe('Ready to Scan');

    end();
    await reading;
    expect([dialog().isVisible, nfcState().isConnectDisabled]).toEqual([hasDialog, false]);
    if (hasDialog) expect(dialog().message).toMatch(/must be powered off/);
  });
});

describe('changing settings', () => {
  test('changes these bytes and no others', async () => {
    await fullRead();
    const before = settings();
    // ratSatSelection goes from 1 to 2, and unknownSetting has no place in the map: it has to be
    // passed over without an error and without touching a byte.
    stage({ highCoolMode: 12, orientation: 0, ratSatSelection: 2, unknownSetting: 9 });
    await writeInstallerSettings();
    const after = { ...before, highCoolMode: 12, orientation: 0, ratSatSelection: 2 };
    expect([settings(), nfcState().readable?.installerSettings]).toEqual([after, after]);
    expect(isWhole(section('installerSettings'))).toBe(true);
  });

  test('never touches another board', async () => {
    await fullRead();
    stage({ highCoolMode: 12 });
    bench.set('board', 'quietTwoStage');
    // A snapshot as text, so that later writes to the chip can't change it and toBe compares the
    // contents.
    const other = memory();
    await runTagTask(writeInstallerSettings);
    expect(dialog().message).toMatch(/^This is not the control board that was read/);
    expect(memory()).toBe(other);

    // Back at the board that was read, the flow runs without staging again: the refused attempt
    // has to leave 12 staged.
    bench.set('board', 'twoStage');
    expect(settings()?.highCoolMode).toBe(17);
    await untilDone(writeInstallerSettings);
    expect(settings()?.highCoolMode).toBe(12);
  });

  test('writes nothing for a value that no byte holds', async () => {
    await fullRead();
    stage({ highCoolMode: 300 });
    const before = memory();
    // A byte ends at 255, so 300 has to be refused before the first frame that writes. Found out
    // later, it would leave a torn section.
    await expect(writeInstallerSettings()).rejects.toMatchObject({ error: 'write' });
    expect(memory()).toBe(before);
  });

  test('shows no error after a cancel just before the first write', async () => {
    await fullRead();
    stage({ highCoolMode: 12 });
    const before = memory();
    withBoard(({ chip }) => {
      const { exchange } = chip;
      chip.exchange = (frame) => {
        // Frame 0x3a reads from the page in its second byte. Page 26 * 4 = 104 is byte 416 of the
        // sector, where the settings start, so the user cancels during the last look at them
        // before the write. The frame itself is still answered.
        if (frame[0] === 0x3a && frame[1] === 26 * 4) dialog().actions.primary?.action();
        return exchange(frame);
      };
    });
    await runTagTask(writeInstallerSettings);
    expect([dialog().isVisible, memory()]).toEqual([false, before]);
  });

  test.each([
    ['acknowledges and forgets', 0xa2, [0x0a]],
    ['refuses', 0xa2, [0x00]],
    ['whose sector select is refused', 0xc2, [0x00]],
  ])('is no success on a chip that %s', async (_, command, answer) => {
    await fullRead();
    stage({ highCoolMode: 12 });
    withBoard(({ chip }) => {
      const { exchange } = chip;
      // Installed after the read, so that only the write meets the altered chip. The frame never
      // reaches the real exchange; a write that is acknowledged with 0x0a and then forgotten can
      // be found out only by reading back.
      chip.exchange = (frame) => (frame[0] === command ? answer : exchange(frame));
    });
    await runTagTask(writeInstallerSettings);
    expect(dialog()).toMatchObject({ title: 'Error', actions: { primary: { label: 'Retry' } } });
    // The store goes on showing 17, the value on the chip, and not the 12 that was asked for.
    expect(nfcState().readable?.installerSettings?.highCoolMode).toBe(17);
  });

  test('can be broken off by the user only while nothing is being written', async () => {
    await fullRead();
    const seen: string[] = [];
    const session = runTagTask(writeInstallerSettings);
    while (dialog().isVisible === false) await null;
    while (dialog().title === 'Ready to Scan' && nfcState().statusModal.isVisible) {
      // Frame 0xa2 is a write, so the last frame on the bench tells which phase the session is in.
      // The loop takes a sample after each microtask until the scanning dialog goes away.
      const isWriting = frames().at(-1)?.[0] === 0xa2;
      const hasButton = Boolean(dialog().actions.primary);
      seen.push(`${isWriting ? 'writing' : 'reading'}, ${hasButton ? 'a button' : 'no button'}`);
      await null;
    }
    await session;
    expect(seen).toContain('writing, no button');
    expect(seen[0]).toBe('reading, a button');
  });
});

describe('a phone taken away at any frame leaves nothing that a Retry does not heal', () => {
  /** Before these two frames are through, the app only says that it couldn't open the board. */
  const openingFrames = 2;

  async function pulledAwayEverywhere(
    prepare: () => Promise<void>,
    flow: () => Promise<unknown>,
    check: { whenBroken?: () => void; atTheEnd: () => void },
  ) {
    // Has no upper limit, since the number of frames in a flow isn't fixed here. The loop ends in
    // the first round without a Retry, when the break lies behind the last frame of the flow.
    for (let frame = openingFrames; ; frame++) {
      // Each round has to start from the same contents, or it would find the board already changed
      // by the round before.
      bench.run('resetBoards');
      await prepare();
      // Set after the preparation, whose own read must go through.
      bench.set('pullAwayAfter', frame);
      const { neededRetry } = await untilDone(flow, check.whenBroken);
      check.atTheEnd();
      if (!neededRetry) return;
    }
  }

  test('settings', () =>
    pulledAwayEverywhere(
      async () => {
        bench.set('pullAwayAfter', null);
        await fullRead();
        stage({ highCoolMode: 12, orientation: 0 });
      },
      writeInstallerSettings,
      {
        atTheEnd: () => {
          // ratSatSelection wasn't staged and has to keep its 1 through each break and retry.
          expect(settings()).toMatchObject({ highCoolMode: 12, orientation: 0, ratSatSelection: 1 });
          expect(isWhole(section('installerSettings'))).toBe(true);
        },
      },
    ));

  test('a recipe update', () =>
    pulledAwayEverywhere(
      async () => {
        bench.set('pullAwayAfter', null);
        await fullRead();
      },
      writeNewRecipe,
      {
        // Checked after each failed attempt, before Retry is pressed: the two copies may differ,
        // but at no break may both be torn.
        whenBroken: () => expect(isWhole(section('recipe')) || isWhole(section('recipeBackup'))).toBe(true),
        atTheEnd: () => {
          expect(section('recipe')).toEqual(section('recipeBackup'));
          expect(nfcState().readable?.recipe).toMatchObject({ recipeVersion: 4, highCoolMode: { maxAvailable: 24 } });
        },
      },
    ));

  test('a replacement board', () =>
    pulledAwayEverywhere(replace('73QZK-A040-10L1A', 'spareMid', { highCoolMode: 12 }), writeReplaceControlBoard, {
      atTheEnd: () => {
        // Only highCoolMode was staged. The other two settings have to be right without it.
        expect(nfcState().readable).toMatchObject({
          factory: { ixtelSerial: 'CB2261900002', furnaceModel: '73QZK-A040-10L1A', furnaceSerial: '4023A71862' },
          recipe: { recipeNumber: 10, recipeVersion: 4 },
          installerSettings: { highCoolMode: 12, highHeatMode: 14, gToggleCFN2: 2 },
        });
        expect(isTagMemoryEmpty()).toBe(false);
      },
    }));
});

/** What the menu and the settings screen have done before a replacement board is written. */
function replace(model: string, board: string, staged: Record<string, number> = {}) {
  // Returns the preparation instead of running it, so that a table or a loop can run it again for
  // each round. A model without a recipe leaves null as the details.
  return async () => {
    makeStore();
    bench.set('pullAwayAfter', null);
    bench.set('board', board);
    dispatch(setNfcIsReplaceControlBoardFlow(true));
    dispatch(setNfcModelSerial({ model, serial: '4023A71862' }));
    dispatch(setNfcBoardReplacementDetails(lookupAndMapRecipe({ model })?.details ?? null));
    stage(staged);
  };
}

describe('a phone taken away at any frame, and a fresh start afterwards', () => {
  const damaged = () => nfcState().readable?.damaged ?? [];

  async function startAfresh() {
    // A new store forgets the last read and what was staged, as a restart of the app does. What
    // the tests see after it can come only from the chip.
    makeStore();
    bench.set('pullAwayAfter', null);
    await fullRead();
  }

  /** Calls `next` after each way in which the flow can break off, and once after it has gone through. */
  async function afterEveryBreak(
    prepare: () => Promise<void>,
    flow: () => Promise<unknown>,
    next: () => Promise<void>,
  ) {
    for (let frame = 2, isThrough = false; !isThrough; frame++) {
      bench.run('resetBoards');
      await prepare();
      bench.set('pullAwayAfter', frame);
      // The rejection is turned into false here, so a broken flow only means another round. Once
      // it resolves, next still runs before the loop ends.
      isThrough = await flow().then(
        () => true,
        () => false,
      );
      await startAfresh();
      await next();
    }
  }

  const staging = (values: Record<string, number>) => async () => {
    await startAfresh();
    stage(values);
  };

  describe.each([
    ['lowNox', '', ''],
    ['twoStage', '73QZK-A040-10L1A', 'spareMid'],
    ['modulating', '77ZQX-A060-10N1A', 'spareDeluxe'],
  ])('%s', (board, model, spare) => {
    beforeEach(() => bench.set('board', board));

    const settingsFlows: [string, () => Promise<void>, () => Promise<unknown>][] = [
      ['a change', staging({ highCoolMode: 5, coolingBlowerOffDelay: 30, orientation: 1 }), writeInstallerSettings],
      ['a self test', startAfresh, writeComponentSelfTest],
    ];
    // The entry board has no spare in the table and so gets only the two flows above.
    if (spare) settingsFlows.push(['a replacement', replace(model, spare), writeReplaceControlBoard]);

    test.each(settingsFlows)('settings torn by %s are sealed only as they are shown', async (_, prepare, flow) => {
      let repairs = 0;
      await afterEveryBreak(prepare, flow, async () => {
        // A replacement that broke off may leave a board that counts as new. It has no settings to
        // show or repair.
        if (isTagMemoryEmpty()) return;
        const isTorn = !isWhole(section('installerSettings'));
        expect(damaged()).toEqual(isTorn ? ['installerSettings'] : []);
        if (!isTorn) return;
        const [before, shown] = [memory(), nfcState().readable?.installerSettings];
        // A self test changes a single setting, but it would also renew the CRC over torn bytes
        // that the user hasn't confirmed. So it is refused and leaves the chip as it is.
        await expect(writeComponentSelfTest()).rejects.toMatchObject({ error: 'damagedSettings' });
        expect(memory()).toBe(before);
        // Goes through because the damage was already known from the last read and the settings
        // were shown with it. With nothing staged it writes the values as shown; only a pending
        // request for a self test is dropped.
        await writeInstallerSettings();
        expect(nfcState().readable?.installerSettings).toEqual({ ...shown, componentTestActivation: 0 });
        expect(damaged()).toEqual([]);
        repairs++;
      });
      // Guards the test itself: if the early returns above skipped nearly all rounds, nothing
      // would have been checked.
      expect(repairs).toBeGreaterThan(3);
    });

    test('torn fault records are told, and the next clearing heals them', () =>
      afterEveryBreak(
        startAfresh,
        () => writeClearFaults('counts'),
        async () => {
          expect(damaged()).toEqual(isWhole(section('diagnostics')) ? [] : ['diagnostics']);
          // Clearing the counts is allowed on torn records and makes them whole again, while
          // clearing only the recent faults is refused in that state.
          await writeClearFaults('counts');
          expect(damaged()).toEqual([]);
        },
      ));
  });

  test('a used board that becomes a replacement never passes for a furnace made of two', async () => {
    const furnace = () => {
      const { recipe, factory, installerSettings } = nfcState().readable ?? {};
      const rest = `recipe ${recipe?.recipeNumber}, ${factory?.furnaceModel}`;
      // The cooling value appears only where nothing is damaged, so a line never shows a setting
      // from a torn section as if it counted.
      return `${rest}, ${damaged().join() || `cooling ${installerSettings?.highCoolMode}`}`;
    };
    const seen = new Set<string>();
    await afterEveryBreak(replace('73QZK-A040-12N1A', 'twoStage'), writeReplaceControlBoard, async () => {
      seen.add(isTagMemoryEmpty() ? 'a new board' : furnace());
    });
    // A Set keeps the order in which its entries first came, so the list also proves the order of
    // the writes. The old settings are torn first, then the board passes for a new one, then
    // recipe 14 and its model are there, and the settings become whole last. No entry joins recipe
    // 10 with the new model.
    expect([...seen]).toEqual([
      'recipe 10, 73QZK-A040-10L1A, cooling 17',
      'recipe 10, 73QZK-A040-10L1A, installerSettings',
      'a new board',
      'recipe 14, 73QZK-A040-12N1A, installerSettings',
      'recipe 14, 73QZK-A040-12N1A, cooling 20',
    ]);
  });

  test('a recipe update is offered until both copies are new, and one of them stays whole', () =>
    afterEveryBreak(startAfresh, writeNewRecipe, async () => {
      if (reasonToUpdate(nfcState())) {
        // A second attempt that breaks off as well mustn't end the offer, or the two copies could
        // stay different for good.
        bench.set('pullAwayAfter', 40);
        await expect(writeNewRecipe()).rejects.toMatchObject({ error: 'write' });
        await startAfresh();
        expect(reasonToUpdate(nfcState())).toBeDefined();
        await writeNewRecipe();
      }
      expect(section('recipeBackup')).toEqual(section('recipe'));
      expect(nfcState().readable).toMatchObject({ recipe: { recipeNumber: 10, recipeVersion: 4 }, damaged: [] });
    }));
});

describe('a damaged board', () => {
  const damage = (...names: SectionName[]) => {
    for (const name of names) bench.run('damageSection', name);
  };

  // Writes one byte and a matching CRC, so the section is whole but no longer the one that was
  // read. In the recipe, byte 3 is the low byte of the number and byte 5 that of the version: 14
  // there makes it another model's recipe, 9 a newer one.
  const change = (name: SectionName, at: number, byte: number) => () =>
    withBoard((board) => board.write(name, updateCrc(section(name).with(at, byte))));

  test.each<[string, SectionName, () => void, () => Promise<void>, string]>([
    ['damaged', 'installerSettings', () => damage('installerSettings'), writeInstallerSettings, 'damagedSettings'],
    ['damaged', 'installerSettings', () => damage('installerSettings'), writeComponentSelfTest, 'damagedSettings'],
    ['damaged', 'diagnostics', () => damage('diagnostics'), () => writeClearFaults('recent'), 'damagedRecords'],
    ["another model's", 'recipe', change('recipe', 3, 14), writeNewRecipe, 'changedBoard'],
    ['newer', 'recipe', change('recipe', 5, 9), writeNewRecipe, 'changedBoard'],
  ])('or one with %s %s since the read is shown anew, not written', async (_, name, spoil, flow, error) => {
    await fullRead();
    // Spoilt only after the read, so the store still takes the board for whole and the flow has to
    // find out by itself.
    spoil();
    const before = memory();
    await expect(flow()).rejects.toMatchObject({ error });
    // The chip is untouched, but the store now holds the section as it is, so that the user
    // decides on the present state next time.
    expect([memory(), nfcState().writeable?.[name]]).toEqual([before, section(name)]);
  });

  test.each([
    ['among the writes', [10]],
    ['in the closing read', [20]],
    ['in the closing read, and another before its first page', [20, 5]],
  ])('keeps nothing of a change that broke off %s and was then given up', async (_, breaks) => {
    await fullRead();
    const before = settings();
    for (const [attempt, frame] of breaks.entries()) {
      // Stages 9 and then 10. The first attempt reaches the chip although it is reported as
      // failed, and the second breaks before it writes, so the chip holds 9 afterwards.
      stage({ highHeatMode: 9 + attempt });
      bench.set('pullAwayAfter', frame);
      await expect(writeInstallerSettings()).rejects.toMatchObject({ error: 'write' });
    }
    expect(settings()?.highHeatMode).toBe(9);
    // Staging replaces the whole set, so highHeatMode is given up. The next write still has to
    // take the 9 back off the chip and leave only the new orientation.
    stage({ orientation: 0 });
    await writeInstallerSettings();
    expect(settings()).toEqual({ ...before, orientation: 0 });
  });

  test.each([
    ['after a change broke off', [11]],
    ['and then put back, after each of two attempts broke off', [11, 17]],
  ])('keeps what was set at the furnace %s', async (_, values) => {
    await fullRead();
    stage({ orientation: 0 });
    for (const highCoolMode of values) {
      bench.set('pullAwayAfter', 20);
      await expect(writeInstallerSettings()).rejects.toMatchObject({ error: 'write' });
      // Plays a change made at the furnace between two attempts: byte 4 of the settings is
      // highCoolMode, and the CRC is renewed with it.
      withBoard((board) =>
        board.write('installerSettings', updateCrc(section('installerSettings').with(4, highCoolMode))),
      );
    }
    await writeInstallerSettings();
    // In the second case the last value is 17, the same as before the first attempt. It must still
    // win over the 11 that was seen in between.
    expect(settings()).toMatchObject({ highCoolMode: values.at(-1), orientation: 0 });
  });

  test('gets no CRC over half-cleared counts when its recent faults are cleared', async () => {
    await fullRead();
    bench.set('pullAwayAfter', 70);
    await expect(writeClearFaults('counts')).rejects.toMatchObject({ error: 'write' });
    // Clearing the recent faults leaves the counts alone but renews the CRC, and that would make
    // half-cleared counts look whole.
    await expect(writeClearFaults('recent')).rejects.toMatchObject({ error: 'damagedRecords' });
  });

  test.each([0, 16, 0xffff])('with settings of length %i gets 32 bytes of them', async (length) => {
    const before = section('installerSettings');
    // The section starts with its length, high byte first: 16 is written as 0 and 16. The result
    // must equal the section from before, so the write goes by 32 bytes whatever this field says.
    withBoard(({ chip }) => chip.sectors[0].splice(26 * 16, 2, length >> 8, length & 255));
    await fullRead();
    await writeInstallerSettings();
    expect(section('installerSettings')).toEqual(before);
  });

  test.each([0, 64, 317, 0xffff])('with fault records of length %i is not written', async (length) => {
    // The fault records start at the first byte of the second sector, also with their length: 317
    // becomes 1 and 61. Unlike with the settings, a wrong length stops the write here, and the
    // dialog offers OK instead of Retry.
    withBoard(({ chip }) => chip.sectors[1].splice(0, 2, length >> 8, length & 255));
    await fullRead();
    const before = memory();
    await runTagTask(() => writeClearFaults('counts'));
    expect(dialog()).toMatchObject({
      message: expect.stringMatching(/records are damaged/),
      actions: { primary: { label: 'OK' } },
    });
    expect(memory()).toBe(before);
  });

  test('keeps its one whole recipe when the repair breaks off', async () => {
    damage('recipeBackup');
    await fullRead();
    // Breaks off during the repair of the damaged backup. The whole copy mustn't be touched before
    // the other one is whole again.
    bench.set('pullAwayAfter', 40);
    await expect(writeNewRecipe()).rejects.toMatchObject({ error: 'write' });
    expect(isWhole(section('recipe'))).toBe(true);
  });

  test('without a whole copy of its recipe gets no other', async () => {
    damage('recipe', 'recipeBackup');
    // Sets the number to 10 and the version to 0, which by itself would look like a recipe due for
    // an update. With both copies torn that number proves nothing, so no update is offered or
    // written.
    withBoard(({ chip }) => chip.sectors[0].splice(16 + 2, 4, 0, 10, 0, 0));
    await fullRead();
    expect(reasonToUpdate(nfcState())).toBeUndefined();
    await expect(writeNewRecipe()).rejects.toMatchObject({ error: 'write' });
  });

  test.each<[SectionName[]]>([[['installerSettings']], [['recipe', 'recipeBackup']]])(
    'gives a new one no settings: %j',
    async (names) => {
      await replace('73QZK-A040-10L1A', 'twoStage')();
      damage(...names);
      // The twoStage board plays the old one here. One torn section is enough to copy nothing, as
      // settings without a whole recipe can't be judged either.
      await getOldBoardSettings();
      expect(dialog().message).toMatch(/settings were not copied/);
      expect(nfcState().stagedData).toEqual({});
    },
  );
});

describe('replacing a board', () => {
  test.each([
    ['a board of another tier', replace('73QZK-A040-10L1A', 'spareDeluxe'), /compatible replacement board/],
    ['a model without a recipe', replace('unknown', 'spareMid'), /error occurred while writing/],
  ])('writes nothing for %s', async (_, prepare, message) => {
    await prepare();
    const before = memory();
    await runTagTask(writeReplaceControlBoard);
    expect(dialog().message).toMatch(message);
    expect(memory()).toBe(before);
  });

  test('refuses the old board, also after the spare was read by mistake', async () => {
    await replace('73QZK-A040-10L1A', 'twoStage')();
    await readOldBoard();
    bench.set('board', 'spareMid');
    // The second read mustn't make the app forget the first board. If only the latest read
    // counted, the old board would now be accepted as the replacement.
    await readOldBoard();
    bench.set('board', 'twoStage');
    const before = memory();
    await runTagTask(writeReplaceControlBoard);
    expect(dialog().message).toMatch(/^This is the old control board/);
    expect(memory()).toBe(before);

    bench.set('board', 'spareMid');
    // Passes if it doesn't reject: the spare stays usable although it was once read as an old
    // board.
    await writeReplaceControlBoard();
  });

  test('writes nothing when the chip misses the way back to the first sector', async () => {
    await replace('73QZK-A040-10L1A', 'spareMid')();
    withBoard(({ chip }) => {
      // Factory data and settings move to the second sector.
      const header = chip.sectors[0]
        .slice(0xd8 * 4, 0xd8 * 4 + 30)
        .with(10, 90)
        .with(12, 95);
      // The header is 30 bytes and a CRC of two. Without a renewed CRC the flow would stop at a
      // corrupt header and never get to the sectors.
      chip.sectors[0].splice(0xd8 * 4, 32, ...header, ...crcBytes(header));
      const { exchange } = chip;
      let hasLeft = false;
      chip.exchange = (frame) => {
        const isSelect = frame.length === 4;
        hasLeft ||= isSelect && frame[0] === 1;
        // Once the second sector has been selected, each later select is turned into another one
        // for it. The chip answers as usual but doesn't go back, so writes meant for the first
        // sector would land in the second.
        return exchange(isSelect && hasLeft ? [1, 0, 0, 0] : frame);
      };
    });
    const before = memory();
    await expect(writeReplaceControlBoard()).rejects.toMatchObject({ error: 'write' });
    expect(memory()).toBe(before);
  });

  test('never writes the hyphens that stand for no serial number', async () => {
    await replace('77ZQX-A060-10N1A', 'spareDeluxe')();
    // 45 is the character code of the hyphen. The 20 bytes at block 32 are the serial number in
    // the factory data, which has to end up as zeros.
    withBoard(({ chip }) => chip.sectors[0].splice(32 * 16, 20, ...Array(20).fill(45)));
    await writeReplaceControlBoard();
    expect(section('factory').slice(0, 20)).toEqual(Array(20).fill(0));
  });
});

describe('after the furnace has run since the last read', () => {
  test.each([
    ['entry', 'lowNox', 80, 180],
    ['mid', 'twoStage', 136, 236],
    ['deluxe', 'modulating', 210, 274],
  ])('clearing the fault counts of the %s board keeps its new hours', async (_, board, first, end) => {
    bench.set('board', board);
    await fullRead();
    const { highHeatHours = 0, recentFaults } = nfcState().readable?.diagnostics ?? {};
    bench.run('runFurnace');
    // Taken from the chip after the furnace has run, so it already has the new hours that the
    // store doesn't know. Writing back the image from the last read would lose them.
    const before = section('diagnostics');
    await writeClearFaults('counts');
    expect(nfcState().readable?.diagnostics).toMatchObject({ highHeatHours: highHeatHours + 1, recentFaults });
    // All but the counts and the CRC at the end.
    const cleared = before.map((byte, index) => (index >= first && index < end ? 0 : byte));
    expect(section('diagnostics').slice(0, -2)).toEqual(cleared.slice(0, -2));
    expect(isWhole(section('diagnostics'))).toBe(true);
  });

  test('nothing is written when the chip has missed the change of sector', async () => {
    await fullRead();
    const before = memory();
    // Comes after the read, so only the write meets the stuck chip. Its frames would otherwise
    // clear pages of the first sector.
    missSelects();
    await expect(writeClearFaults('counts')).rejects.toMatchObject({ error: 'write' });
    expect(memory()).toBe(before);
  });

  test('clearing the recent faults leaves the counts', async () => {
    await fullRead();
    const { faultCounts, historicalFaults } = nfcState().readable?.diagnostics ?? {};
    await writeClearFaults('recent');
    expect(nfcState().readable?.diagnostics).toMatchObject({
      recentFaults: Array(7).fill(0),
      faultCounts,
      historicalFaults,
    });
  });
});

test.each(['lowNox', 'twoStage', 'modulating'])('the %s board runs a requested self test once', async (board) => {
  bench.set('board', board);
  await fullRead();
  await runTagTask(writeComponentSelfTest, { notice: 'selfTestSent' });
  expect(dialog().message).toBe('Run self test request sent');
  expect(nfcState().readable?.installerSettings?.componentTestActivation).toBe(0xa5);
  // Runs twice on purpose: the first run carries out the request and takes it back, so the second
  // finds nothing to do. The last read shows the 0 that the board itself has put there.
  bench.run('runFurnace');
  bench.run('runFurnace');
  expect(withBoard(({ selfTests }) => selfTests())).toBe(1);
  await fullRead();
  expect(nfcState().readable?.installerSettings?.componentTestActivation).toBe(0);
});

test('factory defaults are staged beneath what the user has chosen', async () => {
  await fullRead();
  // With both values at 0 in the recipe, the defaults for them have to come out as 2 and 3.
  const recipe = { ...nfcState().readable?.recipe, gToggleCFN2: 0, gToggleCFN3: 0 } as RecipeSection;
  dispatch(setNfcReadable({ recipe }));
  stage({ highCoolMode: 12 });
  setFactoryDefaultSettings();
  // highCoolMode keeps the 12 of the user, but gets its proper label and order 3 in place of the
  // filler that stage gave it.
  expect(nfcState().stagedData).toMatchObject({
    highHeatMode: { label: 'Heating Airflow', value: 14, order: 1 },
    highCoolMode: { label: 'Cooling Airflow', value: 12, order: 3 },
    heatingBlowerOffDelay: { value: 140 },
    orientation: { value: 0 },
    gToggleCFN2: { value: 2 },
    gToggleCFN3: { value: 3 },
  });
});
