/*
 * Checks setting up Bluetooth credentials, syncing them and registering a unit, against a
 * simulated server and the switches of the web bench. Each test sets how module and server behave,
 * runs one of these, and then looks at the result and at the requests the server received.
 */
import { simulator } from '../../../test/simulator';
import { getState } from '@/core/store/storeAccess';
import { bench } from '@/platform/bench.web';
import { files } from '@/platform/files';
import { manifestEntry } from '../../../test/firmware';
import { freshModules } from '../../../test/modules';
import { BluetoothAuthService } from './BluetoothAuthService';
import { initAndRequestSync, initBluetoothSetup } from './moduleSetup';

beforeAll(simulator.start);
afterAll(simulator.stop);
beforeEach(async () => {
  await freshModules();
  // An earlier test may have left this switch on "broken". The requests are taken last, so that
  // those of the preparation don't count.
  bench.set('credentialSync', 'fine');
  await simulator.set();
  await simulator.takeRequests();
});

const credentialRequests = async () =>
  (await simulator.takeRequests()).filter(({ path }) => path.includes('bluetooth-auth'));

test("the set-up keeps the last run's files, does without a missing one, and authorizes once", async () => {
  // Both files are in the stored manifest, but only A is on disk. The missing B must neither stop
  // the set-up nor appear in the list.
  const missing = { ...manifestEntry('B', '1.00'), firmwareUrl: `${location.origin}/firmware/files/B.bin` };
  localStorage.setItem('manifestVersions', JSON.stringify({ A: manifestEntry('A', '1.00'), B: missing }));
  await files.write('firmware/A.bin', 'firmware');
  bench.set('moduleAuthorized', false);
  await initBluetoothSetup('dana');
  await initBluetoothSetup('dana');
  expect([bench.get('moduleAuthorized'), await files.list('firmware')]).toEqual([true, ['A.bin']]);
  expect(await credentialRequests()).toMatchObject([{ headers: { username: 'dana', deviceid: 'be9c4000d0e1f2a3' } }]);
});

// Both end in the same error; the number of requests tells them apart, as without a user the
// server isn't even asked.
test.each([
  ['nobody is signed in', undefined, 0],
  ['the answer has no key', 'dana', 1],
])('nothing is authorized when %s', async (_, user, requests) => {
  bench.set('moduleAuthorized', false);
  await simulator.set({ faults: [{ path: 'bluetooth-auth', status: 200, text: '{}' }] });
  await expect(initBluetoothSetup(user)).rejects.toThrow('no key');
  expect(await credentialRequests()).toHaveLength(requests);
});

// Only a broken sync fetches credentials anew, and it fails if that request does. A refused one
// gives false without asking the server. In every case the syncing flag must be cleared at the
// end.
test.each([
  ['fine', [], true, 0],
  ['refused', [], false, 0],
  ['broken', [], true, 1],
  ['broken', [{ path: 'bluetooth-auth' }], false, 1],
])('a sync that is %s, with the faults %j', async (sync, faults, result, requests) => {
  bench.set('credentialSync', sync);
  await simulator.set({ faults });
  expect(await initAndRequestSync('dana')).toBe(result);
  expect(await credentialRequests()).toHaveLength(requests);
  expect([bench.get('moduleAuthorized'), getState().bluetooth.isSyncing]).toEqual([true, false]);
});

test('a unit is registered once', async () => {
  const register = () => BluetoothAuthService.createDevice('4526E30218', '94KJ48A003', 39.9, -83);
  await register();
  await expect(register()).rejects.toMatchObject({ status: 409 });
  expect((await credentialRequests())[0]?.body).toBe(
    '[{"DeviceName":"4526E30218","Description":"94KJ48A003","GPSLatitude":39.9,"GPSLongitude":-83}]',
  );
});
