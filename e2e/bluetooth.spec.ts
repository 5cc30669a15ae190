/** Pairing, activation and readings over an equipment Bluetooth module. */
import { expect, type Phone, test } from './fixtures.ts';
import { pairNew, pairWith, search, units } from './steps/bluetooth.ts';

/** The app's own waits take a tenth of their time; a test that depends on one moves the page's clock instead. */
const fast = { switches: { fastClock: true } };
const hub = 'Connect To Equipment Home';
const cannotFind = "We couldn't find any equipment.";
const cannotPair = "We couldn't pair to equipment.";

const radio = ({ bench }: Phone) => bench.run<{ session?: string; isDiscovering: boolean }>('moduleRadio');
const commands = ({ bench }: Phone) => bench.run<string[]>('moduleCommands');
/**
 * `toEqual` ignores undefined properties, so this holds when there is neither a session nor a
 * search. It polls because a session takes a moment to close.
 */
const expectSilence = (phone: Phone) => expect.poll(() => radio(phone)).toEqual({ isDiscovering: false });

async function exit({ tap, labelled }: Phone) {
  await tap(labelled('Close'));
  await tap('Yes');
}

/** Pairs by the fast clock. From then on the app's waits pass only when the test lets them. */
async function pairAndHoldTime(phone: Phone, card: string) {
  // Has to precede `open`, so that the app's timers are set on the clock that the tests move.
  await phone.page.clock.install();
  await phone.open('activeDealer', fast);
  await pairWith(phone, 'heatPump');
  // Pairing is over, so waits go back to full length. Otherwise a rest of a minute would be gone
  // in six seconds.
  await phone.bench.set('fastClock', false);
  await phone.tap(card);
}

/** Lets the waits between the retries of a command pass. */
const untilSeen = ({ page, see }: Phone, text: string) =>
  expect(async () => {
    // Each attempt moves time by three seconds and looks for 300 ms, so the test needn't know how
    // many retries the app makes or how long they take.
    await page.clock.fastForward(3000);
    await expect(see(text)).toBeVisible({ timeout: 300 });
  }).toPass();

test('from the hub to the faults and readings of a heat pump, and out again', async ({ phone }) => {
  const { see, tap, byId, labelled } = phone;
  await phone.open('activeDealer', fast);
  await tap('Connect to Equipment');
  await tap('Furnace / AC / HP');
  // Nothing is chosen yet; `Pair` comes alive once a unit has been tapped.
  await expect(labelled('Pair')).toBeDisabled();
  await tap(units.heatPump);
  await tap('Pair');
  await expect(byId('Faults')).toContainText('2');
  await expect(byId('Firmware')).toContainText('2');
  await expect(see('94KJ60A003')).toBeVisible();

  await tap('Faults');
  for (const text of ['32-59', 'Low Suction Pressure Lockout', 'SPT Not Tracking'])
    await expect(see(text)).toBeVisible();
  await tap(byId('Troubleshoot').first());
  await expect.poll(phone.route).toBe('Web View');
  await phone.back();
  await tap('Fault History');
  // The two current faults keep their buttons and the opened history adds five.
  await expect(byId('Troubleshoot')).toHaveCount(2 + 5);

  await tap('System');
  for (const text of ['Refrigeration System Info', 'Inverter Info', 'Operational Status'])
    await expect(see(text)).toBeVisible();
  await expect(byId('Heat Pump Heating')).toContainText('65%');

  // There are two ways out in a row, each with its own question: first from the system's details
  // to the connected unit, then from the unit to the hub, which ends the session.
  await tap(labelled(/back/i));
  await expect(see('Are you sure you would like to exit system?')).toBeVisible();
  await tap('Yes');
  await expect(see('Connected')).toBeVisible();
  await phone.back();
  await expect(see('Are you sure you want to disconnect from this equipment?')).toBeVisible();
  await tap('Yes');
  await expect.poll(phone.route).toBe(hub);
  await expectSilence(phone);
  await phone.back();
  await expect.poll(phone.route).toBe('Home');
});

test('a refresh brings new readings and rests; an unplugged wall control breaks nothing', async ({ phone, page }) => {
  const { see, tap, byId } = phone;
  await pairAndHoldTime(phone, 'System');
  // Kept as text, because a locator would read the new value after the refresh and leave nothing
  // to compare.
  const speed = await byId('Compressor RPM').innerText();
  const time = await see(/^Info as of/).innerText();
  // Two minutes pass so that the time of the next readings must differ from the one kept above.
  await page.clock.fastForward(120_000);
  await phone.bench.set('wallControlUnplugged', true);
  await tap('Refresh');
  await expect(byId('Curtailment')).toContainText('--');
  // The old value was read with `innerText`. Comparing it with `textContent`, the default, could
  // differ in spacing alone and pass without a new reading.
  await expect(byId('Compressor RPM')).not.toHaveText(speed, { useInnerText: true });
  await expect(see(/^Info as of/)).not.toHaveText(time);
  await expect(byId('Refresh')).toBeDisabled();

  // The button rests for two halves of 30 seconds. The list of commands is emptied at the start of
  // each, so the read found in it belongs to that half and shows that the app still talks to the
  // module while the button rests.
  for (let half = 0; half < 2; half++) {
    await phone.bench.run('forgetModuleCommands');
    await page.clock.fastForward(30_000);
    await expect.poll(() => commands(phone)).toContain('read bluetoothModule 7/2');
    // Lets the app finish what the jump set off before the next jump.
    await phone.still();
  }
  await expect(byId('Refresh')).toBeEnabled();
  // The rest must not have cost the session.
  expect(await radio(phone)).toMatchObject({ session: 'heatPump' });
});

for (const [tab, kept] of [
  ['System', 'Compressor RPM'],
  ['Faults', 'SPT Not Tracking'],
] as const) {
  test(`out of reach during a refresh of ${tab}: a message, the old rows, and a button that works again`, async ({
    phone,
    page,
  }) => {
    const { see, tap, byId, bench } = phone;
    await pairAndHoldTime(phone, tab);
    // A low count, so that the signal goes while the refresh is under way and not before it.
    await bench.set('signalLostAfter', 1);
    await tap('Refresh');
    await untilSeen(phone, 'Refresh Error');
    // The signal returns before the message is closed, so the next refresh can reach the unit.
    await bench.set('moduleSignal', 'good');
    await tap('OK');
    await expect(see(kept)).toBeVisible();
    // Gets past the rest of the button. That it is disabled again after the tap shows that a
    // second refresh really began.
    await page.clock.fastForward(30_000);
    await tap('Refresh');
    await expect(byId('Refresh')).toBeDisabled();
    await expect(see('Refresh Error')).toBeHidden();
  });
}

test('whoever exits during a refresh hears no more of the unit', async ({ phone, page }) => {
  await pairAndHoldTime(phone, 'System');
  // At 20 seconds an exchange, the answer is still outstanding when the user exits.
  await phone.bench.set('moduleExchangeTime', 20_000);
  await phone.tap('Refresh');
  await expect(phone.byId('loader')).toBeVisible();
  await exit(phone);
  // `fastForward` fires a due timer at most once per jump, so three jumps give repeated or chained
  // waits more chances to show themselves than one of 90 seconds.
  for (let half = 0; half < 3; half++) await page.clock.fastForward(30_000);
  await phone.still();
  // A late answer or timeout of the closed session would appear here as an alert.
  await expect(phone.see(/Disconnected|Refresh Error/)).toBeHidden();
  expect(await phone.route()).toBe(hub);
  await expectSilence(phone);
});

for (const [name, value, message] of [
  ['bluetooth', 'off', "Please turn on your device's Bluetooth and reconnect."],
  ['moduleSignal', 'lost', 'Please reconnect to the Bluetooth hardware'],
] as const) {
  test(`${name} ${value} in a session: one alert, then home`, async ({ phone }) => {
    await phone.open('activeDealer', fast);
    await pairWith(phone, 'airConditioner');
    await phone.bench.set(name, value);
    await expect(phone.see(message)).toBeVisible();
    await phone.tap('Ok');
    await expect.poll(phone.route).toBe('Home');
    // The alert must not come back once it is closed, though the cause, no Bluetooth or no signal,
    // still persists.
    await expect(phone.byId('alert')).toBeHidden();
  });
}

test('nothing in reach, then a late unit, a lost signal, and a pairing without a network', async ({
  phone,
  server,
}) => {
  const { see, tap, bench } = phone;
  await phone.open('activeDealer', { switches: { fastClock: true, moduleSignal: 'lost' } });
  // Waits until the app is authorised for modules, so that an empty search can be put down to the
  // missing signal alone.
  await expect.poll(() => bench.get('moduleAuthorized')).toBe(true);
  await search(phone);
  await expect(see(cannotFind)).toBeVisible();
  await bench.set('moduleSignal', 'good');
  // The unit turns up before `Search Again` is tapped, so the app goes on listening after it has
  // said that it found nothing.
  await expect(see(units.heatPump)).toBeVisible();
  await tap('Search Again');

  await tap(units.heatPump);
  // Counted from here, so that the loss falls into the pairing. A failed pairing must not leave a
  // session open.
  await bench.set('signalLostAfter', 8);
  await tap('Pair');
  await expect(see(cannotPair)).toBeVisible();
  expect((await radio(phone)).session).toBeUndefined();

  await bench.set('moduleSignal', 'good');
  await bench.set('network', false);
  // With the network off and the firmware service failing, only the module can answer. Pairing has
  // to succeed all the same and still show its firmware.
  await server.set({ faults: [{ path: '/firmware/', status: 503 }] });
  // Closes the notice about the network; `Retry` then belongs to the failed pairing.
  await tap('OK');
  await tap('Retry');
  await expect(phone.byId('Firmware')).toContainText('2');
});

test('whoever goes back while pairing stays where he went', async ({ phone, page }) => {
  await page.clock.install();
  await phone.open();
  await search(phone);
  await phone.tap(units.heatPump);
  // Slow exchanges keep the pairing unfinished while the user goes back.
  await phone.bench.set('moduleExchangeTime', 1000);
  await phone.tap('Pair');
  await expect(phone.see('Pairing to equipment.')).toBeVisible();
  await phone.back();
  await expect.poll(phone.route).toBe(hub);
  for (let half = 0; half < 3; half++) await page.clock.fastForward(30_000);
  await expectSilence(phone);
  // Even after 90 seconds nothing was sent to the module, so the abandoned pairing didn't carry on
  // unseen.
  expect(await commands(phone)).toEqual([]);
  expect(await phone.route()).toBe(hub);
});

test('a new module whose unit has no serial number is activated for the one that is entered', async ({
  phone,
  server,
}) => {
  const { see, tap, byId, labelled } = phone;
  await phone.open('activeDealer', fast);
  await pairNew(phone, 'newWithoutSerial');
  // A draft that is cancelled. The field has to be empty when the same module is paired again.
  await byId('serialNumber').fill('to forget');
  await tap('Cancel');
  // Cancelling closes the session and the search goes on, so the module can be chosen again at
  // once.
  await expect.poll(() => radio(phone)).toEqual({ isDiscovering: true });
  await tap('Pair');

  await expect(byId('serialNumber')).toHaveValue('');
  // Blanks alone don't count as a serial number.
  await byId('serialNumber').fill('   ');
  await expect(labelled('Continue')).toBeDisabled();
  // Has one digit more than the valid number entered below, and so is looked up in vain.
  await byId('serialNumber').fill('2624E111111');
  await tap('Continue');
  await expect(see('Error: Serial number not found')).toBeVisible();
  await tap('Scan');
  await tap(byId('takeCode'));
  await expect(byId('serialNumber')).toHaveValue('4023A71862');
  // Blanks around the number and small letters are put right: ` 2624e11111 ` becomes `2624E11111`.
  await byId('serialNumber').fill(' 2624e11111 ');
  // Two quick presses, yet the count further down finds a single request that creates the device.
  await labelled('Continue').dblclick();
  await expect(byId('Serial:')).toContainText('2624E11111');
  await tap('Continue');

  await expect(see('Connected')).toBeVisible();
  expect(await server.requests('create-device-info')).toHaveLength(1);
  await exit(phone);
  // A new search lists the module under the number that it was activated for.
  await tap('Furnace / AC / HP');
  await expect(see('2624E11111')).toBeVisible();
});

test('an activation that is left or fails closes its session', async ({ phone }) => {
  const { see, tap, bench } = phone;
  await phone.open('activeDealer', fast);
  await pairNew(phone, 'newFurnace');
  await expect(see('1424B39256')).toBeVisible();
  await bench.set('moduleActivation', 'neverSeenAgain');
  // Full waits again, so that the app is still looking for the module when the test goes back.
  await bench.set('fastClock', false);
  await tap('Continue');
  await expect(see('Pairing to Equipment')).toBeVisible();
  // The session is already closed during that wait; only the search is running.
  await expect.poll(() => radio(phone)).toEqual({ isDiscovering: true });
  await phone.back();
  await expect(see(units.heatPump)).toBeVisible();

  await bench.set('fastClock', true);
  await bench.set('moduleActivation', 'fails');
  // Puts the new unit within reach again for the second attempt, in which the activation itself
  // fails.
  await bench.set('newWithSerialInReach', true);
  await tap('New Equipment');
  await tap('Pair');
  await expect(see('4526E30218')).toBeVisible();
  await tap('Continue');
  await expect(see('Activation Error')).toBeVisible();
  await tap('OK');
  await expect.poll(phone.route).toBe(hub);
  // After the failure both the session and the search have ended, unlike above, where the user
  // returned to a running search.
  await expectSilence(phone);
});

test('what was staged for one furnace is gone at the next, whose read may fail and be tried again', async ({
  phone,
}) => {
  const { see, tap, byId, labelled, bench } = phone;
  await phone.page.clock.install();
  await phone.open('activeDealer', fast);
  await pairWith(phone, 'deluxeFurnace');
  await tap('Installer Setup');
  // Opens the setting, picks the value and confirms, in that order. The value is staged in the app
  // and shown in the list.
  for (const text of ['Heating Blower Off Delay', '180 Seconds', 'OK']) await tap(text);
  await expect(see(/^180/)).toBeVisible();
  await tap(labelled(/back/i));
  await tap('Yes');
  await exit(phone);

  await pairWith(phone, 'secondFurnace');
  await bench.set('fastClock', false);
  // Late enough for the setup screen to open, early enough to break its read.
  await bench.set('signalLostAfter', 8);
  await tap('Installer Setup');
  // Stays disabled as long as the unit's data hasn't been read.
  await expect(byId('Firmware Update')).toBeDisabled();
  await untilSeen(phone, 'Refresh Error');
  await bench.set('moduleSignal', 'good');
  await tap('OK');
  await tap('Installer Setup');
  // The list has to be there first; without it the check that no row says 180 would prove nothing.
  await expect(see('Heating Blower Off Delay')).toBeVisible();
  await expect(see(units.secondFurnace)).toBeVisible();
  await expect(see(/^180/)).toBeHidden();
});

test('the credentials are synchronised again only with a network', async ({ phone }) => {
  const { see, tap, byId, bench } = phone;
  await phone.open('activeDealer', fast);
  await search(phone);
  await expect(see(units.heatPump)).toBeVisible();
  await tap('Troubleshoot');
  await bench.set('network', false);
  await expect(byId('syncButton')).toBeDisabled();
  await bench.set('network', true);
  // Two outcomes in turn: under `refused` the attempt fails with a message, under `broken` the
  // next one succeeds.
  await bench.set('credentialSync', 'refused');
  await tap('Resync');
  await expect(see('Resync was not successful.')).toBeVisible();
  await tap('OK');
  await bench.set('credentialSync', 'broken');
  await tap('Try again');
  await expect(see('Resync Successful!')).toBeVisible();
  await tap(byId('closeButton'));
  await expect.poll(phone.route).toBe(hub);
  await expectSilence(phone);
});
