/** From the first start to the drawer, without a network and with an app that is too old. */
import assert from 'node:assert/strict';

/**
 * Several nodes can carry this label at once, so hidden ones are dropped and the last of the rest
 * in document order is clicked.
 */
const menu = (page) => page.getByLabel('headerConfig').filter({ visible: true }).last();
const titles = async (bench, list) => (await bench.left(list)).map(({ title }) => title);

export const runs = [
  {
    start: 'activeDealer',
    name: 'the drawer leads everywhere and back home, and storage outlives a new start',
    async steps({ page, bench, see, open }) {
      // The function runs inside the page and can't see `route` from here, so the name goes in as
      // an argument. Entry 0 is the newest screen view.
      const isAt = (route) =>
        page.waitForFunction((name) => globalThis.bench.left('Screen views')[0]?.title === name, route);
      for (const entry of ['Literature Lookup', 'Store Locator']) {
        await menu(page).click();
        await page.getByTestId('drawerButton').filter({ hasText: entry }).click();
        await isAt(entry);
      }
      await bench.run('back');
      await isAt('Home');
      // Home is the bottom of the stack: nothing is left to go back to, so `back` answers false.
      assert.equal(await bench.run('back'), false);
      // Newest first. One `back` from Store Locator led to Home and not to Literature Lookup, so
      // drawer screens don't pile up.
      assert.deepEqual(await titles(bench, 'Screen views'), ['Home', 'Store Locator', 'Literature Lookup']);
      // `eyJ` is how base64 of `{"` begins, and so how a JSON Web Token starts.
      assert.doesNotMatch(JSON.stringify(await bench.left()), /eyJ/, 'a token left the app');

      await open();
      await menu(page).click();
      await see('Dana Whitfield').waitFor();
    },
  },
  {
    start: 'onboardedGuest',
    name: 'a lost network is told once, and an outdated app stays blocked',
    async steps({ page, bench, tap, see, open, server }) {
      await bench.set('network', false);
      await tap('OK');
      await see('Kelvo app is offline.').waitFor();
      await bench.set('network', true);
      await see('Kelvo app is offline.').waitFor({ state: 'hidden' });

      await fetch(`${server}/sim/control`, { method: 'POST', body: '{"lowestVersion":"99.0.0"}' });
      await open();
      await see('Update Now').waitFor();
      // A click near the corner, then `back`: neither may dismiss the prompt.
      await page.mouse.click(10, 10);
      await bench.run('back');
      await tap('Update Now');
      await see('Update Now').waitFor();
      assert.match((await titles(bench, 'Opened addresses'))[0], /id=com\.example\.velmora$/);
    },
  },
];
