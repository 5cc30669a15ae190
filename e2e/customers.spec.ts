/** A homeowner calls: the technician finds the system and sees what is wrong with it. */
import { expect, type Phone, test } from './fixtures.ts';
import {
  changeHouse,
  chooseSystem,
  openCustomer,
  openDashboard,
  operations,
  searchCustomers,
  sent,
  viewProduct,
} from './steps/customers.ts';

/**
 * The label finds the field both for typing and for reading back what it holds.
 */
const field = 'Serial number, name, or address';
/**
 * The id that commands for Holloway's first system must carry, compared with what the server
 * received.
 */
const holloway = '521738820461';
const refreshed = 'Data refresh has completed successfully.';
/**
 * Earlier matches can still be in the page, so the last one in document order counts.
 */
const line = (phone: Phone, label: string) => phone.byId(`line ${label}`).last();
/**
 * Hidden matches are dropped before `last()` picks, so the result is the last button that can be
 * seen. `exact` matters for strings only; Playwright ignores it for a regular expression.
 */
const button = ({ page }: Phone, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

test.beforeEach(({ server }) => server.set({ activationTakes: 0 }));

// One field is searched in four ways: by the Enter key, by the Search button, by Retry after a
// failure and by a scanned code.
test('customers are found by a word or a label, and a failed search says that it failed', async ({ phone, server }) => {
  const { see, tap, type, byId, labelled } = phone;
  await phone.open();
  await tap('View Customer System Online');
  await type(field, 'columbus');
  await labelled(field).press('Enter');
  await expect(see('Displaying 2 results')).toBeVisible();
  // The whole list is compared, so a request for each typed letter would fail here: one Enter
  // gives one query.
  expect(await sent(server, 'queryPropertiesByDealerId')).toEqual([
    { id: '104233', params: { searchTerm: 'columbus' } },
  ]);

  // Editing the term must empty the old list at once, but "no results" may appear only after
  // Search has really asked. Otherwise the screen would judge a term that nobody has looked up
  // yet.
  await type(field, 'columbux');
  await expect(byId('customer')).toHaveCount(0);
  await expect(see(/no results/)).toBeHidden();
  await tap(labelled('Search'));
  await expect(see(/no results/)).toBeVisible();

  // The term is typed before the network goes, so it is the search itself that fails. The screen
  // must then offer Retry and not claim that there are no results.
  await type(field, 'columbus');
  await phone.bench.set('network', false);
  await tap('OK');
  await tap(labelled('Search'));
  await expect(see('Retry')).toBeVisible();
  await expect(see(/no results/)).toBeHidden();
  await phone.bench.set('network', true);
  // Retry has to repeat the search for the term still in the field, which gives the same two
  // customers as at the start.
  await tap('Retry');
  await expect(byId('customer')).toHaveCount(2);

  // Taking the code fills the field and starts the search by itself; Search is not tapped here.
  await tap('Scan');
  await tap(byId('takeCode'));
  await expect(see('Displaying 1 result')).toBeVisible();
  await expect(labelled(field)).toHaveValue('4023A71862');
  await expect(see('June Holloway')).toBeVisible();
});

test('a refresh brings a new report, and the connection is closed a minute later', async ({ phone, server, page }) => {
  const { see, tap, byId } = phone;
  // The clock is installed before the app opens, so that the app's timers are set on it and
  // `fastForward` can reach them.
  await page.clock.install();
  await phone.open();
  await openCustomer(phone, 'Holloway');
  await expect(see('CONNECTED')).toBeVisible();
  // An array in `toHaveText` checks number and order as well: two codes are drawn, 33 before 14,
  // while the count beside them says 4.
  await expect(byId('card Indoor Unit').getByTestId('faultCode')).toHaveText(['33', '14']);
  await expect(byId('card Indoor Unit').getByTestId('faultCount')).toHaveText('4');

  // An outdoor temperature of 0 is falsy in JavaScript. A mere truthiness check in the app would
  // show it as a missing reading instead of 0°F.
  await changeHouse(server, { indoorTemp: 58.5, outdoorTemp: 0, faults: 'clear' });
  await tap('Refresh');
  await expect(see(refreshed)).toBeVisible();
  await expect(line(phone, 'Indoor Temperature')).toContainText('58.5°F');
  await expect(line(phone, 'Outdoor Temperature')).toContainText('0°F');
  await expect(byId('fault')).toHaveCount(0);
  await expect(byId('card Indoor Unit')).toContainText('NO DATA');

  // The message is gone after 5 seconds, but the connection must still be open. The next jump of
  // 55 seconds makes up the full minute, 5 + 55 = 60, and only then may the command go out.
  await page.clock.fastForward(5000);
  await expect(see(refreshed)).toBeHidden();
  expect(await sent(server, 'DisconnectCommand')).toEqual([]);
  await page.clock.fastForward(55_000);
  // The timer fires during the jump, but the request reaches the server a little later, hence the
  // poll. The exact list also proves that the command was sent once and to the right system.
  await expect
    .poll(() => sent(server, 'DisconnectCommand'))
    .toEqual([{ id: holloway, data: { command: 'DisconnectCommand' } }]);

  // This refresh comes after the disconnect, so it also shows that a closed connection can be used
  // again. A reading of 400 is reported as invalid and drawn as dashes, not as a number.
  await changeHouse(server, { indoorTemp: 400 });
  await tap('Refresh');
  await expect(see(/^Invalid data reading/)).toBeVisible();
  await expect(line(phone, 'Indoor Temperature')).toContainText('--°F');
});

test('nothing of one system stays under the name of the next', async ({ phone, server }) => {
  const { see, byId } = phone;
  await phone.open();
  await openCustomer(phone, 'Holloway');
  await expect(see('Relearn System')).toBeVisible();
  // From here on the server leaves queries unanswered. No new data can cover up what the first
  // system left behind, so leftovers would stay in sight.
  await server.set({ faults: [{ path: '/graphql', silent: true }] });
  await chooseSystem(phone, 'Upstairs');
  // The new system's number has to be there first. Without this wait the checks below might look
  // at the screen before the switch.
  await expect(see('2419W004417')).toBeVisible();
  for (const gone of [
    see('Relearn System'),
    see('Refresh'),
    see('CONNECTED'),
    see(/°F/),
    see(/Last Updated/),
    byId('fault'),
  ]) {
    // A count of 0 is stricter than being hidden: the old elements must have left the page
    // altogether.
    await expect(gone).toHaveCount(0);
  }
});

test('a system without a wall control shows its units, and asks for nothing that it would need one for', async ({
  phone,
  server,
}) => {
  const { see, tap, byId } = phone;
  await phone.open();
  await openCustomer(phone, 'Rivera', 'Garage');
  // The pattern matches a card of any name, so this would notice a wall control's card beside the
  // single unit.
  await expect(byId(/^card /)).toHaveCount(1);
  await viewProduct(phone, 'Indoor Unit');
  // Each row opens a page of its own, and going back returns to the product for the next turn of
  // the loop.
  for (const row of ['Equipment Information', 'Configuration']) {
    await tap(row);
    await expect(see('No Data')).toBeVisible();
    await phone.back();
  }
  // All recorded operations are looked through, not one named query, so a request from either page
  // or from the visit itself would count.
  expect((await operations(server)).filter(({ variables }) => variables.id === '')).toEqual([]);
});

test('a home without systems, and one that could not be loaded', async ({ phone, server }) => {
  const { see, tap, byId } = phone;
  await phone.open();
  await searchCustomers(phone, 'Featherstonehaugh');
  await tap(byId('customer'));
  await expect(see('No Data')).toBeVisible();

  // The fault is set after the first home was visited, so that visit can't use it up. With `times:
  // 1` only the next query fails, and Retry gets an answer.
  await server.set({ faults: [{ operation: 'querySystemsByPropertyId', times: 1 }] });
  await searchCustomers(phone, 'Okafor');
  await tap(byId('customer'));
  await tap('Retry');
  await expect(see('DISCONNECTED')).toBeVisible();
  // A home that is loaded but not connected still shows its screen; what would need the connection
  // is disabled or absent.
  await expect(button(phone, 'Refresh')).toBeDisabled();
  await expect(see('NO LUMIVERA EQUIPMENT DETECTED')).toBeVisible();
  await expect(see('Relearn System')).toBeHidden();
});

test("what the homeowner doesn't share is named and explained", async ({ phone, server }) => {
  const { see, tap, byId } = phone;
  await phone.open();
  await openCustomer(phone, 'Novak');
  await tap('EDIT CONFIG');
  await expect(see('Homeowner has not allowed you to modify system configuration settings')).toBeVisible();
  await tap('OK');
  await viewProduct(phone);
  // Exactly six subtitles are expected, all with the same text; a seventh or a missing one fails
  // as well.
  await expect(byId('subtitle')).toHaveText(Array(6).fill('Data Sharing Not Enabled'));
  await tap('Status');
  await expect(see(/^The homeowner has not enabled this feature/)).toBeVisible();
  await tap('Close');
  // Notifications still opens its page, although Status just before gave only an explanation.
  await tap('Notifications');
  await expect.poll(phone.route).toBe('Notifications');

  // The first visit proves that the conditions are normally shown. Only then does their absence on
  // the second visit say something about the withdrawn permission.
  await openCustomer(phone, 'Holloway');
  await expect(byId('systemConditions')).toBeVisible();
  await changeHouse(server, { viewStatus: false });
  await openCustomer(phone, 'Holloway');
  await expect(byId('systemConditions')).toHaveCount(0);
  await expect(byId('fault')).toHaveCount(0);
});

test('a unit without numbers gets them typed in', async ({ phone, server }) => {
  const { see, tap, type, byId, page } = phone;
  // A locator is looked up anew at each use, so this one stays valid when the card is redrawn
  // after a save.
  const card = byId('card Outdoor Unit');
  // Opens the form from the card and sends it. The button must be disabled before the numbers are
  // typed, and the tap at the end needs it enabled, so each call checks both states.
  async function fillIn(model: string) {
    await tap(card.getByText('Update'));
    await expect(button(phone, 'Update Information')).toBeDisabled();
    await type('Model Number', model);
    await type('Serial Number', '1124E00871');
    await tap('Update Information');
  }
  await phone.open();
  await openCustomer(phone, 'Rivera');
  await fillIn('92KVV.424');
  await expect(see('Please enter a valid Model number')).toBeVisible();
  await tap('Cancel');
  // The model number with a dot is refused on the phone, so no update may have reached the server.
  expect(await sent(server, 'updateProductInfoBySystemId')).toEqual([]);

  // This number passes the phone's own check, and the server refuses it once. The attempt after it
  // gets through.
  await server.set({ faults: [{ operation: 'updateProductInfoBySystemId', code: 400, times: 1 }] });
  await fillIn('92KVV424A003');
  await expect(see('There was an issue updating system details')).toBeVisible();
  await tap('OK');
  // The wait starts before the form is sent, as a request that has already left would be missed.
  // The promise is kept and awaited later, when the request is used as a template.
  const saving = page.waitForRequest((request) => Boolean(request.postData()?.includes('OTHER-MAKE-24')));
  await fillIn('OTHER-MAKE-24');
  await expect(see(/^System details have been successfully updated/)).toBeVisible();
  await expect(card).toContainText('1124E00871');
  // That the catalog doesn't know it is no fault.
  await expect.poll(() => server.requests('OTHER-MAKE-24')).toMatchObject([{ status: 404 }]);
  await tap(card.getByText('Update'));
  await expect(phone.labelled('Model Number')).toHaveValue('OTHER-MAKE-24');
  await expect(see(/^Something went wrong/)).toBeHidden();
  // Index 1 is the second update that was sent: index 0 is the one refused with 400, and 92KVV.424
  // never left the phone.
  expect((await sent(server, 'updateProductInfoBySystemId'))[1]).toEqual({
    systemId: 'sys-0202',
    data: { modelNo: 'OTHER-MAKE-24', serialNo: '1124E00871', unitType: 'outdoor unit' },
  });

  // Repeats the captured save straight from the test with another serial number. The server's data
  // changes this way without the app taking part, as if somebody else had saved it.
  async function colleagueTypes(serialNo: string) {
    const save = await saving;
    const data = save.postData()?.replace('1124E00871', serialNo);
    await page.request.post(save.url(), { headers: save.headers(), data });
  }
  // The first foreign change happens while the form is closed, so opening it must fetch 1124E00872
  // and not show the number saved earlier.
  await tap('Cancel');
  await colleagueTypes('1124E00872');
  await tap(card.getByText('Update'));
  await expect(phone.labelled('Serial Number')).toHaveValue('1124E00872');
  // The second foreign change comes while the form is open and only the model was edited. Saving
  // must send the new model without putting the old serial number back: the card ends with
  // OTHER-MAKE-36 and 1124E00873.
  await type('Model Number', 'OTHER-MAKE-36');
  await colleagueTypes('1124E00873');
  await tap('Update Information');
  await expect(card).toContainText('OTHER-MAKE-36');
  await expect(card).toContainText('1124E00873');
});

test('a relearn finds the new outdoor unit', async ({ phone }) => {
  await phone.open();
  await openCustomer(phone, 'Baptiste');
  await phone.tap('Relearn System');
  await phone.tap('Relearn');
  // Relearning takes longer than an ordinary expectation waits, hence the limit of 30 seconds.
  await expect(phone.see(/^The thermostat has relearned/)).toBeVisible({ timeout: 30_000 });
  await expect(phone.byId('card Outdoor Unit')).toContainText('2226E00512');
});

test('all faults: the active ones first, by severity, and on to their page', async ({ phone, page }) => {
  const { tap, byId } = phone;
  // The selector leaves out codes inside anything marked `aria-hidden`, which the visibility
  // filter alone would still count.
  const codes = page.locator('[data-testid=faultCode]:not([aria-hidden=true] *)').filter({ visible: true });
  await phone.open();
  await openDashboard(phone, 'Holloway');
  await tap('View All');
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Active');
  await expect(codes).toHaveText(['32', '33', '178']);
  await tap(byId('dropdownPicker'));
  await tap('Critical Severity');
  // The filter takes 178 out of 32, 33, 178 and keeps the order of the others.
  await expect(codes).toHaveText(['32', '33']);
  await tap('Historical');
  await expect(codes).toHaveText(['14', '181', '74', '45', '12']);
  // `button` takes the last visible match, so this belongs to the last fault in the list, 12,
  // whose page is expected next.
  await tap(button(phone, 'Troubleshoot'));
  await expect(page.frameLocator('iframe').getByText('Fault 12')).toBeVisible();
});

test('of many faults the newest are drawn, and the others on the way down to them', async ({ phone, server, page }) => {
  const { see, tap, byId } = phone;
  await phone.open();
  await openDashboard(phone, 'Holloway');
  // Sixty faults join the three active ones, which gives the 63 expected below. They are added one
  // after another, so their order is settled.
  for (let fault = 0; fault < 60; fault++) await changeHouse(server, { faults: 'add' });
  await tap('Refresh');
  await expect(see(refreshed)).toBeVisible();
  await tap('View All');
  await expect(byId('faultCount')).toHaveText('63');
  await expect(byId('fault')).toHaveCount(20);
  // The wheel scrolls whatever lies under the mouse, so the pointer has to be over the list first.
  await byId('fault').first().hover();
  // More faults are drawn as the list moves, so one turn of the wheel may not be enough. The block
  // repeats until all 63 are there, and the short inner limit lets the next turn come soon.
  await expect(async () => {
    await page.mouse.wheel(0, 20_000);
    await expect(byId('fault')).toHaveCount(63, { timeout: 500 });
  }).toPass();
  await expect(byId('faultCode').last()).toHaveText('178');
});

test('only a dealer gets to test the equipment', async ({ phone, server }) => {
  const { see, tap } = phone;
  await phone.open('distributor');
  await searchCustomers(phone, 'Holloway', 'DDT');
  await tap(phone.byId('customer'));
  await viewProduct(phone);
  await tap('Test Equipment');
  await expect(see('System Diagnostics tests are only enabled for servicing dealers.')).toBeVisible();
  // The refusal must come before any activation: the distributor's tap leaves no request at the
  // server.
  expect(await sent(server, 'activateEcobeeControlBySerialNo')).toEqual([]);

  await phone.open('activeDealer');
  await openDashboard(phone, 'Holloway');
  await tap('Test Equipment');
  await expect.poll(phone.route).toBe('Test Equipment');
  expect(await sent(server, 'activateEcobeeControlBySerialNo')).toEqual([{ id: holloway }]);
});

test('a silent server is given up on', async ({ phone, server, page }) => {
  const { see, tap } = phone;
  // A function, so that each poll asks the server again.
  const activations = () => sent(server, 'activateEcobeeControlBySerialNo');
  await page.clock.install();
  await phone.open();
  await openDashboard(phone, 'Holloway');
  await server.set({ faults: [{ operation: 'activateEcobeeControlBySerialNo', silent: true }] });

  await tap('Refresh');
  // The request must be under way before the clock jumps. Otherwise the 91 seconds could pass
  // before the wait that they are meant to end has begun.
  await expect.poll(activations).toHaveLength(1);
  await page.clock.fastForward(91_000);
  await expect(see('Connection establishing failed')).toBeVisible();
  await tap('OK');
  // After giving up, Refresh must be usable again and not stay locked by the request that never
  // ended.
  await expect(button(phone, 'Refresh')).toBeEnabled();

  await tap('Test Equipment');
  await expect(see('Establishing connection...')).toBeVisible();
  await expect(see('Activating Relays')).toBeVisible();
  // The second activation proves that the test screen sends its own request and doesn't hang on to
  // the one given up before.
  await expect.poll(activations).toHaveLength(2);
  await page.clock.fastForward(91_000);
  await expect(see('Equipment connection failure')).toBeVisible();
});

test('demand response shows its event, and a word that nobody knows is an empty pill', async ({ phone, server }) => {
  await phone.open();
  await openCustomer(phone, 'Holloway', 'Upstairs');
  // `toHaveText` compares the row's whole text, label and value run together. An unknown word such
  // as "Paused" therefore leaves just "Activity".
  await expect(line(phone, 'Activity')).toHaveText('ActivityEVENT SCHEDULED');
  await changeHouse(server, { demandResponse: ['ENROLLED', 'Paused'] });
  await openDashboard(phone, 'Holloway', 'Wall Control', 'Upstairs');
  await expect(line(phone, 'Activity')).toHaveText('Activity');
  await expect(phone.see('Energy Events')).toBeVisible();
});

test("without a signed-in, approved user a customer's screen shows only the way to sign in", async ({ phone }) => {
  await phone.open('onboardedGuest');
  // The screen is opened directly by its route, so it has to turn the guest away itself.
  await phone.goTo('CustomerSearch');
  await expect(phone.see('Go Back')).toBeVisible();
  await expect(phone.see('Find a Customer')).toHaveCount(0);
  await phone.tap('Go Back');
  await expect.poll(phone.route).toBe('Home');
});

test('a session that ends during a visit takes the customer with it', async ({ phone, page }) => {
  await phone.open();
  await openCustomer(phone, 'Holloway');
  await phone.settled(); // what is still loading would notice it before the tap
  // Moves the date on by 91 days (91 × 86,400,000 ms) without firing timers, so the end of the
  // session is first noticed by the tap on Refresh.
  await page.clock.setSystemTime(Date.now() + 91 * 86_400_000);
  await phone.tap('Refresh');
  await expect(phone.see('Login Required')).toBeVisible();
  await expect(page.getByText('June Holloway')).toHaveCount(0);
  await phone.tap('Go Back');
  await expect.poll(phone.route).toBe('Home');
});

test("a unit that the catalog doesn't know opens without an alert", async ({ phone, server }) => {
  // Set before the app opens, so that no earlier answer from the catalog can be at hand.
  await server.set({ faults: [{ path: '/apps/', status: 404 }] });
  await phone.open();
  await openDashboard(phone, 'Holloway', 'Indoor Unit');
  // An absent alert proves something only once the catalog was asked and the answer dealt with,
  // hence this poll and the wait after it.
  await expect.poll(() => server.requests('/apps/serial/')).not.toEqual([]);
  await phone.settled();
  await expect(phone.see('Something went wrong')).toHaveCount(0);
  await expect(phone.byId('productInfoTiles')).toBeVisible();
});
