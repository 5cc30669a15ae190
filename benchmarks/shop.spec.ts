/** What the shop asks its servers for, and how much it draws. */
import { expect, type Phone, type Server, test } from '../e2e/fixtures.ts';
import { blowerMotor, dragPicture, enlargePicture, openShop, scrollTo, withShop } from '../e2e/steps/shop.ts';
import { figure } from './figure.ts';

/**
 * Counts what one step asks of the shop. The first wait keeps earlier requests that are still
 * under way out of the cleared log; the last one lets late requests of the step get in.
 */
async function requestsOf(step: () => Promise<unknown>, { settled }: Phone, server: Server) {
  await settled();
  await server.clearLog();
  await step();
  await settled();
  return (await server.requests('/shop/')).length;
}

test('the tab and the list', async ({ phone, server }) => {
  await phone.open('activeDealer', withShop);
  // The sign-in's requests must be in the log before the first measurement clears it, or they
  // would be counted as the tab's.
  await expect.poll(() => server.requests('/shop/')).toHaveLength(3); // the customer's sign-in
  const open = async () => {
    await phone.tap('Parts Shop');
    await phone.see('Motors').waitFor();
  };
  figure('The shop tab is opened: requests', await requestsOf(open, phone, server), 2);
  await phone.tap(phone.labelled('Home'));
  // The same step as before, after a detour to Home: what the first opening loaded has to be
  // enough for the second.
  figure('Opened again: requests', await requestsOf(open, phone, server), 0);

  // Scrolling to a product near the end of the loaded list shows that the page has arrived before
  // the next "Show More" is tapped.
  const seeAll = async () => {
    await phone.tap('View all');
    await phone.tap('Show More');
    await scrollTo(phone, 'Filter Drier');
    await phone.tap('Show More');
    await scrollTo(phone, 'Evaporator Coil');
  };
  figure('All 30 products: requests', await requestsOf(seeAll, phone, server), 3);
});

test('the search', async ({ phone, server, page }) => {
  // The clock has to be installed before the shop is opened, so that the page's timers run on it.
  await page.clock.install();
  await server.set({ shopStock: 'large' });
  await openShop(phone);
  await phone.see('Motors').waitFor();
  const box = page.getByPlaceholder('Search Products...');
  const type = async () => {
    // A busy machine must not put pauses between the keys.
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 10_000);
    await box.pressSequentially('5500-123-4');
    await page.clock.resume();
    await phone.byId('historyItem').waitFor();
  };
  figure('A number of 10 characters is typed: requests', await requestsOf(type, phone, server), 1);

  await box.fill('5500');
  await phone.see('5500-0-0').waitFor();
  // 200 products with 10 variants could match 2000 numbers; the count shows how many of them are
  // really mounted.
  figure('200 products with 10 variants: suggestions mounted', await phone.byId('historyItem').count(), 20);
});

test('the large picture', async ({ phone, page }) => {
  // React tells its developer tools of each update, in a finished build too.
  await page.addInitScript(() => {
    // React looks for this object while it loads, so it must stand before the app's scripts run.
    // inject answers with an id for the renderer, and onCommitFiberRoot is called once per commit,
    // which makes updates a plain counter.
    const tools = { supportsFiber: true, updates: 0, inject: () => 1, onCommitFiberRoot: () => tools.updates++ };
    Object.assign(window, { __REACT_DEVTOOLS_GLOBAL_HOOK__: tools });
  });
  const updates = () => page.evaluate<number>('__REACT_DEVTOOLS_GLOBAL_HOOK__.updates');
  await phone.open('activeDealer', withShop);
  await phone.goTo('ProductDetails', blowerMotor);
  const picture = await enlargePicture(phone);
  await phone.settled();
  // Two checks keep the zero below honest: a count above zero shows that React reports to the
  // counter, and the changed place shows that the drag moved the picture.
  const [before, place] = [await updates(), await picture.boundingBox()];
  expect(before).toBeGreaterThan(0);
  await dragPicture(phone);
  await expect.poll(() => picture.boundingBox()).not.toEqual(place);
  figure('The picture is dragged in 30 moves: screen updates', (await updates()) - before, 0);
});

test('a build without the shop', async ({ phone, server }) => {
  await phone.open('activeDealer');
  await phone.settled();
  figure('A build without the shop starts: shop requests', (await server.requests('/shop')).length, 0);
});
