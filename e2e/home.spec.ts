/** From Home to a product and to what a job needs. */
import { expect, test } from './fixtures.ts';

test('a guest finds a product by part of its number, and again in the last searches', async ({ phone }) => {
  const { bench, see, tap, byId, goTo, back } = phone;
  await phone.open('onboardedGuest');
  await goTo('Home');
  await byId('searchTextBox').fill('qzk-a040-10l1a');
  await tap('Model #: 73QZK-A040-10L1A');
  await expect(byId('searchTextBox')).toBeHidden();
  await expect.poll(phone.route).toBe('Product');
  await back();
  await expect(byId('searchTextBox')).toHaveValue('');
  await tap(byId('searchTextBox'));
  await expect(see('Model #: 73QZK-A040-10L1A')).toBeVisible();

  await bench.set('codeInView', 'SD203456789');
  await tap('Scan');
  await tap(byId('takeCode'));
  await expect(see('Invalid serial number')).toBeVisible();
  await tap('OK');
  await expect(see('Invalid serial number')).toBeHidden();
});

test('a number that no server answers for is not called unknown, and is found later', async ({ phone, server }) => {
  const { bench, see, tap, byId, left } = phone;
  // Reads the recording anew at each call, so that it can be polled; only the titles are kept.
  const recorded = async () => (await left('Session recording')).map(({ title }) => title);
  await phone.open('activeDealer');
  await bench.set('network', false);
  await tap('OK');
  // The spaces around the number are part of the test: the box has to keep them, while the product
  // is found under `4023A71862` without them.
  await byId('searchTextBox').fill(' 4023A71862 ');
  // Wait until the search has been recorded while there is still no network. Turned on sooner, the
  // network could answer this first try.
  await expect.poll(recorded).toContain('Home Search Clicked');

  // One answer fails, and it is set up before the network returns. The first Enter below meets the
  // 500, the second gets the server's real answer.
  await server.set({ faults: [{ path: '/apps/serial/', status: 500, times: 1 }] });
  await bench.set('network', true);
  await byId('searchTextBox').press('Enter');
  await expect(see(/^We could not complete the following request/)).toBeVisible();
  await tap('OK');
  // The failed request must leave the text as it was typed, because the next Enter searches for it
  // again.
  await expect(byId('searchTextBox')).toHaveValue(' 4023A71862 ');

  await byId('searchTextBox').press('Enter');
  await tap('Serial #: 4023A71862');
  await expect(byId('searchTextBox')).toBeHidden();
  await expect.poll(phone.route).toBe('Product');
  // Checked at the end, so that it covers both the missing network and the 500: neither may be
  // recorded as a number that was not found.
  expect(await recorded()).not.toContain('Product Search Error');
});

test('Search, pressed twice while the first tries hang, searches again, and what it finds stays', async ({
  phone,
  server,
  page,
}) => {
  const { see, byId } = phone;
  // The clock is replaced before the app opens, so that the timers the app sets run on it and can
  // be moved forward below.
  await page.clock.install();
  await phone.open('activeDealer');
  // Two requests get no answer at all. The third is the first one that can bring a result.
  await server.set({ faults: [{ path: '/apps/serial/', silent: true, times: 2 }] });
  await byId('searchTextBox').fill('4023A71862');
  // Typing sends request 1, which hangs. Enter sends request 2, which hangs too, and the second
  // Enter sends request 3, which is answered. Waiting for the count before each press makes sure
  // that the earlier try is really under way.
  for (const tries of [1, 2]) {
    await expect.poll(() => server.requests('/apps/serial/')).toHaveLength(tries);
    await byId('searchTextBox').press('Enter');
  }
  await expect(see('Serial #: 4023A71862')).toBeVisible();
  await page.clock.fastForward(61_000); // as long as the cache keeps what no screen has asked for
  // `fastForward` fires a due timer at most once, as after a laptop's sleep. The extra second runs
  // step by step and lets timers set by those go off before the last look.
  await page.clock.runFor(1000);
  await expect(see('Serial #: 4023A71862')).toBeVisible();
});

test('a suggestion without its fields counts as nothing found', async ({ phone, server }) => {
  await phone.open('activeDealer');
  // The status is 200, so this is no outage: the answer is well formed but its one suggestion is
  // empty. It has to end as "not found" and not as a product without a number.
  await server.set({ faults: [{ path: '/apps/serial/', status: 200, text: '{"suggestedResults":[{}]}' }] });
  await phone.byId('searchTextBox').fill('4023A71862');
  await expect(phone.see('Model/Serial number not found')).toBeVisible();
  const failures = (await phone.left('Session recording')).filter(({ title }) => title === 'Product Search Error');
  // `toMatchObject` also compares the length of an array, so exactly one failure may be recorded.
  expect(failures).toMatchObject([{ detail: { note: 'searchedValue: 4023A71862' } }]);
});

test('a document goes into a new job, which is closed, opened and ordered for', async ({ phone, page }) => {
  const { tap, byId, back, left } = phone;
  await phone.open('activeDealer');
  const jobs = () => byId('accordionTestId').allTextContents();
  await tap('My Jobs');
  // `allTextContents` does not wait for anything. Without this poll the next line could read a
  // list that is still loading and leave the names undefined.
  await expect.poll(jobs).toHaveLength(3);
  // The default for `first` gives `tap` a plain string to the type checker; with three jobs in the
  // list it is not used.
  const [first = '', second, closed] = await jobs();
  await tap(first);
  await tap(/73QZK.*Manual/);
  await tap('Add to Job');
  await tap('Create New Job');
  const street = '90 W Broad St';
  await expect(page.getByLabel('Job name')).toHaveValue(street);
  await tap('Create and Add');
  await back();

  // The same four jobs are compared in full each time, so a job that is lost, doubled or renamed
  // fails as well as one in the wrong place.
  await expect.poll(jobs).toEqual([first, second, street, closed]);
  await tap(street);
  await tap('Close Job');
  // Closed jobs come after the open ones, and the one closed last goes to the very end.
  await expect.poll(jobs).toEqual([first, second, closed, street]);
  await tap(street);
  await tap('Open Job');
  await expect.poll(jobs).toEqual([first, second, street, closed]);

  await tap('Call to Order');
  expect((await left('Opened addresses'))[0]?.title).toMatch(/^tel:/);
});
