/** Sign-up and store locator: how often they ask the servers, and how many store cards stand ready. */

const countTo = async (requests, part) => (await requests()).filter(({ path }) => path.includes(part)).length;

/**
 * Resolves once the locator's title shows, with the log emptied just before the screen opens, so a
 * count taken afterwards holds what the locator itself asked for. The position is set first,
 * because the screen may look for it as soon as it opens.
 */
async function openLocator({ openPhone, clearLog }, position) {
  const phone = await openPhone({ start: 'activeDealer' });
  await phone.bench.set('position', position);
  // The start itself asks where the phone is.
  await phone.settled();
  await clearLog();
  await phone.bench.run('open', 'Store Locator');
  await phone.see('Find a Store').waitFor();
  return phone;
}

/**
 * Each entry pairs a limit, `atMost`, with a `measure` that drives a phone of its own and resolves
 * to a single number.
 */
export const figures = [
  {
    name: 'requests for a sign-up without detours, before the sign-in',
    atMost: 6,
    async measure({ openPhone, clearLog, requests }) {
      const { page, bench, see, tap, type } = await openPhone({ start: 'onboardedGuest' });
      await bench.run('open', 'Create Account');
      await clearLog();
      await type('First Name', 'Jo');
      await type('Last Name', 'Berg');
      await type('Phone Number', '5550102000');
      await type('Email Address', 'jo@example.com');
      await type('Username', 'joberg');
      await type('Create Password', 'Warm-House-7');
      await page.getByTestId('checkbox').click();
      await tap('Continue');
      const code = page.getByLabel('Code', { exact: true });
      await code.waitFor();
      // The fetch runs inside the page, so its relative address resolves against the page's own
      // origin. The first mail's text is the code to type.
      const [mail] = await page.evaluate(() => fetch('/sim/mails').then((answer) => answer.json()));
      await code.fill(mail.text);
      await tap('Continue');
      await type('Company Code', '104233');
      await page.getByTestId('companyCode').press('Enter');
      await see('Whitfield Heating & Air').waitFor();
      await page.getByTestId('Create Account').click();
      await see('Set your Favorite Store.').waitFor();
      const sent = await requests();
      const signIn = sent.findIndex(({ path }) => path.includes('/authn'));
      // Whatever follows the first `/authn` request is cut off before the account requests are
      // counted: with `/authn` at index 7, the first seven requests are filtered by path.
      return sent.slice(0, signIn).filter(({ path }) => path.includes('/hvac/account/')).length;
    },
  },
  {
    name: 'store requests for a typed ZIP code',
    atMost: 1,
    // `requests` is taken out for the count; the rest holds the `openPhone` and `clearLog` that
    // `openLocator` needs.
    async measure({ requests, ...tools }) {
      const { page, see } = await openLocator(tools, 'refused');
      // The five digits arrive as separate key presses, 50 ms apart, so a search at each digit
      // would show up as several requests and break the limit of 1.
      await page.getByTestId('zipSearchTextBox').pressSequentially('78701', { delay: 50 });
      await see('Lone Star Comfort Supply').waitFor();
      return countTo(requests, '/locator/');
    },
  },
  {
    name: 'address requests for an opening of the store locator',
    atMost: 1,
    async measure({ requests, ...tools }) {
      const { see } = await openLocator(tools, 'columbus');
      await see('Northline Supply East').waitFor();
      return countTo(requests, '/geocode/');
    },
  },
  {
    name: 'store cards that stand ready for 2,000 stores',
    atMost: 20,
    async measure(tools) {
      const { page, see, settled } = await openLocator(tools, 'refused');
      await page.getByTestId('zipSearchTextBox').fill('10001');
      await see('Displaying 2000 Results').waitFor();
      // `count()` takes what is there at that moment and doesn't wait, so the list must have come
      // to rest first.
      await settled();
      return page.getByTestId('storeCard').count();
    },
  },
];
