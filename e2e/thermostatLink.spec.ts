/*
 * Checks the link between the app and simulated thermostats: how it is made, kept alive, lost and
 * given up. The tests drive the app through the shared steps, cause faults with the bench's
 * switches, and then compare two sides: what the screen shows and what the thermostat reports
 * about itself. The thermostat's side matters because a screen can be left while the link is still
 * held. State that changes a little after a tap is polled rather than read once.
 */
import { expect, type Phone, test } from './fixtures.ts';
import {
  connectThermostat,
  openThermostatList,
  pickThermostat,
  searchByCode,
  thermostatState,
} from './steps/thermostatLink.ts';
import { tapAll } from './steps/thermostatSetup.ts';

const connectionError = 'Connection Unsuccessful.';
const linkLost = /^An error occurred while keeping the connection alive/;
const identifyError = 'An error occured identifying the device.';

/** What the thermostats have done, oldest first. */
const log = async (phone: Phone) => (await phone.left('Thermostat')).map(({ title }) => title).reverse();

/**
 * Works only while a thermostat is connected, as the menu asks for confirmation only when there is
 * a link to give up.
 */
async function leaveByMenu(phone: Phone) {
  await phone.tap(phone.labelled('headerConfig'));
  await phone.tap('Home');
  await phone.tap('Yes, I want to Disconnect');
}

test('a guest connects to a new thermostat by its code, leaves, and connects to a known one', async ({ phone }) => {
  await phone.open('onboardedGuest');
  await connectThermostat(phone, '89AB');
  await expect.poll(phone.route).toBe('Thermostat System Setup');

  await leaveByMenu(phone);
  await expect.poll(() => thermostatState(phone, '89AB')).toMatchObject({ isConnected: false });
  await expect.poll(phone.route).toBe('Home');
  // A disconnect that was asked for must not be reported as a lost link.
  await expect(phone.see(linkLost)).toBeHidden();

  await connectThermostat(phone, '4F02');
  await expect.poll(phone.route).toBe('Thermostat Summary');
});

test('without a code the list shows thermostats only, and the fan button confirms one', async ({ phone }) => {
  await phone.open();
  await openThermostatList(phone);
  // An array here checks number and order too: exactly these three, in this order.
  await expect(phone.page.getByRole('radio')).toHaveText([/89AB/, /4F02/, /C7D3/]);
  await expect(phone.page.getByRole('button', { name: 'Next' })).toBeDisabled();

  await pickThermostat(phone, 'C7D3');
  await phone.bench.run('pressFanButton', 'C7D3');
  await expect(phone.see('Connection Successful')).toBeVisible();
  await phone.tap('Continue');
  await expect.poll(phone.route).toBe('Thermostat Summary');
});

test('an unconfirmed thermostat is let go, by the dialog or the Back key, and another one is picked', async ({
  phone,
}) => {
  await phone.open();
  await openThermostatList(phone);
  await pickThermostat(phone, '4F02');
  // Nobody presses the fan button this time, so identifying the thermostat fails.
  await expect(phone.see(identifyError)).toBeVisible();
  await phone.tap('Retry Connection');
  await expect.poll(phone.route).toBe('Thermostat Selection');

  await phone.tap('Scan again');
  await pickThermostat(phone, 'C7D3');
  await phone.back();
  await expect.poll(phone.route).toBe('Thermostat Selection');
  // Both ways out, the dialog and the Back key, must have freed their thermostat. The order of the
  // entries and others in between do not matter.
  expect(await log(phone)).toEqual(expect.arrayContaining(['4F02: is free', 'C7D3: is free']));

  await pickThermostat(phone, '89AB');
  await phone.bench.run('pressFanButton', '89AB');
  await phone.see('Connection Successful').waitFor();
  await phone.tap('Continue');
  await expect.poll(phone.route).toBe('Thermostat System Setup');
});

// Each row gives a title, the bench switch, the value that breaks the connection and the one that
// mends it. For the network that is false, then true.
for (const [what, name, broken, mended] of [
  ['a thermostat out of reach', 'thermostatFault', 'outOfReach', null],
  ['a link that drops before the first read', 'thermostatDropsAfter', 2, null],
  ['Bluetooth switched off', 'bluetooth', 'off', 'on'],
  ['no internet', 'network', false, true],
] as const) {
  test(`${what} ends in the connection error, and the next attempt works`, async ({ phone }) => {
    await phone.open();
    await phone.goTo('Connection Instructions', { scannedDevice: '0123456789ab' });
    // The fault is set once the screen is open, so that it hits the connecting and not the way
    // there.
    await phone.bench.set(name, broken);
    // Losing the network brings up a dialog of its own, which covers Continue until it is closed.
    if (name === 'network') await phone.tap('OK');
    await phone.tap('Continue');
    await expect(phone.see(connectionError)).toBeVisible();
    // A link that never came about, or dropped this early, counts as a failed connection, not as a
    // lost one.
    await expect(phone.see(linkLost)).toBeHidden();
    expect(await thermostatState(phone, '89AB')).toMatchObject({ isConnected: false });

    await phone.bench.set(name, mended);
    await phone.tap('Try Again');
    await phone.tap('Continue');
    await expect(phone.see('Connection Successful')).toBeVisible();
  });
}

test('the session is kept alive, and a thermostat that falls silent leads home', async ({ phone, page }) => {
  // Installed before the app opens, so that the keep-alive timer runs on this clock.
  await page.clock.install();
  await phone.open();
  await connectThermostat(phone, '89AB');
  const keepAlives = async () => (await log(phone)).filter((line) => line === '89AB: keepAlive').length;
  for (const count of [1, 2, 3, 4]) {
    await page.clock.fastForward(20_000);
    // Each jump of 20 seconds must bring the total to at least the count, so 80 seconds give four
    // or more. Polling lets the message arrive before the next jump.
    await expect.poll(keepAlives).toBeGreaterThanOrEqual(count);
  }

  await phone.bench.set('thermostatFault', 'silent');
  // One more interval is enough for the app to notice that the answer is missing.
  await page.clock.fastForward(20_000);
  await expect(phone.see(linkLost)).toBeVisible();
  await phone.tap('Close');
  await expect.poll(phone.route).toBe('Home');
  expect(await thermostatState(phone, '89AB')).toMatchObject({ isConnected: false });
});

test('the Back key takes one step back in a set-up, and asks before it frees the thermostat', async ({ phone }) => {
  await phone.open();
  await connectThermostat(phone, '89AB');
  await tapAll(phone, 'AC', 'Furnace', 'Next', 'Two Stage');
  await phone.back();
  // One step back shows the equipment again with the earlier answer kept. The next Back would
  // leave the set-up, so it asks first.
  await expect(phone.page.getByRole('checkbox', { name: 'Furnace' })).toBeChecked();
  await phone.back();
  await phone.tap('Yes, I want to Disconnect');
  await expect.poll(phone.route).toBe('Home');
  expect(await thermostatState(phone, '89AB')).toMatchObject({ isConnected: false });
});

test('after a refused disconnect the question comes back', async ({ phone }) => {
  await phone.open('activeDealer', { switches: { thermostatFault: 'refusesDisconnect', phoneSystem: 'iOS 19' } });
  await connectThermostat(phone, '89AB');
  await leaveByMenu(phone);
  await expect(phone.see('Disconnect Unsuccessful.')).toBeVisible();

  // The fault has to go before the retry, or the thermostat would refuse again.
  await phone.bench.set('thermostatFault', null);
  await phone.tap('Try Again');
  await phone.tap('Yes, I want to Disconnect');
  await expect.poll(phone.route).toBe('Home');
});

test('a connection that comes about after its screen was left is closed', async ({ phone, page }) => {
  await phone.open();
  const left = Promise.withResolvers<void>();
  // Holds back the app's GraphQL requests until the promise is resolved, which keeps the
  // connecting unfinished for as long as the test needs.
  await page.route('**/graphql', (keyQuery) => left.promise.then(() => keyQuery.continue()));
  await searchByCode(phone, '89AB');
  // The thermostat is already linked here while the app still waits for its answer, and that is
  // the moment to leave.
  await expect.poll(() => log(phone)).toContain('89AB: is connected');
  await phone.goTo('Home');
  await expect(phone.see('Connection Instructions')).toBeHidden();
  // Released only after the screen is gone. The late answer must then free the thermostat and show
  // no error.
  left.resolve();
  await expect.poll(() => log(phone)).toContain('89AB: is free');
  await expect(phone.see(connectionError)).toBeHidden();
});
