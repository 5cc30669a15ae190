/** The technician changes a customer's settings without driving there. */
import { expect, type Phone, test } from './fixtures.ts';
import { button, choose, openConfiguration, row, save, saves, startRapidMode } from './steps/configuration.ts';
import { changeHouse, chooseSystem, sent, viewProduct } from './steps/customers.ts';

const holloway = '521738820461';
const compressor = 'Compressor Min Outdoor Temperature';
const aux = 'Max Aux Outdoor Temperature';
const dealersOnly = 'Saving configuration option is only available for dealers';
const offline = 'Device must be online in order to change configuration settings';
/**
 * Anchored at both ends so that EDIT CONFIGURATIONS isn't counted as a row's button. The tests
 * count these to tell whether rows can be edited: 9 means open, 0 means locked.
 */
const editButtons = (phone: Phone) => button(phone, /^edit$/i);

/**
 * Opens the row's dialog, reads the labels of its radio buttons and leaves by Cancel or Close, so
 * reading the choices stages nothing.
 */
async function choicesOf(phone: Phone, label: string) {
  await phone.tap(row(phone, label).getByRole('button'));
  // allInnerTexts doesn't wait. Without this line a dialog that is still opening would give an
  // empty list.
  await phone.page.getByRole('radio').first().waitFor();
  const choices = await phone.page.getByRole('radio').allInnerTexts();
  await phone.tap(/^(Cancel|Close)$/);
  return choices;
}

/**
 * Both ends are included, and the numbers become text because they are compared with labels:
 * steps(0, 35, 5) gives 35 / 5 + 1 = 8 entries, '0' to '35'. The span must be a multiple of the
 * step, or the upper end is missed.
 */
const steps = (from: number, to: number, step = 1) =>
  Array.from({ length: (to - from) / step + 1 }, (_, index) => String(from + index * step));

test.beforeEach(({ server }) => server.set({ activationTakes: 0 }));

// Rows go from VIEW to Edit when rapid mode starts and back to VIEW after a good save. In between,
// the save fails at two different stages, and the staged changes have to outlive both.
test('a co-branded thermostat is changed over a live connection', async ({ phone, server }) => {
  await phone.open();
  await openConfiguration(phone, 'Holloway');
  await expect(button(phone, 'VIEW')).toHaveCount(9);
  await startRapidMode(phone);
  await expect(editButtons(phone)).toHaveCount(9);

  // The compressor minimum follows the aux maximum though only aux is chosen: 30 brings it to
  // 25°F, 50 brings it to 30°F. After the second choice neither row is left in the update expected
  // below.
  await choose(phone, aux, '30');
  await expect(row(phone, compressor)).toContainText('25°F');
  await choose(phone, aux, '50');
  await expect(row(phone, compressor)).toContainText('30°F');

  // Each fault strikes once, so the next attempt gets past it. The first stops the save at the
  // activation, the second lets that pass and stops the update itself. The two stages have
  // different messages.
  await server.set({ faults: [{ operation: 'activateEcobeeControlBySerialNo', code: 500, times: 1 }] });
  await phone.tap('Save Changes');
  await expect(phone.see('Equipment connection failure')).toBeVisible();
  await phone.tap('OK');
  await server.set({ faults: [{ operation: 'updateEcobeeWallControlConfigBySerialNo', code: 503, times: 1 }] });
  await phone.tap('Save Changes');
  await expect(phone.see('Error while saving')).toBeVisible();

  // The failed attempts are in the log too. Cleared here, it holds just the requests of the save
  // that goes through.
  await server.clearLog();
  await choose(phone, 'Set Point: Heat To', '71');
  await save(phone);
  await expect(row(phone, 'Set Point: Heat To')).toContainText('71°F');
  // Values travel as text, and unchanged settings stay out. acOvercoolMax goes along although the
  // test doesn't choose it.
  expect(await sent(server, 'updateEcobeeWallControlConfigBySerialNo')).toEqual([
    { id: holloway, data: { heatToSetPoint: '71', acOvercoolMax: '2' } },
  ]);
  expect(await saves(server)).toEqual(['heatToSetPoint 71, acOvercoolMax 2']);
  // A finished save ends editing: the rows only offer VIEW again, and the next change has to start
  // with EDIT CONFIGURATIONS.
  await expect(button(phone, 'VIEW')).toHaveCount(9);
  await expect(button(phone, 'EDIT CONFIGURATIONS')).toBeEnabled();

  // The screen behind must have taken over the new set point as well, not just the row that was
  // edited.
  await phone.back();
  await expect(
    phone
      .byId(/^line Heat/)
      .filter({ hasText: '71' })
      .last(),
  ).toBeVisible();
});

test('a pair that the thermostat holds is left alone, and a refused save rolls back', async ({ phone, server }) => {
  await phone.open();
  await openConfiguration(phone, 'Baptiste');
  await startRapidMode(phone);
  await expect(row(phone, compressor)).toContainText('45°F');
  // The held 45 lies outside the regular steps of 0 to 35, yet it is offered, ahead of Disabled
  // and the steps.
  expect(await choicesOf(phone, compressor)).toEqual(['45', 'Disabled', ...steps(0, 35, 5)]);

  await choose(phone, 'Fan Runtime', '20');
  // The thermostat stops acknowledging only once the update is on its way, so everything before it
  // runs normally. The update is held until the check is done, which proves that no row can be
  // edited during a save.
  await phone.page.route('**/graphql', async (route) => {
    if (route.request().postData()?.includes('updateEcobee')) {
      await expect(editButtons(phone)).toHaveCount(0);
      await server.set({ thermostat: 'unacknowledged' });
    }
    // Requests that aren't updates pass through here as well, and one that isn't continued would
    // hang.
    await route.continue();
  });
  await phone.tap('Save Changes');
  await expect(phone.see('Failed to save changes')).toBeVisible();
  // Waits for handlers that are still running. A late one could otherwise set the thermostat back
  // to 'unacknowledged' after the test has made it answer again.
  await phone.page.unrouteAll({ behavior: 'wait' });
  await phone.tap('OK');
  // The chosen 20 is gone and the value from before the save is back.
  await expect(row(phone, 'Fan Runtime')).toContainText('10 min/hr');

  await server.set({ thermostat: 'answers' });
  await choose(phone, 'Fan Runtime', '20');
  await save(phone);
  // The same change now passes. The list has one entry, so the refused attempt didn't count as a
  // save, and the compressor's 45 isn't part of it.
  expect(await saves(server)).toEqual(['fanRuntimeMin 20, acOvercoolMax 2']);
  await expect(row(phone, compressor)).toContainText('45°F');

  await phone.tap('EDIT CONFIGURATIONS');
  await choose(phone, 'Fan Runtime', '30');
  // The earlier saves may have logged a disconnect, and the count below must start from zero. The
  // slowed server then keeps the save running long enough to leave the page and come back to it.
  await server.clearLog();
  await server.set({ slow: 1000 });
  await phone.tap('Save Changes');
  await phone.back();
  await phone.tap('Leave');
  await phone.tap('Configuration');
  // The save survives leaving the page: on return it is still shown as running, it disconnects
  // once, and its outcome is reported here, the warning before the success.
  await expect(phone.see('Saving changes...')).toBeVisible();
  await expect.poll(() => sent(server, 'DisconnectCommand')).toHaveLength(1);
  await expect(phone.see('Saving changes...')).toBeHidden();
  await expect(phone.see('Warning!')).toBeVisible();
  await phone.tap('OK');
  await expect(phone.see('Changes Saved')).toBeVisible();
});

test('a thermostat that goes offline says so, and leaving ends the connection', async ({ phone, server, page }) => {
  // The clock has to be replaced before the app loads, so that the app's timers run on it and
  // fastForward can move them.
  await page.clock.install();
  await phone.open();
  await openConfiguration(phone, 'Holloway');
  await startRapidMode(phone);

  await choose(phone, 'Mode', 'Off');
  // The disconnect gets no answer. The test first waits until the request has arrived and only
  // then moves the clock, so that the five seconds count against a wait that has begun. The save
  // is still reported as done.
  await server.set({ faults: [{ operation: 'DisconnectCommand', silent: true, times: 1 }] });
  await phone.tap('Save Changes');
  await expect.poll(() => sent(server, 'DisconnectCommand')).toHaveLength(1);
  await page.clock.fastForward(5000);
  await expect(phone.see('Changes Saved')).toBeVisible();
  // After an unanswered disconnect the rows stay editable, whereas an answered one brings back
  // VIEW.
  await expect(editButtons(phone)).toHaveCount(9);
  // Drops the disconnect that was just seen, so that the empty list below speaks for the two
  // minutes of waiting and the failed save.
  await server.clearLog();
  await page.clock.fastForward(120_000);
  await choose(phone, 'Mode', 'Cool');
  await changeHouse(server, { isOnline: false });
  await phone.tap('Save Changes');
  await phone.tap('OK');
  await expect(phone.see(offline)).toBeVisible();
  // The offline thermostat blocks another save, but the connection isn't ended yet: no disconnect
  // has been sent while the page is open.
  await expect(button(phone, 'Save Changes')).toBeDisabled();
  expect(await sent(server, 'DisconnectCommand')).toEqual([]);

  // Leaving is what leads to the disconnect. It is looked for after another minute on the page's
  // clock, and exactly one must come.
  await phone.back();
  await expect(row(phone, 'Mode')).toHaveCount(0);
  await page.clock.fastForward(60_000);
  await expect.poll(() => sent(server, 'DisconnectCommand')).toHaveLength(1);
});

test('changes to zones land in their own places, and leaving asks first', async ({ phone, server }) => {
  await phone.open();
  await openConfiguration(phone, 'Holloway', 'Upstairs');
  await expect(row(phone, 'Heat To Set Point')).toContainText('68°F');
  // Each tab's changes belong to its own zone, while Deadband, chosen with ATTIC open, belongs to
  // the whole system.
  await phone.tap('BEDROOMS');
  await choose(phone, 'Zone Temperature Offset', '-2');
  await phone.tap('ATTIC');
  await choose(phone, 'Enabled', 'off');
  await choose(phone, 'Deadband', '4');

  // Tries three ways out: the phone's back, the back button on the page and the menu. phone.back
  // is called without its object here, so it mustn't depend on `this`.
  for (const leave of [
    phone.back,
    () => phone.tap(phone.labelled(/back$/i)),
    () => phone.tap(phone.labelled('menuIcon')),
  ]) {
    await leave();
    await expect(phone.see('Unsaved Changes')).toBeVisible();
    // Closes the question and stays on the page. The changes are still staged, for the next round
    // and for the save after the loop.
    await phone.tap('Save Changes');
    await expect(phone.see('Unsaved Changes')).toBeHidden();
  }
  await server.clearLog();
  await save(phone);
  // BEDROOMS goes out as id 0 and ATTIC as id 2, each with only what was changed in it. Deadband
  // stands beside the list of zones, not in it.
  const zones = [
    { id: 0, zoneTemperatureOffset: '-2' },
    { id: 2, enabled: 'off' },
  ];
  expect(await sent(server, 'updateWallControlConfigBySerialNo')).toEqual([
    { id: '2419W004417', data: { deadband: '4', zones } },
  ]);
  // The settings are read again after the save, so the rows below show what the cloud returned.
  await expect.poll(() => sent(server, 'queryWallControlConfigBySerialNo')).toHaveLength(1);
  // An array asks for exactly this many rows in this order: BEDROOMS first, ATTIC second. The
  // change of one zone must not show in the other. Label and value run together in the text, hence
  // Offset0 for a value of 0.
  await expect(row(phone, 'Zone Temperature Offset')).toContainText([/-2/, /Offset0/]);
  await expect(row(phone, 'Enabled')).toContainText([/Enabledon/, /Enabledoff/]);

  await choose(phone, 'Deadband', '5');
  await phone.back();
  await phone.tap("Don't Save");
  await expect.poll(phone.route).toBe('ControlDetails');
  // Still the one save from before: the Deadband of 5 was dropped.
  expect(await saves(server)).toHaveLength(1);
});

test("a unit's settings: a failed reading, no record, no rules, and a save", async ({ phone, server }) => {
  // The switches are set while the page is open, but it shows them only when it reads again, hence
  // the way out and back in.
  async function reopenWith(switches: Record<string, unknown>) {
    await server.set(switches);
    await phone.back();
    await phone.tap('Configuration');
  }
  // On a small screen the last row starts out of view, which the check near the end of this test
  // needs.
  await phone.page.setViewportSize({ width: 360, height: 640 });
  await phone.open();
  await server.set({ configuration: 'failing', hasEditRules: false });
  await openConfiguration(phone, 'Holloway', 'Upstairs', 'Outdoor Unit');
  await phone.see('Retry').waitFor();
  await server.set({ configuration: 'sound' });
  await phone.tap('Retry');
  // The exact text ends with the value. An editable row would end in Edit, so without edit rules
  // the row can only be read.
  await expect(row(phone, 'Defrost Interval')).toHaveText('Defrost IntervalAuto');
  await reopenWith({ configuration: 'noRecord', hasEditRules: true });
  // A reading that succeeds without a record is told apart from one that fails: No Data here,
  // Retry there.
  await expect(phone.see('No Data')).toBeVisible();
  await server.set({ configuration: 'sound' });
  await phone.back();
  // The connection is lost before the page opens, so its reading fails on the phone's side. Retry
  // has to recover once the network is back.
  await phone.bench.set('network', false);
  await phone.tap('OK');
  await phone.tap('Configuration');
  await phone.see('Retry').waitFor();
  await phone.bench.set('network', true);
  await phone.tap('Retry');
  await choose(phone, 'Defrost Interval', '60');
  // Edit rules don't open every row: this one has no button at all.
  await expect(row(phone, 'Maximum RPM').getByRole('button')).toHaveCount(0);
  const lastRow = row(phone, 'Variable Capacity Min Floor CFM');
  // A trial click makes all the checks of a click, such as being in view and uncovered, without
  // clicking. By now a change is staged, so the row is tested in that state.
  await lastRow.scrollIntoViewIfNeeded();
  await lastRow.click({ trial: true }); // nothing covers it
  await save(phone);
  expect(await saves(server)).toEqual(['defrostInterval 60']);
});

test('an entry-level thermostat gets each change once, also after a refusal', async ({ phone, server }) => {
  await phone.open();
  await openConfiguration(phone, 'Vasquez');
  // This thermostat needs no rapid mode: Edit is there as soon as the page opens.
  await expect(row(phone, 'Fan Purge Heat')).toHaveText('Fan Purge Heat0Edit');
  await expect(phone.page.getByRole('heading').filter({ visible: true })).toContainText([
    'System Configuration',
    'Basic Settings',
    'Stage Settings',
    'Cycle Settings',
    'Min/Max Setpoint',
    'Fan Settings',
    'Accessory Settings',
    'Overcool to Dehumidify',
  ]);
  expect(await choicesOf(phone, 'Min Cool Setpoint')).toEqual(steps(60, 74));
  expect(await choicesOf(phone, 'Max Heat Setpoint')).toEqual(steps(67, 85));
  // This choice stages nothing: the save button stays away, and the update below has no mode in
  // it.
  await choose(phone, 'Mode', 'Auto');
  await expect(phone.see('Save Changes')).toBeHidden();

  // Two choices in one row count as one change. The update carries the last value, 70, and as
  // previous value the 65 that the thermostat held, not the 66 in between.
  await choose(phone, 'Min Cool Setpoint', '66');
  await choose(phone, 'Min Cool Setpoint', '70');
  await choose(phone, 'Status', 'OFF');
  await server.set({ thermostat: 'refusing' });
  await phone.tap('Save Changes');
  await phone.tap('Close');
  // After this refusal the choice stays staged, so it can be saved again without being entered
  // anew.
  await expect(row(phone, 'Min Cool Setpoint')).toContainText('70°F');
  await server.set({ thermostat: 'answers' });
  await server.clearLog();
  await save(phone);
  // Status goes out under another name and in another form: OFF becomes dryMode 'false', with 'On'
  // as its previous value. Later the row reads Off.
  expect(await sent(server, 'updateVelmoraELTWallControlConfigBySerialNo')).toEqual([
    {
      id: '1124T03101',
      data: { minCoolSetpoint: '70', dryMode: 'false' },
      editParamsPrevValues: { minCoolSetpoint: '65', dryMode: 'On' },
    },
  ]);
  await expect.poll(() => sent(server, 'queryWallControlConfigBySerialNo')).toHaveLength(2);
  await expect(row(phone, 'Status')).toContainText('Off');

  await choose(phone, 'Fan Purge Cool', '90');
  const update = 'updateVelmoraELTWallControlConfigBySerialNo';
  // The change is carried out but the answer is an error, so the phone can't tell whether it was
  // saved. It has to find out by reading, and then nothing may be left to save.
  await server.set({ faults: [{ operation: update, isCarriedOut: true, times: 1 }] });
  await phone.tap('Save Changes');
  await expect(phone.see('Changes not confirmed')).toBeVisible();
  await phone.tap('OK');
  await expect(phone.see('Save Changes')).toBeHidden(); // the house has followed
  await expect(row(phone, 'Fan Purge Cool')).toContainText('90');

  await choose(phone, 'Fan Purge Heat', '30');
  // Only the reading after the save fails. The save itself counts, the row keeps the new 30, and
  // Retry is offered for the reading.
  await server.set({ configuration: 'failing' });
  await save(phone);
  expect(await saves(server)).toEqual(['minCoolSetpoint 70, dryMode false', 'fanPurgeCool 90', 'fanPurgeHeat 30']);
  await expect(phone.see('Retry')).toBeVisible();
  await expect(row(phone, 'Fan Purge Heat')).toContainText('30');
});

test('nothing is edited until the unit is known, and another unit drops what is staged', async ({ phone, server }) => {
  await phone.open();
  // Without `times` this fault lasts until the list is emptied. The settings arrive but the status
  // doesn't, so the rows show and none can be edited.
  await server.set({ faults: [{ operation: 'queryWallControlStatusBySerialNo' }] });
  await openConfiguration(phone, 'Vasquez', 'Flat 3');
  await phone.see('Retry').waitFor();
  await expect(row(phone, 'System Type')).toContainText('Dual-Fuel System');
  await expect(editButtons(phone)).toHaveCount(0);
  await server.set({ faults: [] });
  await phone.tap('Retry');
  await expect(row(phone, 'Max Heat Setpoint')).toContainText('26.5°C');
  // In Celsius the choices go by halves: 20.5 to 29.5 makes 9 / 0.5 + 1 = 19 entries.
  expect(await choicesOf(phone, 'Max Heat Setpoint')).toEqual(steps(20.5, 29.5, 0.5));

  await choose(phone, 'Max Heat Setpoint', '28');
  // The 28 was staged in Celsius and would mean something else in Fahrenheit, so it is dropped and
  // nothing is sent. The row shows the old value converted: 26.5 × 1.8 + 32 = 79.7, shown as 80°F.
  await changeHouse(server, { homeowner: 'changesUnit' });
  await phone.tap('Save Changes');
  await expect(phone.see('80°F')).toBeVisible();
  await phone.tap('Close');
  await expect(row(phone, 'Max Heat Setpoint')).toContainText('80°F');
  await expect(phone.see('Save Changes')).toBeHidden();
  expect(await saves(server)).toEqual([]);

  await phone.back();
  await expect(phone.byId(/^line Heat/).last()).toContainText('69°F');
  await changeHouse(server, { homeowner: 'changesUnit' });
  // The house is back in Celsius, but the first reading of its status fails. After Retry both this
  // page and the one behind must show Celsius: the 69°F there becomes 20.5°C.
  await server.set({ faults: [{ operation: 'queryWallControlStatusBySerialNo', code: 503, times: 1 }] });
  await phone.tap('Configuration');
  await phone.tap('Retry');
  await expect(row(phone, 'Max Heat Setpoint')).toContainText('26.5°C');
  await phone.back();
  await expect(phone.byId(/^line Heat/).last()).toContainText('20.5°C');
});

test("another thermostat never shows the first one's rows, however slow the cloud", async ({ phone, server, page }) => {
  await phone.open();
  await openConfiguration(phone, 'Vasquez');
  await expect(row(phone, 'Fan Control')).toBeVisible();
  await phone.back();
  await phone.back();

  // A gate that the test opens itself. Configuration queries wait at it while other requests pass,
  // and it is set up only after the first thermostat has been read.
  const cloud = Promise.withResolvers<void>();
  await page.route('**/graphql', async (route) => {
    if (route.request().postData()?.includes('queryWallControlConfig')) await cloud.promise;
    await route.continue();
  });
  await chooseSystem(phone, 'Flat 4');
  await viewProduct(phone);
  await phone.tap('Configuration');
  // Counting zero rows would succeed at once on the screen before, so the test first makes sure
  // that the configuration page is open.
  await expect.poll(phone.route).toBe('EntryTierConfigurationDetails');
  await expect(row(phone, 'System Type')).toHaveCount(0);
  // The held query hasn't reached the server yet. Clearing the log before opening the gate
  // therefore keeps that query in it for the check at the end.
  await server.clearLog();
  cloud.resolve();
  await expect(row(phone, 'Cool To')).toContainText('77°F');
  // This system only cools, so no row about heat or the fan may remain from the thermostat seen
  // before.
  await expect(page.getByRole('group', { name: /Heat|^H Delta|Fan Control/ })).toHaveCount(0);
  const asked = await server.requests('/graphql');
  expect(asked.filter(({ body }) => /rhHumid|rhDehumid|ventilationPercent/.test(body))).toEqual([]); // no accessory
});

test('a set point beyond its limits is marked', async ({ phone, server }) => {
  await phone.open();
  await openConfiguration(phone, 'Okafor');
  // An unusable set point shows as dashes with its unit, and a notice explains it.
  await expect(row(phone, 'Set Point: Heat To')).toHaveText('Set Point: Heat To--°F');
  await expect(phone.see(/^Invalid data reading/)).toBeVisible();
  await phone.tap('OK');

  await openConfiguration(phone, 'Vasquez');
  // Runs 19 times, for 67 to 85, and the set point then reads 86°F. Each turn is awaited, so they
  // reach the house one after the other.
  for (let degrees = 67; degrees < 86; degrees++) await changeHouse(server, { homeowner: 'turnsUpHeat' });
  await openConfiguration(phone, 'Vasquez');
  await expect(row(phone, 'Heat To')).toContainText('86°F');
  // With the set point at 86, beyond the 85 where this list ended in the entry-level test, no
  // range is left and 82 is the only choice.
  expect(await choicesOf(phone, 'Max Heat Setpoint')).toEqual(['82']);
  await phone.back();
  await expect(phone.byId(/^line Heat/).last()).toContainText('--');
});

// One test for each kind of record. The name goes into the title because titles in a file must
// differ.
for (const configuration of ['noSubSystemType', 'unknownSubSystemType', 'mislabelledHeatPump']) {
  test(`equipment that the rules don't know has no data: ${configuration}`, async ({ phone, server }) => {
    await server.set({ configuration });
    await phone.open();
    await openConfiguration(phone, 'Lindgren');
    await expect(phone.see('No Data')).toBeVisible();
    await expect(row(phone, 'Mode')).toHaveCount(0);
  });
}

// `as const` keeps the two names as literal types, so that phone.open can check them.
for (const start of ['distributor', 'administrator'] as const) {
  test(`the ${start} only views, and is told why`, async ({ phone }) => {
    await phone.open(start);
    for (const customer of ['Holloway', 'Lindgren']) {
      // Each customer is looked up from the start page, since the round before ended deep in a
      // configuration.
      await phone.goTo('Home');
      await phone.tap('View Customer System Online');
      await phone.type('Serial number, name, or address', customer);
      await phone.tap(phone.labelled('Search'));
      await phone.tap(phone.byId('customer'));
      await viewProduct(phone);
      await phone.tap('Configuration');
      await expect(row(phone, 'Mode').getByRole('button')).toHaveText(/view/i);
      await expect(phone.see(dealersOnly)).toBeVisible();
      // Open at the end, unlike editButtons, so it rules out EDIT CONFIGURATIONS as well as the
      // rows' Edit.
      await expect(button(phone, /^edit/i)).toHaveCount(0);
      await phone.tap(row(phone, 'Mode').getByRole('button'));
      await phone.tap('Close');
    }
  });
}
