/*
 * Sets up a phone on the test bench, runs the access check and compares the whole answer, wording
 * included.
 */
import { bench } from '@/platform/bench.web';
import { deviceInfo } from '@/platform/deviceInfo';
import { bluetoothLocationAccessCheck } from './accessChecks';

const app = deviceInfo.displayName();
const update = 'Please update this permission in your settings to connect to accessories.';
/**
 * Both spaces before the name count: the code adds one, and the text before it ends with the
 * other.
 */
const noPermission = {
  title: 'Bluetooth Permission Required',
  message: `Bluetooth is not enabled for  ${app}. ${update}`,
};
const radioOff = {
  title: 'Bluetooth Disabled',
  message: `Turn on Bluetooth in your settings to allow ${app} to connect to Bluetooth accessories.`,
};
const locationOff = {
  title: 'Location Disabled',
  message: `Turn on Location Services in your device settings to allow ${app} to connect to accessories.`,
};
const noPosition = {
  title: 'Location Permission Required',
  message: `Location services are not enabled for ${app}. ${update}`,
};

// Rows with several lacks fix the order of the checks: with Bluetooth refused and location off,
// only the permission is reported. Android 10 is below API level 31, so its row takes the branch
// that asks the radio.
test.each([
  ['Android 16', 'on', 'columbus', undefined],
  ['Android 16', 'missing', 'off', { title: 'Incompatible Device', message: expect.any(String), info: false }],
  ['Android 16', 'refused', 'off', noPermission],
  ['Android 10', 'refused', 'off', noPermission],
  ['iOS 19', 'refused', 'off', noPermission],
  ['Android 16', 'off', 'off', radioOff],
  ['iOS 19', 'off', 'off', { ...radioOff, link: 'App-Prefs:Bluetooth' }],
  ['Android 16', 'on', 'off', locationOff],
  ['iOS 19', 'on', 'off', { ...locationOff, link: 'App-Prefs:Privacy&path=LOCATION' }],
  ['iOS 19', 'on', 'refused', noPosition],
])('%s with Bluetooth %s and location %s', async (phoneSystem, bluetooth, position, lack) => {
  for (const [name, value] of Object.entries({ phoneSystem, bluetooth, position })) bench.set(name, value);
  // Without a lack, spreading undefined adds nothing and leaves `{ status: true }`.
  expect(await bluetoothLocationAccessCheck()).toEqual({ status: !lack, ...lack });
});
