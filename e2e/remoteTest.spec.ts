/** Equipment is started from afar, and never runs on because somebody has left. */
import { expect, type Phone, type Server, test } from './fixtures.ts';
import { openDrawer } from './steps/account.ts';
import { operations, sent } from './steps/customers.ts';
import { openRemoteTest, pressStage, running, startStage } from './steps/remote.ts';

const failed = 'Failed to establish connection';

/**
 * Leaves cooling running in stage 2 and the server's log empty, so what a test finds in the log
 * later comes from its own steps.
 */
async function startCooling(phone: Phone, server: Server) {
  await phone.open();
  await openRemoteTest(phone, server);
  await phone.tap('AC');
  await startStage(phone, 2);
  expect(await running(server)).toBe('AC, stage 2');
  await server.clearLog();
}

/**
 * Keeps the names of the commands that end something, in the order of the log: exitCurrentTest and
 * DisconnectCommand stay, runDiagnosticsTestBySerialNo goes.
 */
const commands = async (server: Server) =>
  (await operations(server)).map(({ name }) => name).filter((name) => /^(exit|Disconnect)/.test(name));

test('a stage is started, watched and stopped', async ({ phone, server }) => {
  await startCooling(phone, server);
  await expect(phone.byId('greenMarker')).toHaveCount(4);
  await expect(phone.byId('readout Superheat')).toContainText(/\d\.\d\d °F/);
  expect((await phone.left('Display'))[0]?.title).toBe('Stays on');

  await server.set({ sensors: 'missing' });
  await expect(phone.byId('readout Pressure')).toContainText('-- PSIG');
  // A missing reading is shown as dashes but does not count as outside the normal range.
  await expect(phone.see('All parameters within normal range')).toBeVisible();
  await server.set({ sensors: 'outside' });
  await expect(phone.see('Value(s) outside of normal operating range.')).toBeVisible();
  await expect(phone.byId('errorMarker')).toHaveCount(1);

  await phone.tap('CANCEL TEST');
  await expect(phone.see(/^Testing has concluded/)).toBeVisible();
  // Cancelling ends the test without giving up the connection, so no DisconnectCommand may follow.
  expect([await running(server), await commands(server)]).toEqual(['off', ['exitCurrentTest']]);
  expect((await phone.left('Display'))[0]?.title).toBe('May sleep');

  // The second tap must not start or open anything on the screen that appears in place of the
  // button.
  await phone.doubleTap(phone.see('Exit Diagnostics'));
  await phone.tap('Humidifier');
  await pressStage(phone, 1);
  await expect.poll(() => running(server)).toBe('HUMIDIFIER, stage 1');
  expect((await sent(server, 'runDiagnosticsTestBySerialNo'))[0].data.humidifierOn).toBe(true);
});

/**
 * Each key becomes part of a test's name, and each function does just the leaving, so another way
 * out needs only one more entry.
 */
const waysOut: Record<string, (phone: Phone) => Promise<unknown>> = {
  "the header's Back": (phone) => phone.tap(phone.labelled(/back$/i)),
  "the system's Back": (phone) => phone.back(),
  'the drawer': (phone) => openDrawer(phone).then(() => phone.tap('Home')),
  'signing out': (phone) => openDrawer(phone).then(() => phone.tap('Sign Out')),
};

for (const [way, leave] of Object.entries(waysOut)) {
  test(`leaving by ${way} stops the equipment`, async ({ phone, server }) => {
    await startCooling(phone, server);
    await leave(phone);
    await expect.poll(() => running(server)).toBe('off');
    // The test is ended before the connection is given up, and each command is sent once.
    await expect.poll(() => commands(server)).toEqual(['exitCurrentTest', 'DisconnectCommand']);
    await expect(phone.see('CANCEL TEST')).toBeHidden();
    await expect(phone.see('Disconnecting...')).toBeHidden();
  });
}

test('a test that nobody minds is stopped, and until then its connection is held', async ({ phone, server, page }) => {
  // Has to come before the app opens, so that its timers run on the clock that is moved here.
  await page.clock.install();
  await startCooling(phone, server);
  await page.clock.fastForward('15:00');
  await expect(phone.byId('elapsedTime')).toHaveText(/^00:15:/);
  // After 15 minutes nothing has been ended, neither the test nor its connection.
  expect(await commands(server)).toEqual([]);
  // Now 27 minutes have passed in all, and the app has to stop the equipment by itself.
  await page.clock.fastForward('12:00');
  await expect(phone.see('Session Timed Out')).toBeVisible();
  expect([await phone.route(), await running(server)]).toEqual(['CustomerDetails', 'off']);
});

test('whoever leaves equipment running is told, and can stop it later', async ({ phone, server }) => {
  await startCooling(phone, server);
  // The equipment no longer obeys the command to stop, so it goes on running while the app is
  // being left.
  await server.set({ endings: 'refused' });
  await phone.back();
  await expect(phone.see(failed)).toBeVisible();
  await phone.tap('OK');
  await openDrawer(phone);
  await phone.tap('Home');
  await expect(phone.see('Equipment May Still Be Running')).toBeVisible();
  expect(await running(server)).toBe('AC, stage 2');
  await phone.tap('OK');

  // The running stage is found again without being started, and CANCEL TEST works on it.
  await openRemoteTest(phone, server);
  await expect(phone.see('All parameters within normal range')).toBeVisible();
  await server.set({ endings: 'heard' });
  await phone.tap('CANCEL TEST');
  await expect(phone.see(/^Testing has concluded/)).toBeVisible();
  expect(await running(server)).toBe('off');
});

test('after the equipment has ended a test, another one can be started', async ({ phone, server }) => {
  await startCooling(phone, server);
  await server.set({ homeownerEndsTest: true });
  await expect(phone.see('Test canceled by device.')).toBeVisible();
  // Switched off before the next start, or the new test would be ended in the same way.
  await server.set({ homeownerEndsTest: false });
  await phone.tap('RETRY CONNECTION');
  await expect(phone.see('START TEST')).toBeVisible();
  await startStage(phone, 1);
  // The device has ended the test itself, so the app only disconnects and sends no exit.
  expect([await running(server), await commands(server)]).toEqual(['AC, stage 1', ['DisconnectCommand']]);
});

test("another user's test keeps this one from starting", async ({ phone, server }) => {
  await phone.open();
  await openRemoteTest(phone, server);
  await server.set({ thermostat: 'tested' });
  await phone.tap('Furnace');
  await pressStage(phone, 1);
  await expect(phone.see(/Please allow 12 minutes before/)).toBeVisible();
  // The refusal must come before anything is switched on.
  expect(await running(server)).toBe('off');
});

test('readings that are cut off are not shown as live', async ({ phone, server }) => {
  await startCooling(phone, server);
  // The last values must give way to dashes, and the verdict to "pending", since old numbers would
  // pass for live ones.
  async function expectNoValues() {
    await expect(phone.see(failed)).toBeVisible();
    await phone.tap('OK');
    await expect(phone.byId('readout Blower RPM')).toContainText('-- RPM');
    await expect(phone.see('Test results pending')).toBeVisible();
  }
  // Each round ends with stage 2 running and a sound socket, which the next round and the check
  // after the loop start from.
  for (const readingsSocket of ['error', 'closed']) {
    await server.set({ readingsSocket });
    await expectNoValues();
    await server.set({ readingsSocket: 'sound' });
    await phone.tap('CANCEL TEST');
    await expect(phone.see(/^Testing has concluded/)).toBeVisible();
    await startStage(phone, 2);
  }
  await phone.bench.set('network', false);
  await expect(phone.see(failed)).toBeAttached();
  await expect(phone.byId('readout Blower RPM')).toContainText('-- RPM');
  // The equipment may still be running, so the button to stop it has to stay.
  await expect(phone.see('CANCEL TEST')).toBeVisible();
});
