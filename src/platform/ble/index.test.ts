/*
 * Checks the phone form of the Bluetooth module against a mocked library, mostly in the iPhone's
 * behaviour. Each test sets what the library answers, or calls the listener that the module
 * registered last, and moves fake time to the moment that matters. The module is loaded once, so
 * its started promise and its wait after a disconnect carry over between tests.
 */
import BleManager, { type BleState } from 'react-native-ble-manager';
import * as permissions from '../permissions/index.ts';
import { central, radio } from './index.ts';

// The library's types module stays real, because index.ts builds its table of state names from
// BleState while it loads. Each mocked subscription needs a remove function, which the module
// calls when it stops listening.
jest.mock('react-native-ble-manager', () => ({
  __esModule: true,
  ...jest.requireActual('../../../node_modules/react-native-ble-manager/dist/cjs/types.js'),
  default: {
    start: jest.fn(async () => {}),
    checkState: jest.fn(),
    onDidUpdateState: jest.fn(() => ({ remove() {} })),
    retrieveServices: jest.fn(),
    scan: jest.fn(),
    connect: jest.fn(async () => {}),
    disconnect: jest.fn(async () => {}),
    onDisconnectPeripheral: jest.fn(() => ({ remove() {} })),
    startNotification: jest.fn(),
    onDidUpdateNotificationStateFor: jest.fn(() => ({ remove() {} })),
    getConnectedPeripherals: jest.fn(),
  },
}));

const library = jest.mocked(BleManager);

// Fake time covers Date.now() too, so the clock and the module's timers advance together.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['on', 'PoweredOn'],
  ['unauthorized', 'Unauthorized'],
])('an iPhone whose user takes a minute over the permission ends "%s"', async (answer, expected) => {
  // The module asks again every 100 ms while the state is unknown, so it gets the answer at about
  // 60 s, within the 61 s that pass below.
  const known = Date.now() + 60_000;
  library.checkState.mockImplementation(async () => (Date.now() < known ? 'unknown' : answer) as BleState);
  const state = radio.state();
  await jest.advanceTimersByTimeAsync(61_000);
  expect(await state).toBe(expected);
  // Neither the repeated questions nor the second case start the library again, since the module
  // keeps the first promise.
  expect(library.start).toHaveBeenCalledTimes(1);
});

test('only changes of the state are reported', () => {
  library.checkState.mockResolvedValue('on' as BleState);
  const heard: string[] = [];
  radio.watchState((state) => heard.push(state));
  // The first "on" only sets the starting point. "turning_off" and "off" both count as PoweredOff
  // and give one report; the second "unknown" is skipped, so the last "on" is compared with
  // PoweredOff.
  for (const state of ['unknown', 'on', 'on', 'turning_off', 'off', 'unknown', 'on']) {
    library.onDidUpdateState.mock.lastCall?.[0]({ state: state as BleState });
  }
  expect(heard).toEqual(['PoweredOff', 'PoweredOn']);
});

test('a scan with the radio off fails', async () => {
  library.checkState.mockResolvedValue('off' as BleState);
  await expect(central.scan(5)).rejects.toThrow('Bluetooth is not on');
});

test('UUIDs come long', async () => {
  // "180a" is padded to eight digits and gets the standard ending; the other UUID has more than
  // eight characters and stays as it is.
  const characteristics = [{ service: '180a', characteristic: '2141e112-213a-11e6-b67b-9e71128cae77', properties: {} }];
  library.retrieveServices.mockResolvedValue({ id: 'p', rssi: 0, advertising: {}, characteristics });
  expect(await central.channels('p')).toEqual([
    {
      peripheral: 'p',
      service: '0000180a-0000-1000-8000-00805f9b34fb',
      characteristic: '2141e112-213a-11e6-b67b-9e71128cae77',
    },
  ]);
});

test.each([
  ['once its link is down', 300],
  ['after 2 s, where the link was down before', undefined],
])('an iPhone connects anew %s', async (_, down) => {
  library.connect.mockClear();
  await central.disconnect('p');
  const connected = central.connect('p');
  // This is the listener with which disconnect waits for the end of the link.
  const end = library.onDisconnectPeripheral.mock.lastCall?.[0];
  if (down) setTimeout(() => end?.({ peripheral: 'p' }), down);
  // One millisecond before the end, at 299 or 1999 ms, connect must still be waiting.
  await jest.advanceTimersByTimeAsync((down ?? 2000) - 1);
  expect(library.connect).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(library.connect).toHaveBeenCalledTimes(1);
  await connected;
});

/**
 * More than eight characters, so longUuid leaves the characteristic alone and the event matches
 * the channel.
 */
const replies = { peripheral: 'p', service: 's-which-is-long', characteristic: 'c-which-is-long' };

test.each([true, false])('an iPhone tells by an event alone whether it notifies: %s', async (isNotifying) => {
  // The call resolves in both cases; only the event sent during it differs.
  library.startNotification.mockImplementation(async () =>
    library.onDidUpdateNotificationStateFor.mock.lastCall?.[0]({ ...replies, isNotifying, domain: '', code: 0 }),
  );
  const started = central.startNotifications(replies);
  await (isNotifying ? started : expect(started).rejects.toThrow('refuses'));
});

test('a peripheral whose services never come is given up', async () => {
  library.retrieveServices.mockReturnValue(new Promise(() => {}));
  // The expectation is attached before time moves, so the rejection finds a handler when it comes.
  const outcome = expect(central.channels('p')).rejects.toThrow('no services');
  await jest.advanceTimersByTimeAsync(10_000);
  await outcome;
});

test('Android is not asked for connected devices without the permission', async () => {
  // From level 31 on, connectedPeripherals checks the permission before it asks the library.
  jest.spyOn(permissions, 'androidApiLevel').mockReturnValue(31);
  jest.spyOn(permissions, 'hasAndroidPermissions').mockResolvedValue(false);
  expect(await central.connectedPeripherals()).toEqual([]);
  expect(library.getConnectedPeripherals).not.toHaveBeenCalled();
});
