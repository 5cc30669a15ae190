/** Firmware updates of an outdoor unit and of a deluxe furnace. */
import { expect, type Phone, test } from './fixtures.ts';
import { pairWith, units } from './steps/bluetooth.ts';
import { openFirmware, startUpdate } from './steps/firmware.ts';

/**
 * For steps that last as long as a transfer and a restart, far beyond the usual wait.
 */
const wholeUpdate = { timeout: 90_000 };
const radio = (phone: Phone) => phone.bench.run<object>('moduleRadio');

/** The transfer then lasts until the radio gets its speed back. */
const slowRadio = (phone: Phone, isSlow = true) => phone.bench.set('moduleExchangeTime', isSlow ? 2000 : 15);

test.beforeEach(async ({ phone, server }) => {
  // The size is set before the app opens, so it holds for each download of the test.
  await server.set({ firmwareSize: 12_000 });
  await phone.open('activeDealer', { switches: { fastClock: true } });
});

test('two boards of a heat pump are updated, over a weak signal and after a cancel', async ({ phone, server }) => {
  await openFirmware(phone, 'heatPump');
  await expect(phone.byId('btm')).toContainText('Latest Version3.01Current Version3.00');
  await phone.tap(phone.byId('btm').getByText('Release Notes'));
  await expect(phone.page.frameLocator('iframe').getByText('Velmora KSPR410240')).toBeVisible();
  await phone.back();

  // All three files break off. The idle button shows that the download has ended; only then are
  // whole files served again, so none of the three can slip through.
  await server.set({ firmwareFiles: 'cutOff' });
  await phone.tap('Download Updates');
  await expect.poll(() => server.requests('/firmware/files/')).toHaveLength(3);
  await expect(phone.byId('updateButton')).toHaveAttribute('aria-busy', 'false');
  await server.set({ firmwareFiles: 'fine' });

  // With a slow radio the transfer is still running when Cancel is tapped. The speed comes back
  // afterwards so that the rest doesn't drag on.
  await slowRadio(phone);
  await startUpdate(phone);
  await phone.tap('Cancel');
  await slowRadio(phone, false);
  await expect.poll(phone.route).toBe('Faults Screen');

  await phone.bench.set('moduleSignal', 'weak');
  await phone.tap('Update Firmware');
  await expect(phone.see('OK')).toBeVisible(wholeUpdate);
  await expect(phone.see('Update Successful')).toBeVisible();
  // The display must be kept awake for the whole update, or the phone could fall asleep in the
  // middle of it.
  expect((await phone.left('Display'))[0]?.title).toBe('Stays on');
  await phone.tap('OK');
  await expect.poll(phone.route).toBe('Connect To Equipment Home');
  // Leaving must also end the search for modules, not just change the screen.
  await expect.poll(() => radio(phone)).toEqual({ isDiscovering: false });

  // The versions are read from the unit again, so they tell what the boards now run and not what
  // the app meant to send.
  await openFirmware(phone, 'heatPump');
  await expect(phone.byId('vfd')).toContainText('Current Version020A');
  await expect(phone.see('Updates Needed')).toBeHidden();
});

test('a board that fails gives one error dialog, and the next attempt works', async ({ phone }) => {
  await phone.bench.set('updateTrouble', 'boardFails');
  await openFirmware(phone, 'deluxeFurnace');
  // The slow transfer leaves time to open the exit question before the board fails. The error must
  // then replace the question, so that two dialogs never stand on each other.
  await slowRadio(phone);
  await startUpdate(phone);
  await phone.back();
  const exitQuestion = phone.see(/want to disconnect/);
  await expect(exitQuestion).toBeVisible();
  await slowRadio(phone, false);
  await expect(phone.see('Lost Bluetooth Connection')).toBeVisible(wholeUpdate);
  await expect(exitQuestion).toBeHidden();
  await expect(phone.see('Update Successful')).toBeHidden();

  await phone.bench.set('updateTrouble', 'none');
  for (const text of ['Retry', units.deluxeFurnace, 'Pair', 'Firmware Update', 'Update Firmware'])
    await phone.tap(text);
  await expect(phone.see('OK')).toBeVisible(wholeUpdate);
  // The click lands near the left edge, beside the dialog, and closes it by its backdrop instead
  // of its button. Complete must still be there afterwards.
  await phone.byId('backdrop').click({ position: { x: 8, y: 300 } });
  await phone.tap('Complete');
  await expect(phone.byId('primaryControl')).toContainText('Current Version5.03');
  await expect(phone.see('Updates Needed')).toBeHidden();

  await expect(phone.see('Faults')).toBeHidden();
  await phone.tap('System');
  await expect(phone.see(/^Recipe: \{"furnaceStyle":\d+,\W*recipeNumber":\d+,/)).toBeVisible();
});

test('the user decides how long to wait for a module that stays away', async ({ phone }) => {
  await phone.bench.set('updateTrouble', 'neverBack');
  // The app is already open here, but the clock is installed before the update starts, so the
  // timers of the wait for the module run on it.
  await phone.page.clock.install();
  await openFirmware(phone, 'heatPump');
  await startUpdate(phone);
  // The wait begins once the phone searches for the module. A jump of the clock before that would
  // pass without effect.
  await expect.poll(() => radio(phone), wholeUpdate).toEqual({ isDiscovering: true });
  // Try Again starts a new wait, so after another 40 seconds the question returns. Cancel then
  // ends the waiting and leads to the lost connection.
  for (const answer of ['Try Again', 'Cancel']) {
    await phone.page.clock.fastForward(40_000);
    await expect(phone.see('Update Interrupted')).toBeVisible();
    await phone.tap(answer);
    await expect(phone.see('Update Interrupted')).toBeHidden();
  }
  await expect(phone.see('Lost Bluetooth Connection')).toBeVisible();
  await phone.tap('Cancel');
  await expect(phone.see(units.airConditioner)).toBeVisible();
  await phone.back();
  await expect.poll(phone.route).toBe('Connect To Equipment Home');
});

test('versions that were not told can be asked for again, and the back key ends an update', async ({
  phone,
  server,
}) => {
  // One version can't be read from the start, and the lost signal then makes the first attempt
  // fail as a whole. With the signal back, the screen opens although that one version is still
  // refused.
  await phone.bench.set('refusedCommand', 'read pcm 7/2');
  await pairWith(phone, 'heatPump');
  await phone.tap('System');
  await phone.bench.set('moduleSignal', 'lost');
  await phone.tap('Firmware');
  await expect(phone.see('Retry')).toBeVisible();
  await phone.bench.set('moduleSignal', 'good');
  await phone.tap('Retry');
  await phone.see('Up to date').waitFor();

  await server.set({ firmwareFiles: 'cutOff' });
  await phone.tap('Download Updates');
  await phone.see('Update Firmware').waitFor();
  // The command is answered again and the files are whole, so Retry can now complete both the
  // versions and the downloads.
  await phone.bench.set('refusedCommand', '');
  await server.set({ firmwareFiles: 'fine' });
  await phone.tap('Retry'); // brings the drive's update, whose file is missing

  await slowRadio(phone);
  await startUpdate(phone);
  await phone.back();
  await phone.tap('Yes');
  await expect.poll(phone.route).toBe('Connect To Equipment Home');
  await expect.poll(() => radio(phone)).toEqual({ isDiscovering: false });
  // After an update that was broken off the display must be released again, just as the radio
  // stops searching.
  await expect.poll(async () => (await phone.left('Display'))[0]?.title).toBe('May sleep');
  await expect(phone.see('Lost Bluetooth Connection')).toBeHidden();
});
