import BleManager, { type BleState } from 'react-native-ble-manager';
import { central, radio } from './index.ts';

jest.mock('react-native-ble-manager', () => ({
  __esModule: true,
  ...jest.requireActual('../../../node_modules/react-native-ble-manager/dist/cjs/types.js'),
  default: {
    start: jest.fn(async () => {}),
    checkState: jest.fn(),
    onDidUpdateState: jest.fn(() => ({ remove() {} })),
    retrieveServices: jest.fn(),
    scan: jest.fn(),
  },
}));

const library = jest.mocked(BleManager);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['on', 'PoweredOn'],
  ['unauthorized', 'Unauthorized'],
])('an iPhone whose user takes a minute over the permission ends "%s"', async (answer, expected) => {
  const known = Date.now() + 60_000;
  library.checkState.mockImplementation(async () => (Date.now() < known ? 'unknown' : answer) as BleState);
  const state = radio.state();
  await jest.advanceTimersByTimeAsync(61_000);
  expect(await state).toBe(expected);
  expect(library.start).toHaveBeenCalledTimes(1);
});

test('only changes of the state are reported', () => {
  library.checkState.mockResolvedValue('on' as BleState);
  const heard: string[] = [];
  radio.watchState((state) => heard.push(state));
  for (const state of ['unknown', 'on', 'on', 'turning_off', 'off', 'unknown', 'on']) {
    library.onDidUpdateState.mock.lastCall?.[0]({ state: state as BleState });
  }
  expect(heard).toEqual(['PoweredOff', 'PoweredOn']);
});

test('a scan with the radio off fails', async () => {
  library.checkState.mockResolvedValue('off' as BleState);
  await expect(central.scan(5)).rejects.toThrow('Bluetooth is not on');
});

test('UUIDs come long and in small letters', async () => {
  const characteristics = [{ service: '180A', characteristic: '2141E112-213A-11E6-B67B-9E71128CAE77', properties: {} }];
  library.retrieveServices.mockResolvedValue({ id: 'p', rssi: 0, advertising: {}, characteristics });
  expect(await central.channels('p')).toEqual([
    {
      peripheral: 'p',
      service: '0000180a-0000-1000-8000-00805f9b34fb',
      characteristic: '2141e112-213a-11e6-b67b-9e71128cae77',
    },
  ]);
});
