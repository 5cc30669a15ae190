/** From a unit's label, or from the catalog, to its parts, their stock and its warranty. */
import { expect, type Phone, test } from './fixtures.ts';
import { openDrawer, signIn } from './steps/account.ts';

const furnace = { modelNumber: '73QZK-A040-10L1A', serialNumber: '4023A71862' };
const heatPump = { modelNumber: '94KJ24A003', serialNumber: '2419E08834' };
const mismatch = 'Serial number does not match model details presented';

/**
 * The label's code has an `S` before the number, and the app drops it: `S4023A71862` is shown as
 * `4023A71862`. The last line waits until the camera is gone, so that later taps reach the screen
 * beneath.
 */
async function scan({ bench, tap, byId }: Phone, serial: string) {
  await bench.set('codeInView', `S${serial}`);
  await tap('Scan');
  await tap(byId('takeCode'));
  await expect(byId('takeCode')).toHaveCount(0);
}

async function enterSerial({ page, tap }: Phone, text: string) {
  await page.getByPlaceholder('Enter Serial Number').fill(text);
  await tap('Continue');
}

/** The link does nothing while the parts are on their way. */
async function viewParts({ tap, see, labelled }: Phone) {
  // The order matters: before the page is drawn there is no loading sign either, so its absence
  // says something only once the link is there.
  await expect(see('View Parts')).toBeVisible();
  await expect(labelled('Loading')).toBeHidden();
  await tap('View Parts');
}

test('from a scanned serial number to a part, its stock, its successor and the warranty', async ({ phone, server }) => {
  const { see, tap, byId, labelled, back } = phone;
  await phone.open('activeDealer');
  await scan(phone, furnace.serialNumber);
  await expect(see('Solvane® 96 Gas Furnace')).toBeVisible();
  await expect(see('Serial: 4023A71862')).toBeVisible();
  await expect(byId('caurosel-image')).toHaveCount(3);
  await viewParts(phone);
  await expect(byId('dropdownPicker')).toContainText('Critical Parts');
  // The list opens on the critical parts, and this one isn't among them.
  await expect(see('BLOWER WHEEL')).toBeHidden();

  await byId('searchTextBox').fill('blower');
  // Typing widens the search from the critical parts to all of them.
  await expect(byId('dropdownPicker')).toContainText('All Parts');
  await expect(byId('partCard')).toHaveCount(4);
  await tap('Blower Motor, 1/2 HP');
  await tap(labelled('Part Availability'));
  // One request, with the dealer's own name and number beside the part.
  expect((await server.requests('/inventory/')).map(({ body }) => JSON.parse(body))).toEqual([
    { username: 'DWHITFIELD7', parts: '1184-122', processing_code: '', tradehub_id: '104233' },
  ]);
  // Checks number and order. Preferred branches come first even when one has no stock, and the
  // wording depends on the quantity: `Only 1 left` against `14 in stock`.
  await expect(byId('branch')).toHaveText([
    /^Preferred Location.*Call to Order.*7 in stock at this location$/,
    /^Preferred Location.*Call Store.*Out of stock at this location$/,
    /^Tri-County.*Call to Order.*Only 1 left/,
    /14 in stock/,
    /Call Store$/,
  ]);
  await back();

  await tap(labelled('Save to Job'));
  await tap('18 Orchard Lane, no heat');
  await tap('Add to Job');
  await tap(labelled('Supersession'));
  await expect(see('LATEST PART AVAILABLE')).toBeVisible();
  await tap('1184-126');
  await phone.doubleTap(labelled('Call to Order'));
  // `toMatchObject` also compares the length of an array, so the double tap must have led to
  // exactly one call.
  await expect.poll(() => phone.left('Opened addresses')).toMatchObject([{ detail: { link: 'tel:5550100301' } }]);
  await back();

  await tap(byId('dropdownPicker'));
  await tap('Burner');
  // Choosing a group clears the search text, which would otherwise hide the parts of the new
  // group.
  await expect(byId('searchTextBox')).toHaveValue('');
  await expect(see('GAS VALVE')).toBeVisible();
  await back();

  await tap('Warranty Information');
  await expect(see('H*******,***E')).toBeVisible();
  await tap('Warranty Details');
  await expect(see('10/14/2043')).toBeVisible();
  await back();
  await tap('Service History');
  await expect(see(/^Claim: C-602944/)).toBeVisible();
  await expect(byId('detailLabel').getByText('Defect Code:')).toHaveCount(3);

  // The part saved above leads from the job back to the model that it was saved with.
  await phone.goTo('My jobs');
  await tap('18 Orchard Lane, no heat');
  await tap('Blower Motor, 1/2 HP');
  await expect(see(`Model # ${furnace.modelNumber}`)).toBeVisible();
});

test('a product from the catalog shows its warranty only for a serial number of its model', async ({
  phone,
  server,
}) => {
  const { see, tap, byId, back, page } = phone;
  await phone.open('activeDealer');
  await tap(byId('Product Catalog'));
  await tap('Furnaces');
  await tap('73QZK');
  // Part of a number in small letters is enough: `b060-12l3` finds `73QZK-B060-12L3A`.
  await byId('searchTextBox').fill('b060-12l3');
  await tap('73QZK-B060-12L3A');
  await expect(see('Model: 73QZK-B060-12L3A')).toBeVisible();

  await phone.goTo('Product Category');
  await tap('Split Systems');
  await tap('Heat Pumps');
  await tap('Solvane® 20 Heat Pump');
  await tap(heatPump.modelNumber);
  await tap('Warranty Information');
  // Has characters that would change the path of a request. The entry is turned down in the app,
  // so the server sees no request at all.
  await enterSerial(phone, '2419/..?<');
  await expect(see('Error: Serial number not found')).toBeVisible();
  expect(await server.requests('/serial/')).toEqual([]);

  // The first lookup fails and the next one is answered.
  await server.set({ faults: [{ path: '/serial/', times: 1 }] });
  // Blanks are removed inside the number too, and the field keeps the tidy form after the failure,
  // so `Continue` alone repeats the lookup.
  await enterSerial(phone, ' 4023 A71862 ');
  await expect(see('Something went wrong')).toBeVisible();
  await tap('OK');
  await expect(page.getByPlaceholder('Enter Serial Number')).toHaveValue(furnace.serialNumber);
  await tap('Continue');
  // The number exists but belongs to the furnace, while the page shows a heat pump.
  await expect(see(mismatch)).toBeVisible();
  await tap('OK');

  await tap('Warranty Information');
  await scan(phone, heatPump.serialNumber);
  await tap('Continue');
  await expect(see('05/21/2019')).toBeVisible();
  await tap('Service History');
  await expect(byId('detailValue')).toHaveText(['Run capacitor swollen, replaced', '07/03/2024', 'Out of tolerance']);
  // Two steps back, from the history to the warranty and on to the product, which has now taken
  // over the serial number and with it the customer's link.
  await back();
  await back();
  await expect(see('View Customer System')).toBeVisible();
  await expect(see('Serial: 2419E08834')).toBeVisible();
  expect(await phone.route()).toBe('Product');
});

test("the customer's link belongs to the unit in view, and opens the system that it hangs on", async ({ phone }) => {
  const { see, tap } = phone;
  await phone.open('activeDealer');
  await scan(phone, heatPump.serialNumber);
  await tap('View Customer System');
  await expect.poll(phone.route).toBe('CustomerDetails');
  await expect(see('2419W004417')).toBeVisible(); // the wall control upstairs

  // Another unit straight after the first: the link of the heat pump must not linger on it.
  await phone.goTo('Product', { serialNumber: '3923A07741' });
  await expect(see('Model: 73QZK-B060-12L3A')).toBeVisible();
  await expect(see('View Customer System')).toBeHidden();
  await tap('Interactive Troubleshooting');
  await tap('Accept');
  await expect.poll(phone.route).toBe('Web View');

  // A start without the customer feature, with the same unit that had the link before.
  await phone.open('activeDealer', { features: 'core,nfc' });
  await phone.goTo('Product', heatPump);
  await expect(see('Serial: 2419E08834')).toBeVisible();
  // Absence counts only when loading is over; before that the link would be missing anyway.
  await phone.settled();
  await expect(see('View Customer System')).toBeHidden();
});

test('an account that awaits approval gets no customer, chart or troubleshooting', async ({ phone, server }) => {
  const { see, tap, byId } = phone;
  await phone.open('pendingDealer');
  await phone.goTo('Product', { serialNumber: '1121A26654' });
  await expect(see('No SIG Chart Available')).toBeVisible();
  await tap('Interactive Troubleshooting');
  // The tap leads to signing in and not to the troubleshooting.
  await expect(byId('signIn')).toBeVisible();
  const requests = await server.requests();
  // Looks at the whole log, since a request can go out although the screen shows nothing. No
  // protected path and no property query may be in it.
  expect(requests.filter(({ path, body }) => path.includes('/secure/') || body.includes('queryProperties'))).toEqual(
    [],
  );
});

test('the categories are those of whoever is signed in now', async ({ phone }) => {
  const { see, tap } = phone;
  await phone.open('activeDealer');
  await phone.goTo('Product Category');
  await expect(see('Chillers')).toBeVisible();
  await openDrawer(phone);
  await tap('Sign Out');
  await expect.poll(phone.route).toBe('Sign In');
  await phone.back();
  await expect.poll(phone.route).toBe('Home');
  await phone.goTo('Product Category');
  // Wait for a category that guests see too; only then does the missing `Chillers` show that the
  // dealer's list was dropped and not merely still loading.
  await expect(see('Furnaces')).toBeVisible();
  await expect(see('Chillers')).toBeHidden();

  await openDrawer(phone);
  await tap('Sign In');
  await signIn(phone);
  // Signing in from the drawer renews the list without opening the screen again.
  await expect(see('Chillers')).toBeVisible();
});

test('"not found" is said of an unknown unit, and never of a failure', async ({ phone, server }) => {
  const { see, tap, labelled } = phone;
  await phone.open('activeDealer');
  await scan(phone, '0000X00000');
  await expect(see('Not found')).toBeVisible();
  await tap('Ok');
  await expect.poll(phone.route).toBe('Home');

  // Each fault is used up after `times` requests and the real answers follow, so every `Retry`
  // here can succeed in the end.
  await server.set({
    faults: [
      { path: '/serial/', times: 1 },
      { path: '/model-detail/', times: 2 },
    ],
  });
  await scan(phone, furnace.serialNumber);
  await expect(see('Model details are not available')).toBeVisible();
  await tap('Retry');
  await viewParts(phone);
  await tap('Retry');
  await expect(see('CONTROL BOARD')).toBeVisible();

  // Opened while the network is still there, so that only the next step down has to fail.
  await phone.goTo('Product Model Family', { heading: 'Boilers', subCategory: 'boilers', stepCount: 2 });
  await expect(see('BWM95')).toBeVisible();
  await phone.bench.set('network', false);
  await tap('OK');
  await tap('BWM95');
  // Without a network the screen must offer a retry and not go on loading for ever.
  await expect(see('Retry')).toBeVisible();
  await expect(labelled('Loading')).toBeHidden();
  await phone.bench.set('network', true);
  await tap('Retry');
  await expect(see('BWM95100')).toBeVisible();

  // Even a 404 from the warranty service is treated as a failure that can be tried again, not as a
  // unit without a warranty.
  await server.set({ faults: [{ path: '/warranty/', status: 404, times: 1 }] });
  await phone.goTo('Entitlement Overview', furnace);
  await tap('OK');
  await tap('Retry');
  await expect(see('H*******,***E')).toBeVisible();
});

test('products without models, parts or data say so, and a related model has its parts', async ({ phone, server }) => {
  const { see, tap } = phone;
  await phone.open('activeDealer');
  await phone.goTo('Product Category');
  await tap('Residential Controls');
  await tap('KZ220');
  await expect(see('Model: KZ220')).toBeVisible();
  await viewParts(phone);
  // The product has no parts of its own to list, so the user is sent to its related models.
  await expect(see('Please Select a Related Model')).toBeVisible();

  const parts = JSON.stringify({ partPackages: [{ partNumber: '3390-114', serviceDescription: 'WALL PLATE' }] });
  // A fault with status 200 replaces the answer: `KZ139-B` gets exactly one part, which can come
  // from nowhere else.
  await server.set({ faults: [{ path: '/model-detail/KZ139-B', status: 200, text: parts }] });
  await phone.goTo('Product', { modelNumber: 'KZ139' });
  await viewParts(phone);
  await tap('KZ139-B');
  await expect(see('WALL PLATE')).toBeVisible();

  await phone.goTo('Product', { modelNumber: 'QAM20LFP' });
  await expect(see('Media Filter Cabinet')).toBeVisible();
  await tap('Product Data');
  // Two requests are expected. The second count, taken after everything has settled, shows that
  // the empty answer doesn't make the app ask again and again.
  await expect.poll(() => server.requests('/attributes/')).toHaveLength(2);
  await expect(see('We can not display any details for this product.')).toBeVisible();
  await phone.settled();
  expect(await server.requests('/attributes/')).toHaveLength(2);

  // A job keeps no model with a part that was saved from its stock.
  await server.clearLog();
  // Without a model there is nothing to look up, so the empty message has to appear without a
  // request. Earlier lookups would spoil that count, hence the cleared log.
  await phone.goTo('Parts', {});
  await expect(see("Sorry. We can't find any parts that match your search.")).toBeVisible();
  expect(await server.requests('/model-detail')).toEqual([]);
});

test('the Zul family has notes in place of stock, and neither customers nor charts', async ({ phone, server }) => {
  const { see, tap, labelled } = phone;
  await phone.open('activeDealer', { brand: 'zul' });
  await phone.goTo('Product', { serialNumber: furnace.serialNumber });
  await expect(see('Serial: 4023A71862')).toBeVisible();
  // Everything must have loaded before the three missing links mean anything.
  await phone.settled();
  await expect(see(/SIG Chart|^View Customer System$|^Interactive Troubleshooting$/)).toBeHidden();
  await viewParts(phone);
  await tap('CONTROL BOARD');
  await tap(labelled('Notes'));
  await expect(see('Order with a new model plug.')).toBeVisible();
  await expect(labelled('Part Availability')).toBeHidden();
  // The stock isn't only hidden for this family, it isn't asked for either.
  expect(await server.requests('/inventory/')).toEqual([]);
});
