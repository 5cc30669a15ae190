/*
 * Runs the Bluetooth provider and the thermostat search on the simulated bench, with Jest's clock
 * in place of real waiting. A test starts an operation without awaiting it, moves the clock and
 * then looks at the hook's result. Where the bench can't give the answer a test needs, a spy on
 * `central` does. The scan service is one object for the whole module, so a scan left running
 * would reach into the next test.
 */
import { act, renderHook } from '@testing-library/react-native';
import { bench } from '@/platform/bench.web';
import { central } from '@/platform/ble';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { idOf, withThermostats } from '../../../test/thermostats';
import { BleProvider, useBleProvider } from './BleProvider';
import { hasCode } from './thermostatNames';
import { useThermostatSearch } from './useThermostatSearch';

withThermostats();

/**
 * The async variant lets promises settle between timers, and `act` applies the state updates that
 * follow.
 */
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
/**
 * The provider is the wrapper because `useBleProvider` throws without one.
 */
const use = <Value,>(hook: () => Value) => renderHook(hook, { wrapper: BleProvider });

async function scanning() {
  const { result } = await use(useBleProvider);
  // `void` drops the promise on purpose: it resolves at the end of the scan, which comes only when
  // the clock moves. Awaiting it here would hang.
  await act(async () => void result.current.startScanning());
  return result;
}

describe('a scan', () => {
  afterEach(() => {
    bench.set('phoneSystem', 'Android 16');
    bench.set('position', 'columbus');
  });

  test('lists each peripheral once, and ends after 5 s', async () => {
    const ble = await scanning();
    // 4.9 s and then 5.1 s enclose the end at 5 s. The two entries called 'NO NAME' are different
    // peripherals, since the list is keyed by id and not by name.
    await wait(4900);
    expect(ble.current.isScanning).toBe(true);
    await wait(200);
    expect(ble.current.isScanning).toBe(false);
    expect(ble.current.peripherals.map(({ name }) => name)).toEqual([
      'Trail Buds',
      'NO NAME',
      'Smart Thermostat-89AB',
      'Smart Thermostat-4F02',
      'NO NAME',
    ]);
  });

  // A scan that can't start ends at once, so 10 ms are enough to tell. The last row shows that a
  // newer Android scans without the location permission.
  test.each([
    ['Bluetooth is off', { bluetooth: 'off' }, false],
    ['an old Android lacks the location permission', { phoneSystem: 'Android 10', position: 'refused' }, false],
    ['a new Android lacks it', { position: 'refused' }, true],
  ])('when %s', async (_, switches, isScanning) => {
    for (const [name, value] of Object.entries(switches)) bench.set(name, value);
    const ble = await scanning();
    await wait(10);
    expect(ble.current.isScanning).toBe(isScanning);
    // Lets the scan that did start run out before the next test.
    await wait(5000);
  });

  test("whose end is never reported is ended after 15 s, by its own timer and not an earlier scan's", async () => {
    const ble = await scanning();
    await wait(10_000);
    // The scan is accepted but no end is reported, which leaves only the service's own timer to
    // end it.
    jest.spyOn(central, 'scan').mockResolvedValue();
    await act(async () => void ble.current.startScanning());
    // The second scan starts at 10 s, so its timer is due at 25 s; the checks fall at 24.9 s and
    // 25.1 s. A timer left over from the first scan would fire at 15 s and fail the first check.
    await wait(14_900);
    expect(ble.current.isScanning).toBe(true);
    await wait(200);
    expect(ble.current.isScanning).toBe(false);
  });
});

describe('the search for a code', () => {
  test.each([
    ['smart thermostat-89ab', true],
    ['Smart Thermostat-89AC', false],
    ['Smart Thermostat 89AB', false],
    ['Smart Thermostat-89ABC', false],
  ])('takes "%s": %s', (name, isMatch) => {
    // Only the last four characters of the code count, here '89AB'. They must end the name after a
    // hyphen, in upper or lower case.
    expect(hasCode({ id: '', rssi: 0, name }, '0123456789AB')).toBe(isMatch);
  });

  async function search() {
    bench.set('thermostatFault', 'outOfReach');
    const { result, unmount } = await use(useThermostatSearch);
    const ended = jest.fn();
    await act(async () => void result.current('a1b2c3d4c7d3').then(ended));
    return { ended, unmount };
  }

  test('finds a thermostat that shows up after the first scan, by its advertised name', async () => {
    const { ended } = await search();
    // 8 s are past the end of the first 5 s scan, so the thermostat can only be found by a later
    // one.
    await wait(8000);
    bench.set('thermostatFault', null);
    await wait(1000);
    expect(ended).toHaveBeenCalledWith(expect.objectContaining({ id: idOf('C7D3') }));
  });

  test('ends with its screen', async () => {
    const { ended, unmount } = await search();
    // Unmounting settles the search with undefined, so whoever awaits it isn't left hanging.
    await unmount();
    await wait(10);
    expect(ended).toHaveBeenCalledWith(undefined);
  });
});

describe('Wi-Fi provisioning', () => {
  const service = 'a9d7166a-d72e-40a9-a002-48044cc30100';
  const toPhone = { peripheral: 'p', service, characteristic: 'a9d7166a-d72e-40a9-a002-48044cc30102' };
  const toDevice = { peripheral: 'p', service, characteristic: 'a9d7166a-d72e-40a9-a002-48044cc30103' };
  // Each key is two bytes, 0x61 and the letter's code: `w` is [0x61, 0x77].
  const [b, h, t, w] = [0x62, 0x68, 0x74, 0x77].map((letter) => [0x61, letter]) as [
    number[],
    number[],
    number[],
    number[],
  ];

  test('asks for networks, lists each once, and saves one', async () => {
    jest.spyOn(central, 'channels').mockResolvedValue([toPhone, toDevice]);
    jest.spyOn(central, 'requestMtu').mockResolvedValue(100);
    const written = jest.spyOn(central, 'write').mockResolvedValue();
    const listen = jest.spyOn(central, 'onValue');
    const { result: ble } = await use(useBleProvider);
    // Hands bytes straight to the listener registered last. The spy on `onValue` must therefore be
    // in place before the hook is rendered.
    const notify = (bytes: number[], channel = toPhone) =>
      act(async () => listen.mock.lastCall?.[0]({ ...channel, bytes }));

    await act(async () => ble.current.freeRTOSScanWifiNetworks('p'));
    await wait(10);
    // Both channels get [1] before the request for networks goes out, and the request goes to
    // `toDevice` alone.
    expect(written.mock.calls.map(([channel, bytes]) => [channel, bytes])).toEqual([
      [toPhone, [1]],
      [toDevice, [1]],
      [toDevice, [0xa3, ...h, 10, ...t, 3, ...w, 1]],
    ]);

    const network = [0xa2, ...b, 0x46, 0, 17, 34, 51, 68, 85, ...w, 2];
    // The repeated network is listed once, and the two single bytes add nothing. The message
    // without `b` is listed with an empty address. The one that arrives on `toDevice` isn't
    // listed, or '9' would be among the addresses.
    for (const bytes of [network, [0xff], [0xf6], network, [0xa1, ...w, 2]]) await notify(bytes);
    await notify([0xa2, ...b, 0x41, 9, ...w, 2], toDevice);
    expect(ble.current.networks.map(({ macAddress }) => macAddress)).toEqual(['0:17:34:51:68:85', '']);

    await act(async () => ble.current.freeRTOSSaveNetwork('p', { w: 3 }));
    await notify([0xa1, ...w, 4]);
    expect(written).toHaveBeenLastCalledWith(toDevice, [0xa1, ...w, 3], 512);
    expect(ble.current.saveNetworkResponse).toEqual({ w: 4 });
  });

  // The same two bytes, 0x41 and 0x0a, are read as hex digits for one characteristic and as text
  // for the other.
  test.each([
    [buildConfiguration.ACCOUNT_BINDING_TOKEN_CHARACTERISTIC_UUID, '410a'],
    [buildConfiguration.SERIAL_NUMBER_CHARACTERISTIC_UUID, 'A\n'],
  ])('reads %s as %j', async (characteristic = '', text) => {
    jest.spyOn(central, 'channels').mockResolvedValue([{ ...toPhone, characteristic }]);
    jest.spyOn(central, 'read').mockResolvedValue([0x41, 0x0a]);
    const { result: ble } = await use(useBleProvider);
    expect(await ble.current.readCharacteristicFromDevice('p', characteristic)).toBe(text);
  });
});
