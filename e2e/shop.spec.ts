/** A technician finds a part in the shop and sees its price. */
import { expect, type Server, test } from './fixtures.ts';
import { openDrawer, signIn } from './steps/account.ts';
import { blowerMotor, dragPicture, enlargePicture, openShop, scrollTo, withShop } from './steps/shop.ts';

const failure = 'An error has occurred while retrieving data, please try again later.';

/**
 * Gives the texts searched for, in the order the server got them. Other storefront requests are
 * dropped before their bodies are parsed.
 */
const searches = async (server: Server) =>
  (await server.requests('/shop/storefront'))
    .filter(({ body }) => body.includes('SearchProducts'))
    .map(({ body }) => JSON.parse(body).variables.query);

test('the shop is a tab beside Home, with a search and an empty cart', async ({ phone, server, page }) => {
  // Counts a heading only while it is visible, so one on a hidden screen can't pass for the
  // current title.
  const title = (name: string) => page.getByRole('heading', { name, exact: true }).filter({ visible: true });
  await phone.open('activeDealer', withShop);
  await expect(title('Home')).toBeVisible();
  await expect.poll(() => server.requests('/shop/')).toHaveLength(3); // the customer is signed in
  await phone.tap('Parts Shop');
  await expect(title('ShopMarlo')).toBeVisible();
  await expect(phone.byId(/^categoryTitle_/)).toHaveCount(6);
  await expect(phone.see('Part Availability is Our Number One Priority!')).toBeVisible();

  const box = page.getByPlaceholder('Search Products...');
  await box.fill('1184-31');
  // A list of patterns asks for exactly two items in this order.
  await expect(phone.byId('historyItem')).toHaveText([/1184-310$/, /1184-314$/]);
  await box.fill('igni');
  await phone.tap('Hot Surface Igniter');
  await expect(box).toHaveValue('');
  // `fill` enters a text in one go, so each makes one search; picking the suggestion makes the
  // third.
  await expect.poll(() => searches(server)).toEqual(['1184-31', 'igni', 'Hot Surface Igniter']);

  await phone.tap(phone.labelled('Home'));
  await expect(title('Home')).toBeVisible();
  await phone.tap(phone.labelled('Cart'));
  // The second tap must not open the menu, whose button comes up at the same place.
  await phone.doubleTap(phone.labelled('Close'));
  await expect.poll(phone.route).toBe('Home');
  await phone.tap(phone.labelled('Cart'));
  await expect(phone.see('Your Cart is Empty')).toBeVisible();
  await phone.tap('Shop Items');
  await expect(title('ShopMarlo')).toBeVisible();
  await phone.back();
  await expect.poll(phone.route).toBe('Home');
  // False means there was nothing left to go back to, so the visits to shop and cart left no
  // screens behind.
  expect(await phone.back()).toBe(false);
  // Opening an empty cart must not send a cart query.
  expect((await server.requests('/shop/')).filter(({ body }) => body.includes('cartQuery'))).toEqual([]);
});

test('all products come twelve at a time, each once, also after a page has failed', async ({ phone, server, page }) => {
  await openShop(phone);
  await phone.tap('View all');
  await expect(phone.see('30 results')).toBeVisible();
  await expect(phone.byId('productCard')).toHaveCount(12);
  await expect(phone.see('$1,840.00')).toBeVisible();

  // Fails a single request, so the next "Show More" gets its page without the fault being lifted.
  await server.set({ faults: [{ path: '/shop/admin', times: 1 }] });
  await phone.tap('Show More');
  await expect(phone.see(failure)).toBeVisible();
  await expect(phone.byId('productCard')).toHaveCount(12);

  // Holds the next page back until the test lets it go. Without this the answer could come before
  // the button is seen disabled.
  const held = Promise.withResolvers<void>();
  await page.route('**/shop/admin/graphql', (route) => held.promise.then(() => route.continue()));
  await phone.tap('Show More');
  await expect(phone.labelled('Show More')).toBeDisabled();
  held.resolve();
  await scrollTo(phone, 'Filter Drier');
  await phone.tap('Show More');
  await scrollTo(phone, 'Evaporator Coil');
  // Twelve, twelve and six make 30. A page loaded twice after the failure would give more.
  await expect(phone.byId('productCard')).toHaveCount(30);
  await expect(phone.see('Show More')).toBeHidden();
  // Counts only placeholders inside a product card, not those elsewhere on the screen.
  await expect(phone.byId('placeholderPicture').and(page.locator('[data-testid=productCard] *'))).toHaveCount(2);
});

test('products that were still loading when a sign-in failed come after it', async ({ phone, server }) => {
  await phone.open('onboardedGuest', withShop);
  await phone.goTo('Home');
  // The first request for products gets no answer, so they are still loading when the sign-in
  // begins.
  await server.set({ faults: [{ path: '/shop/admin', silent: true, times: 1 }] });
  await phone.goTo('ShopMarloProducts');
  // Waits until that request has arrived and used up its fault, before the next `set`.
  await expect.poll(() => server.requests('/shop/admin')).toHaveLength(1);
  await openDrawer(phone);
  await phone.tap('Sign In');
  await server.set({ faults: [{ path: '/user/auth/status', status: 503 }] });
  await signIn(phone);
  await phone.tap('OK');
  await phone.back();
  await expect(phone.see('30 results')).toBeVisible();
});

test('a product has variants, a checked quantity, a large picture and a description', async ({ phone, page }) => {
  await openShop(phone);
  await phone.tap('Part Availability is Our Number One Priority!');
  await phone.tap('Blower Motor');
  await expect(phone.byId('price')).toHaveText('$428.00');
  // Typed before the variant changes, to show further down that the new variant puts it back to 0.
  await phone.type('Quantity', '4');
  await phone.tap('1/2 HP');
  await phone.tap('3/4 HP');
  await expect(phone.byId('price')).toHaveText('$512.50');
  await expect(phone.see('1184-126')).toBeVisible();
  await expect(phone.labelled('Quantity')).toHaveValue('0');

  await phone.tap('Order');
  await phone.type('Quantity', '11');
  // The message comes from ordering with 0 and stays while 11 is typed; 11 itself is judged only
  // at the next "Order".
  await expect(phone.see('Please add a quantity')).toBeVisible();
  await phone.tap('Order');
  await expect(phone.see('Quantity Exceeds')).toBeVisible();
  await phone.type('Quantity', '3');
  await phone.tap('Order');
  await expect(page.getByRole('alert')).toHaveCount(0);

  // The "<" must come through as text, while a script in the description must not run.
  await expect(phone.see('Dry, < 140 °F')).toBeVisible();
  await expect(phone.see(/A script has run/)).toBeHidden();
  await phone.tap('installation notes');
  await expect.poll(async () => JSON.stringify(await phone.left())).toContain('https://www.example.com/parts/1184-122');

  const picture = await enlargePicture(phone);
  // The picture is 366 pixels wide, so enlarged 2.5 times it measures 915.
  await expect.poll(async () => (await picture.boundingBox())?.width).toBe(366 * 2.5);
  const left = (await picture.boundingBox())?.x ?? 0;
  await dragPicture(phone);
  await expect.poll(async () => (await picture.boundingBox())?.x).toBeGreaterThan(left + 40);
  await phone.tap(phone.labelled('Close the picture'));
  await expect(picture).toBeHidden();
  await phone.tap(phone.labelled('Enlarge the picture'));
  // Opened again, it is back at 366: the zoom doesn't outlast closing.
  await expect.poll(async () => (await picture.boundingBox())?.width).toBe(366);
  // A point near the top edge, so the click lands on the backdrop and not on the picture.
  await phone.byId('backdrop').click({ position: { x: 195, y: 60 } });
  await expect(picture).toBeHidden();
});

test('each screen says that the shop fails, and tries again', async ({ phone, server }) => {
  const breakShop = () => server.set({ faults: [{ path: '/shop/' }] });
  // Expects the failure with the content absent, then retries. The faults must be lifted before
  // "Retry", or it would fail again.
  async function mend(thenSeen: string) {
    await expect(phone.see(failure)).toBeVisible();
    await expect(phone.see(thenSeen)).toBeHidden();
    await server.set({ faults: [] });
    await phone.tap('Retry');
    await expect(phone.see(thenSeen)).toBeVisible();
    await expect(phone.see(failure)).toBeHidden();
  }

  await breakShop();
  await openShop(phone);
  await mend('Motors');
  // Refuses only the product requests, with 401, where the other rounds fail the whole shop.
  await server.set({ faults: [{ path: '/shop/admin', status: 401 }] });
  await phone.tap('View all');
  await mend('30 results');
  await breakShop();
  await phone.tap('Gas Valve');
  await mend('Only 10 Left');
});

test('a wrong setting, an empty shop and an unknown product break nothing', async ({ phone, server, page }) => {
  await server.set({ shopCategories: '{"ids":[11]}' });
  await openShop(phone);
  await expect(phone.see(failure)).toBeVisible();
  // The categories can't be shown, yet the search must still find its one part.
  await page.getByPlaceholder('Search Products...').fill('1184-305');
  await expect(phone.byId('historyItem')).toHaveCount(1);

  await server.set({ shopStock: 'empty' });
  await phone.tap('View all');
  await expect(phone.see('No products found')).toBeVisible();
  await phone.goTo('ProductDetails', blowerMotor);
  await expect(phone.see(failure)).toBeVisible();
  // Without a product there must be nothing to order.
  await expect(phone.see('Order')).toBeHidden();
});

test('a build without the shop has no tabs and no cart, and asks it nothing', async ({ phone, server }) => {
  await phone.open('activeDealer');
  await expect(phone.see('Quick Links')).toBeVisible();
  // Tabs, a cart or requests that come late would be missed without this wait, and the checks for
  // their absence would prove nothing.
  await phone.settled();
  await expect(phone.see('Parts Shop')).toBeHidden();
  await expect(phone.labelled('Cart')).toBeHidden();
  expect(await server.requests('/shop')).toEqual([]);
});
