/*
 * Runs the report from a simulated board read to the finished PDF and checks the texts by where
 * they are drawn. A spy on the PDF library records each text with its page and both ends, while
 * the real drawing goes on. The tests share one store, one bench and one report file, so each
 * reads the board it needs first, and those that set a note clear it at the end.
 */
import { PDFDocument, PDFPage } from '@cantoo/pdf-lib';
import { Settings } from 'luxon';
import { makeStore } from '@/app/store/makeStore';
import type { RootState } from '@/core/store/rootState';
import { dispatch, getState } from '@/core/store/storeAccess';
import { bench } from '@/platform/bench.web';
import { files } from '@/platform/files';
import * as share from '@/platform/share';
import { setNfcConfigurationNote, setNfcReadable } from '../../board/nfcSlice';
import { fullRead } from '../../nfc/tag/readBoard';
import { generatePdf, shareConfigurationReport } from './configurationReport';
import { generateDeviceSettings } from './UnitInfo';

// The result isn't kept; the tests reach the store through dispatch and getState.
makeStore();
bench.set('nfcFrameTime', 0);
/**
 * Has to equal the path in configurationReport.ts, which doesn't export it. With another path, the
 * last check of this suite would pass without proving that the report is gone.
 */
const path = 'pdf_documents_for_sharing/VivuravIroReport.pdf';

/**
 * The returned state is a snapshot. A test that dispatches afterwards has to call getState again
 * to see the change.
 */
async function read(board: string): Promise<RootState> {
  bench.set('board', board);
  await fullRead();
  return getState();
}

/** Every text of the report with its place. */
async function textsOf(state: RootState) {
  const pages: PDFPage[] = [];
  const texts: { text: string; page: number; x: number; y: number; right: number }[] = [];
  // Kept before the spy takes its place, so that the mock can call the real method and not itself.
  const draw = PDFPage.prototype.drawText;
  // A plain function, not an arrow, because `this` is the page drawn on.
  const spy = jest.spyOn(PDFPage.prototype, 'drawText').mockImplementation(function (this: PDFPage, text, options) {
    // Pages are numbered in the order in which they first get a text, and one without text
    // wouldn't be counted.
    if (!pages.includes(this)) pages.push(this);
    const { x = 0, y = 0, size = 0, font } = options ?? {};
    // Character by character, as it is drawn: without kerning.
    const right = [...text].reduce((end, character) => end + (font?.widthOfTextAtSize(character, size) ?? 0), x);
    texts.push({ text, page: pages.indexOf(this), x, y, right });
    return draw.call(this, text, options);
  });
  await generatePdf(state);
  spy.mockRestore();
  return { texts, pages };
}

// A page is 100 + 10 * units wide and 230 + 10 * units high, so its height is its width + 130 for
// each board. For twoStage, 98 units give 1080.
test.each([
  ['twoStage', 980 + 100, ['Past 24 Hours', 'Burner rollout switch open - reset', '4023A71862']],
  ['lowNox', 960 + 60, ['No Fault History data to display', '0524A20319']],
  ['modulating', 1050 + 80, ['Past 24 Hours', '15 - 860', 'Inducer Boost']],
])('the report of %s is one page that tells of its furnace', async (board, width, expected) => {
  const { texts, pages } = await textsOf(await read(board));
  expect(pages).toHaveLength(1);
  expect(pages[0]?.getSize()).toEqual({ width, height: width + 130 });
  expect(texts.map(({ text }) => text)).toEqual(expect.arrayContaining(expected));
});

test('the report tells its time in English, also on a phone in Arabic', async () => {
  // The real options are read before the spy is set, and only the locale is replaced.
  const phone = { ...new Intl.DateTimeFormat().resolvedOptions(), locale: 'ar-EG' };
  jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions').mockReturnValue(phone);
  // Luxon remembers the system locale, so its caches are cleared for the mocked one to count, and
  // again after the restore so that later tests don't inherit Arabic.
  Settings.resetCaches();
  const { texts } = await textsOf(await read('lowNox'));
  jest.restoreAllMocks();
  Settings.resetCaches();
  expect(texts.map(({ text }) => text)).toContainEqual(expect.stringMatching(/^\d+:\d\d [AP]M$/));
});

test('the report of a damaged board says so, and only that one', async () => {
  // Takes the state anew on each call, so it can be used before and after the dispatch.
  const warnings = async () => (await textsOf(getState())).texts.filter(({ text }) => text.startsWith('Damaged'));
  const { readable } = (await read('lowNox')).nfc;
  expect(await warnings()).toEqual([]);
  dispatch(setNfcReadable({ ...readable, damaged: ['installerSettings', 'diagnostics'] }));
  expect(await warnings()).toMatchObject([{ text: expect.stringContaining('installer settings, fault records') }]);
});

test('every fault is printed, on further pages if need be, and nothing leaves the page', async () => {
  const state = await read('manyFaults');
  const { texts, pages } = await textsOf(state);
  expect(pages).toHaveLength(2);
  const codes = texts.filter(({ text }) => /^\d+\.\d$/.test(text));
  // Recent faults, older ones and counts. A code is written once for each row, however many lines
  // its description takes.
  expect(codes).toHaveLength(7 + 7 + 32);
  const width = pages[0]?.getWidth() ?? 0;
  const isFooter = ({ text }: { text: string }) => text.startsWith('For informational');
  // Collects the offenders, so a failure shows which texts left the page. The width of the first
  // page serves for both, because further pages copy its size.
  expect(texts.filter(({ right, y, ...rest }) => right > width - 20 || (y < 70 && !isFooter(rest)))).toEqual([]);
  expect(texts.filter(({ text }) => text === 'Vivurav Iro Report')).toHaveLength(2);
});

test('the report counts faults as the screen does, also where the firmware has misplaced them', async () => {
  const { texts } = await textsOf(await read('lowNox'));
  // The counts are drawn last, so the last text with this code belongs to their list and not to
  // the recent faults. On that row the code begins at 700 and the description at 730, which leaves
  // the count as the text beyond 800.
  const countOf = (code: string) => {
    const row = texts.findLast(({ text }) => text === code)?.y;
    return texts.findLast(({ x, y }) => y === row && x > 800)?.text;
  };
  expect(['31.1', '31.2', '31.3'].map(countOf)).toEqual(['2', '1', '4']);
});

test('a long note wraps above the legal notice, with "?" for what the font lacks', async () => {
  await read('lowNox');
  dispatch(setNfcConfigurationNote(`🙂 👍🏽 👨‍👩‍👧 🇺🇸 ❤️ ${'WWWW '.repeat(99)}`));
  const { texts } = await textsOf(getState());
  const legalTop = texts.find(({ text }) => text.startsWith('For informational'))?.y ?? 0;
  const note = texts.filter(({ text }) => text.includes('WWWW'));
  // Five emoji give five question marks, although some consist of several code points, such as the
  // family joined from three people.
  expect(note[0]?.text).toMatch(/^(\? ){5}WWWW/);
  expect(note.length).toBeGreaterThan(2);
  // The notice is found by its first line, so even the lowest line of the note has to stand more
  // than 7 points above it.
  expect(Math.min(...note.map(({ y }) => y))).toBeGreaterThan(legalTop + 7);
  // The store outlives the test, and a note left in it would be printed in the reports that
  // follow.
  dispatch(setNfcConfigurationNote(''));
});

test('a note of letters that could be kerned stays within the margin', async () => {
  await read('lowNox');
  // 15 characters * 33 make 495, just within the limit of the dialog. Pairs such as "AV" are
  // narrower with kerning, so a wrap that measured them that way would let the drawn line run past
  // the margin.
  dispatch(setNfcConfigurationNote('VALVE AT 24 V. '.repeat(33)));
  const { texts, pages } = await textsOf(getState());
  expect(Math.max(...texts.map(({ right }) => right))).toBeLessThanOrEqual((pages[0]?.getWidth() ?? 0) - 20);
  dispatch(setNfcConfigurationNote(''));
});

test('over the indoor module the report has the live readings, each clear of the next column', async () => {
  const { nfc, bluetooth, ...rest } = await read('modulating');
  // A reading of 0 has to print as a number and not as missing, and the long one has to shrink to
  // fit its column.
  const diagnostics = { ...nfc.readable?.diagnostics, currentRATValue: 0, currentSATValue: 135.9375 };
  const { texts } = await textsOf({
    ...rest,
    bluetooth: { ...bluetooth, moduleType: 'indoorBluetoothModule' },
    nfc: { ...nfc, readable: { ...nfc.readable, diagnostics } },
  } as RootState);
  // The bounds on x leave out the label, which begins at 374, and the fault column beyond 660.
  const row = (label: string) =>
    texts.filter(({ x, y }) => x > 400 && x < 660 && y === texts.find(({ text }) => text === label)?.y);
  expect(row('RAT').map(({ text }) => text)).toEqual(['55°F', '0°F', '85°F']);
  const [, current, max] = row('SAT');
  expect([current?.text, max?.text]).toEqual(['135.9375°F', '195°F']);
  expect(current?.right).toBeLessThan(max?.x ?? 0);
  expect(texts.map(({ text }) => text)).not.toContain('Past 24 Hours');
});

test('a long value stays clear of its label', async () => {
  const { readable } = (await read('modulating')).nfc;
  dispatch(
    setNfcReadable({ ...readable, installerSettings: { ...readable?.installerSettings, heatThermostatType: 2 } }),
  );
  const { texts } = await textsOf(getState());
  const [label, value] = ['Heating Thermostat Type', '2-Stage Intermediate Heat'].map((wanted) =>
    texts.find(({ text }) => text === wanted),
  );
  // If the label isn't found, the comparison with NaN fails rather than passing by accident.
  expect(value?.x).toBeGreaterThan(label?.right ?? Number.NaN);
  // Values in this column end at 280. The sum of the character widths may differ by a rounding
  // error, hence no exact match.
  expect(value?.right).toBeCloseTo(280);
});

test('the settings of a mid board read as on its screen', async () => {
  // The order counts as well. The fan has a single row, at the end, in place of its separate
  // settings.
  expect(generateDeviceSettings(await read('twoStage'))).toEqual([
    ['Temperature Display', 'Fahrenheit'],
    ['High Heating Airflow', '14'],
    ['Low Heating Airflow', '4'],
    ['High Cooling Airflow', '17'],
    ['Low Cooling Airflow', '11'],
    ['Heating Blower Off Delay', '140s'],
    ['Cooling Blower Off Delay', '90s'],
    ['Heating Thermostat Type', '1-Stage'],
    ['Cooling Thermostat Type', '1-Stage'],
    ['Furnace Orientation', 'Downflow'],
    ['Twinning', 'Off / Primary'],
    ['Active Continuous Fan Airflow', 'CFn|1'],
  ]);
});

test('two reports at once come one after the other, each of its own furnace', async () => {
  const shared: number[] = [];
  // Opens the file at the moment it is shared, since the next report replaces it. The page width
  // tells which furnace it belongs to.
  jest.spyOn(share, 'shareFile').mockImplementation(async (file) => {
    shared.push((await PDFDocument.load(await files.readBytes(file))).getPage(0).getWidth());
  });
  await read('lowNox');
  // Not awaited on purpose: the report has to keep the state it was called with, although the next
  // read changes the store. If it took the state later, both widths would be 1130.
  const first = shareConfigurationReport();
  await read('modulating');
  expect(await Promise.all([first, shareConfigurationReport()])).toEqual([true, true]);
  expect(shared).toEqual([1020, 1130]);

  // A report that can't be made must not hand over the last one.
  dispatch(setNfcReadable(null));
  // Without diagnostics the drawing throws, which the caller sees as false. The old file was
  // removed before that, so nothing is shared and reading the path rejects.
  expect(await shareConfigurationReport()).toBe(false);
  expect(shared).toHaveLength(2);
  await expect(files.readBytes(path)).rejects.toThrow();
});
