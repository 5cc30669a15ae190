/** The page that `npm start` opens, as a newcomer with a small laptop meets it. */
import { expect, test } from './fixtures.ts';

test.use({ viewport: { width: 1280, height: 720 } });

test('the bench fits the window, and has the switches of the screen in view at hand', async ({ phone, server }) => {
  const { page } = phone;
  const app = page.frameLocator('#app');
  // `exact` keeps a name from also matching longer ones that contain it.
  const choice = (name: string) => page.getByRole('radio', { name, exact: true });
  await page.goto(server.address);
  // Just under 1, so that a fraction of a pixel lost to rounding doesn't fail the test.
  await expect(app.getByText('Accept', { exact: true })).toBeInViewport({ ratio: 0.99 });
  // Equal to the viewport's height of 720, so the page itself has nothing to scroll.
  expect(await page.evaluate(() => document.documentElement.scrollHeight)).toBe(720);
  await expect(choice('Slips off early')).toBeHidden();

  await choice('Dealer').click();
  await app.getByText('Connect to Equipment', { exact: true }).last().click();
  await app.getByText('Furnace', { exact: true }).click();
  // The furnace screen brings its own switches and takes away those of the first screen.
  await expect(choice('Slips off early')).toBeInViewport();
  await expect(choice('Dealer')).toBeHidden();

  await page.getByRole('radiogroup', { name: 'Network' }).getByText('Off').click();
  await app.getByText('OK', { exact: true }).click();
  await expect(app.getByText(/app is offline/).last()).toBeAttached();

  await app.locator('html').evaluate((html) => html.setAttribute('data-orientation', 'landscape'));
  // The frame follows the app's orientation with a delay, hence the poll.
  await expect.poll(async () => (await page.locator('#app').boundingBox())?.width).toBeGreaterThan(700);
  expect(await page.evaluate(() => document.documentElement.scrollHeight)).toBe(720);
});

test('an address that makes no sense is refused, and the server goes on', async ({ server }) => {
  // `%` without two hex digits can't be decoded, and `//` has no host when it is resolved as an
  // address. The plain request afterwards shows that neither stopped the server.
  expect((await fetch(`${server.address}/100%`)).status).toBe(400);
  expect((await fetch(`${server.address}//`)).status).toBe(400);
  expect((await fetch(server.address)).status).toBe(200);
});
