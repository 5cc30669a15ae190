/*
 * Drives the scanner as a user would: a code comes into view through the bench, a tap on
 * `takeCode` takes it, and the callbacks tell what became of it. `openScanner` draws the scanner
 * inside a `DialogLayer`, because a full-screen scanner shows itself as a dialog there. Timers are
 * faked, since the scanner calls `toggle` with a delay: a test has to run the timers before it can
 * count the calls.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, View } from 'react-native';
import { bench } from '@/platform/bench.web';
import * as permissions from '@/platform/permissions';
import * as scanner from '@/platform/scanner';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { BarcodeScanner } from './BarcodeScanner';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  // The bench outlives a single test, so a camera that was refused in one would stay refused in
  // the next.
  bench.set('camera', 'allowed');
});

/**
 * The async `act` lets the new code reach the screen before the test goes on.
 */
const seen = (code: string) => act(async () => bench.set('codeInView', code));

async function openScanner(properties: Partial<Parameters<typeof BarcodeScanner>[0]> = {}) {
  const calls = { toggle: jest.fn(), navigate: jest.fn() };
  await render(
    <DialogLayer>
      <BarcodeScanner toggle={calls.toggle} navigation={{ navigate: calls.navigate } as never} {...properties} />
    </DialogLayer>,
  );
  // The camera question is answered in a promise. This empty `act` lets it settle, and until then
  // there is neither a camera picture nor a refusal to look at.
  await act(async () => {});
  return calls;
}

test('the first code that is taken counts, and the scanner closes once', async () => {
  const { toggle, navigate } = await openScanner({ opensProducts: true });
  await seen('S1234B56789');
  await fireEvent.press(screen.getByTestId('takeCode'));
  // A second code comes into view after the first was taken. It must not lead to a second
  // navigation.
  await seen('1PAB1234');
  expect(screen.queryByTestId('takeCode')).toBeNull(); // the camera is off
  await fireEvent.press(screen.getByLabelText('Close'));
  await act(async () => jest.runAllTimers());

  // The leading S is dropped from the scanned text, so S1234B56789 opens the product with serial
  // number 1234B56789.
  expect(navigate.mock.calls).toEqual([['Product', { serialNumber: '1234B56789', barcodeScanner: true }]]);
  // Both the taken code and the close button ask for closing, but the second request finds the
  // timer already set and adds none.
  expect(toggle).toHaveBeenCalledTimes(1);
});

test("a code that was in view before the app was left can't be taken afterwards", async () => {
  const watch = jest.spyOn(AppState, 'addEventListener');
  await openScanner();
  await seen('S1234B56789');
  expect(screen.getByTestId('takeCode')).toBeEnabled();

  // Calls the listener that was registered last, with the new state as its argument, as the
  // platform would.
  const appIs = (state: 'background' | 'active') => act(async () => watch.mock.lastCall?.[1](state));
  await appIs('background');
  jest.spyOn(scanner, 'ScannerView').mockReturnValue(<View />); // a camera says nothing while it sees no code
  await appIs('active');
  expect(screen.getByTestId('takeCode')).toBeDisabled();
});

test('the code under the finger counts, though the tap moves the phone', async () => {
  const callback = jest.fn();
  await openScanner({ scannedStringCallback: callback });
  await seen('S1234B56789');
  // The code is remembered when the finger goes down. The other code arrives before the press
  // ends, and yet the first one must be handed over.
  await fireEvent(screen.getByTestId('takeCode'), 'pressIn');
  await seen('1PAB1234');
  await fireEvent.press(screen.getByTestId('takeCode'));
  expect(callback).toHaveBeenCalledWith('1234B56789');
});

test('a thermostat code is handed over with the answer whether it is one', async () => {
  const callback = jest.fn();
  // With `fullScreen` off the scanner is drawn in its place and not as a dialog, so this covers
  // that way too.
  await openScanner({ expectsThermostatCode: true, fullScreen: false, scannedStringCallback: callback });
  await seen('HELLO');
  await fireEvent.press(screen.getByTestId('takeCode'));
  expect(callback).toHaveBeenCalledWith('HELLO', false);
});

test('an unknown code is explained, and OK closes the scanner', async () => {
  const { toggle } = await openScanner();
  await seen('HELLO');
  await fireEvent.press(screen.getByTestId('takeCode'));
  // A second is far more than the 200 ms closing delay, so this proves that no closing was started
  // while the explanation is open.
  await act(async () => jest.advanceTimersByTime(1000));
  expect(toggle).not.toHaveBeenCalled();

  await fireEvent.press(screen.getByText('OK'));
  await act(async () => jest.runAllTimers());
  expect(toggle).toHaveBeenCalledTimes(1);
});

test.each([
  ['refused', () => bench.set('camera', 'refused')],
  [
    'not asked for, because the question fails',
    () => {
      bench.set('camera', 'refused');
      // A question that fails must end like a refusal, not as an unhandled rejection with a black
      // screen.
      jest.spyOn(permissions, 'requestCamera').mockRejectedValue(new Error('no activity'));
    },
  ],
])('a camera that is %s is explained, with a way to the settings and a way out', async (_, refuse) => {
  refuse();
  const { toggle } = await openScanner();
  expect(screen.getByText('Enable Camera Permissions')).toBeVisible();
  await fireEvent.press(screen.getByText('Dismiss'));
  await act(async () => jest.runAllTimers());
  // Dismissing takes away the explanation, but the way to the settings must still be there behind
  // it.
  expect(screen.queryByText('Enable Camera Permissions')).toBeNull();

  await fireEvent.press(screen.getByText('Go to Settings'));
  expect(bench.left('Opened')[0]?.title).toBe('App settings');
  await fireEvent.press(screen.getByLabelText('Close'));
  await act(async () => jest.runAllTimers());
  expect(toggle).toHaveBeenCalledTimes(1);
});
