/** What the installer settings, favorites and the report cost. */
import { PDFDocument, StandardFonts } from '@cantoo/pdf-lib';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { MainStack, stackScreen } from '@/core/navigation/mainStack';
import { dispatch, getState } from '@/core/store/storeAccess';
import { setNfcReadable } from '@/equipment/board/nfcSlice';
import { saveFavorite } from '@/equipment/installer/favoriteFiles';
import { InstallerSetup } from '@/equipment/installer/InstallerSetup';
import { generatePdf } from '@/equipment/installer/report/configurationReport';
import { drawIcon } from '@/equipment/installer/report/layout';
import { fullRead } from '@/equipment/nfc/tag/readBoard';
import { bench } from '@/platform/bench.web';
import { files } from '@/platform/files';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { theme } from '@/ui/theme/theme';
import { figure, median } from './figure';

/** Every row of the list draws one value. */
const mockDrawValue = jest.fn();
// The wrapper counts a drawing and then renders the real component, so the list looks and behaves
// as usual. A row that React skips isn't counted.
jest.mock('@/equipment/installer/settings/SettingValue', () => {
  const { SettingValue } = jest.requireActual('@/equipment/installer/settings/SettingValue');
  return {
    SettingValue: (props: object) => {
      mockDrawValue();
      return <SettingValue {...props} />;
    },
  };
});

/**
 * Counts how often other modules call `formatData`, which shows how often the rows are worked out.
 */
const mockFormat = jest.fn();
jest.mock('@/equipment/installer/settings/settingRows', () => {
  const actual = jest.requireActual('@/equipment/installer/settings/settingRows');
  return {
    ...actual,
    formatData: (...values: unknown[]) => {
      mockFormat();
      return actual.formatData(...values);
    },
  };
});

/**
 * Counts the values that the card reports to its owner.
 */
const mockChange = jest.fn();
jest.mock('@/equipment/installer/airflow/InstallerSetupTonnageCard', () => {
  const actual = jest.requireActual('@/equipment/installer/airflow/InstallerSetupTonnageCard');
  return {
    // `onChange` is taken out of the props and wrapped. The wrapper counts first and then passes
    // the choice on, so that the settings still receive the change.
    InstallerSetupTonnageCard: ({ onChange, ...props }: { onChange: (choice: unknown) => void }) => (
      <actual.InstallerSetupTonnageCard
        {...props}
        onChange={(choice: unknown) => {
          mockChange();
          onChange(choice);
        }}
      />
    ),
  };
});

/**
 * One store serves all three tests, so a board read in one is still there in the next.
 */
const store = makeStore();
bench.set('nfcFrameTime', 0);
const frames = () => (bench.run('nfcFrames') as unknown[]).length;

/**
 * Reads the board, opens the settings on it and returns how many frames the opening added. The
 * count is taken between the two steps, so the frames of the read itself drop out.
 */
async function openSettings() {
  bench.set('board', 'sameRecipe');
  await fullRead();
  const framesOfRead = frames();
  await render(
    <Provider store={store}>
      <DialogLayer>
        <NavigationContainer>
          <MainStack.Navigator>{stackScreen('Installer Settings', () => InstallerSetup, {})}</MainStack.Navigator>
        </NavigationContainer>
      </DialogLayer>
    </Provider>,
  );
  return frames() - framesOfRead;
}

test('changing an airflow', async () => {
  figure('Opening the settings after a read: radio commands', await openSettings(), 0);

  await fireEvent.press(screen.getByText('High Cooling Airflow'));
  // Opening the card may draw rows too; from here on the count belongs to the drag.
  mockDrawValue.mockClear();
  const handle = screen.getByTestId('SliderView');
  const at = (pageY: number) => ({ nativeEvent: { pageX: 0, pageY } });
  // Grant, moves and release come in the order in which React Native sends them for a touch. The
  // 200 moves go one point at a time from 500 to 700.
  await fireEvent(handle, 'responderGrant', at(500));
  for (let moved = 1; moved <= 200; moved++) await fireEvent(handle, 'responderMove', at(500 + moved));
  await fireEvent(handle, 'responderRelease', at(700));
  figure('Dragging a slider over ten steps: rows of the list drawn', mockDrawValue.mock.calls.length, 0);
  figure('Dragging a slider over ten steps: values reported', mockChange.mock.calls.length, 1);
  // A bound alone would also pass with no report at all. Together with it, this proves exactly
  // one.
  expect(mockChange).toHaveBeenCalled();

  // `mockDrawValue` needs no clearing here: the figure above has just held it to 0, so the rows
  // counted below all belong to the confirmation.
  mockFormat.mockClear();
  await fireEvent.press(screen.getByText('OK'));
  figure('Confirming a change: times the rows are worked out', mockFormat.mock.calls.length, 1);
  figure('Confirming a change: rows drawn', mockDrawValue.mock.calls.length, 2);
  expect(mockDrawValue).toHaveBeenCalled();
});

test('opening two hundred favorites', async () => {
  // The recipe comes from the board that the test before has read. Run alone, this test ends with
  // the error below.
  const recipe = getState().nfc.readable?.recipe;
  if (!recipe) throw new Error('No board was read');
  let now = 1_760_000_000_000;
  // Each call returns one millisecond more than the last, so saves that fall into the same real
  // millisecond still get different, rising times.
  jest.spyOn(Date, 'now').mockImplementation(() => now++);
  for (let number = 1; number <= 200; number++) await saveFavorite(`Favorite ${number}`, { orientation: 1 }, recipe);
  // Gives the real clock back before the screen opens. It has to come before the spy on
  // `readText`, which it would remove as well.
  jest.restoreAllMocks();

  const read = jest.spyOn(files, 'readText');
  await openSettings();
  figure('200 favorites: files read before the sheet opens', read.mock.calls.length, 0);
  await fireEvent.press(screen.getByText('Open Favorite Settings'));
  // Waits until the last favorite is listed, so that the reads are done before they are counted.
  await screen.findByText('Favorite 200');
  figure('200 favorites: files read for the sheet', read.mock.calls.length, 200);
});

test('the report of the fullest board', async () => {
  bench.set('board', 'modulating');
  await fullRead();
  const { readable } = getState().nfc;
  if (!readable?.diagnostics) throw new Error('No board was read');
  const faults = [141, 211, 413, 241, 331, 321, 142];
  // Keeps the diagnostics that were read but fills both fault lists with the same seven codes and
  // all 64 counts with a three-digit number, which gives the report much to print.
  const diagnostics = {
    ...readable.diagnostics,
    recentFaults: faults,
    historicalFaults: faults,
    faultCounts: Array<number>(64).fill(255),
  };
  await act(() => dispatch(setNfcReadable({ ...readable, diagnostics })));

  // The yardstick for the report: a document with one page, an embedded font and five icons. These
  // costs are in both sides of the ratio, so a rise points to the rest of the report.
  const emptyPage = async () => {
    const document = await PDFDocument.create();
    const sheet = {
      document,
      page: document.addPage([1000, 1000]),
      font: await document.embedFont(StandardFonts.Helvetica),
    };
    const { EXPORT_INFO_ICON, PRODUCT_INFO_ICON, DEVICE_SETTINGS_ICON, UNIT_HISTORY_ICON } = theme.colors;
    const icons = [EXPORT_INFO_ICON, PRODUCT_INFO_ICON, DEVICE_SETTINGS_ICON, UNIT_HISTORY_ICON];
    for (const icon of [...icons, theme.colors.RECENT_SYSTEM_FAULTS_ICON]) await drawIcon(sheet, icon, 0, 0);
    return document.save();
  };
  const report = () => generatePdf(getState());

  /** One of either is too short to be timed. The thread's own time leaves out what else the machine does. */
  const workOfTwenty = async (make: () => Promise<unknown>) => {
    // Given the earlier reading, the second call returns the difference, in microseconds.
    const before = process.threadCpuUsage();
    for (let count = 0; count < 20; count++) await make();
    const { user, system } = process.threadCpuUsage(before);
    return user + system;
  };

  const pdf = await report();
  figure('Report of the fullest board: kilobytes', Math.ceil(pdf.length / 1024), 34);
  figure('Report of the fullest board: pages', (await PDFDocument.load(pdf)).getPageCount(), 2);
  const ratios: number[] = [];
  // Report and empty page are timed in turn, so a slow spell tends to hit both. Nine rounds of
  // twenty make 180 documents of each kind, hence the limit of 120 seconds for this test in place
  // of Jest's default.
  for (let round = 0; round < 9; round++) ratios.push((await workOfTwenty(report)) / (await workOfTwenty(emptyPage)));
  figure('Report of the fullest board: work, in empty pages', median(ratios), 7);
}, 120_000);
