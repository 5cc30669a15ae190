// From the first start to a signed-in home, and finding a store.
import assert from 'node:assert/strict';

/**
 * The fetch runs inside the page, so the relative address leads to the server that delivered the
 * app. The newest mail comes first in the list; without mails the result is undefined.
 */
const newestMail = (page) => page.evaluate(() => fetch('/sim/mails').then(async (answer) => (await answer.json())[0]));

/**
 * Fills in the whole form with fixed answers. Only the username varies, since the runs try one
 * that is taken and one that is free.
 */
async function typePerson({ type, page }, username) {
  await type('First Name', 'Jo');
  await type('Last Name', 'Berg');
  await type('Phone Number', '5550102000');
  await type('Email Address', 'jo.berg@example.com');
  await type('Username', username);
  await type('Create Password', 'Warm-House-7');
  await page.getByTestId('checkbox').click();
}

/** Nothing lies under the shown screen: the phone's Back button leaves the app. */
const isAlone = async (bench) => !(await bench.run('back'));

/**
 * Each run names the state the app starts from and, if needed, a brand. Its steps fail when an
 * assertion doesn't hold or when an awaited text doesn't appear in time.
 */
export const runs = [
  {
    name: 'a new guest accepts the documents, chooses a store and is at home',
    start: 'freshInstall',
    async steps({ page, bench, see, tap, open }) {
      // Declining comes first to show that it leads no further: after the message, the same
      // document can still be accepted.
      await tap('Decline');
      await see('You must agree to Privacy Policy terms in order to use this app.').waitFor();
      await tap('OK');
      await tap('Accept');
      await see('End User License Agreement').waitFor();
      await tap('Accept');
      await tap('Continue As Guest');
      await see('Displaying 6 Results').waitFor();
      // Nobody has chosen a store yet, so there is nothing to continue with. Going back and in
      // again must not change that.
      assert(await page.getByTestId('ContinueBtn').isDisabled());
      await tap('Go Back');
      await tap('Continue As Guest');
      await see('Northline Supply East').waitFor();
      // Indexes start at 0, so this marks the second store of the list.
      await page.getByTestId('favoriteId').nth(1).click();
      await tap('Continue');
      await see('Home').waitFor();
      assert(await isAlone(bench));

      // The app is opened anew. A guest now gets from the welcome screen straight to Home, which
      // shows that the chosen store was kept.
      await open();
      await tap('Continue As Guest');
      await see('Home').waitFor();
    },
  },
  {
    name: 'a sign-up ends signed in, with nothing of it left behind',
    start: 'onboardedGuest',
    async steps(phone) {
      const { page, bench, see, tap, type } = phone;
      await tap('Create an Account');
      await tap('Begin');
      // Narrowed to the visible button, because a screen beneath may have a "Go back" of its own.
      await page.getByLabel('Go back').filter({ visible: true }).click();
      await tap('Begin');
      await typePerson(phone, 'dwhitfield7');
      await tap('Continue');
      await see('Username is already taken.').waitFor();

      // The network fails just before the name is checked, so the general message must appear, not
      // the one about a taken name.
      await bench.set('network', false);
      await tap('OK');
      // Only the username is typed again; the other answers have to survive both failures.
      await type('Username', 'joberg');
      await tap('Continue');
      await see('We could not complete the following request. Please try again.').waitFor();
      await tap('OK');
      await bench.set('network', true);
      // Pressed again with nothing changed: a failed request must not block the form.
      await tap('Continue');

      // A wrong code first, to see it refused. The text of the newest mail is the right one, and
      // typing it replaces the wrong one.
      await type('Code', '000000');
      await tap('Continue');
      await see('Please enter a valid code.').waitFor();
      await type('Code', (await newestMail(page)).text);
      await tap('Continue');

      await type('Enter Zip Code', '43215');
      await page.getByTestId('zipCode').press('Enter');
      await tap('I Work Here');
      // The last company of the list has no code.
      await see('Company Code is required').waitFor();
      const create = page.getByTestId('Create Account');
      await type('Company Code', '104233');
      await page.getByTestId('companyCode').press('Enter');
      await see('Whitfield Heating & Air').waitFor();
      // One digit more than the code just confirmed. The name found for 104233 must not let this
      // one through.
      await type('Company Code', '1042331');
      assert(await create.isDisabled(), 'an edited code is unchecked');
      await type('Company Code', '104871');
      await page.getByTestId('companyCode').press('Enter');
      await see('Copper Kettle Mechanical').waitFor();
      await create.click();

      await see('Set your Favorite Store.').waitFor();
      // Signing up passed through several screens. None of them may be left for the Back button
      // once the store is asked for.
      assert(await isAlone(bench));
    },
  },
  {
    name: 'a guest of the Zul family chooses at least one brand',
    start: 'onboardedGuest',
    brand: 'zul',
    async steps({ page, bench, see, tap }) {
      await tap('Continue As Guest');
      const boxes = page.getByTestId('checkbox');
      // The brands are ticked at first, so one click on each leaves none chosen and brings up the
      // message.
      for (const box of await boxes.all()) await box.click();
      await see('Please select at least one brand.').waitFor();
      assert(await page.getByTestId('submitButton').isDisabled());
      await tap('Mork');
      await tap('Continue');
      await see('Valley Sheet Metal').waitFor();
      // Choosing a store can be skipped here, and the guest still gets home.
      await tap('Skip');
      await see('Home').waitFor();
      assert(await isAlone(bench));
    },
  },
  {
    name: 'a user whose deletion was requested gets a confirmation, and none when the request failed',
    start: 'activeDealer',
    async steps({ page, bench, see, tap, server }) {
      const control = (switches) => fetch(`${server}/sim/control`, { method: 'POST', body: JSON.stringify(switches) });
      // Opened and ticked afresh for each attempt. The send button is pressed after the list of
      // accounts has appeared, which starts with this line.
      const requestDeletion = async () => {
        await bench.run('open', 'Delete Account');
        await page.getByTestId('checkbox').click();
        await see(/^- TradeHub dealer portal/).waitFor();
        await page.getByTestId('sendButton').click();
      };
      // Makes the server fail for one mail template. The user's confirmation depends on that mail,
      // so the check below expects no mail at all.
      await control({ failingTemplate: 'HVAC_Delete_Account_CS' });
      await requestDeletion();
      await see(/- User account deletion$/).waitFor();
      assert.equal(await newestMail(page), undefined);
      await tap('OK');

      await control({ failingTemplate: '' });
      await requestDeletion();
      await see('Your deletion request has been sent').waitFor();
      // With the failure lifted, the newest mail must be the one to the user, not the request to
      // the service.
      const { to, subject } = await newestMail(page);
      assert.deepEqual([to, subject], ['dwhitfield7@example.com', 'Your Account Deletion Request Was Received']);
    },
  },
  {
    name: 'a user and the guests of a phone have favourite stores of their own',
    start: 'activeDealer',
    async steps({ page, bench, see, tap, type }) {
      const shown = (testId) => page.getByTestId(testId).filter({ visible: true });
      // The first store of the list is the current one. The locator is opened again for each
      // question, so the answer comes from what was kept and not from an old screen.
      const currentStore = async () => {
        await bench.run('open', 'Store Locator');
        await see('Displaying 6 Results').waitFor();
        return shown('storeID').first().textContent();
      };
      assert.equal(await currentStore(), 'Northline Supply Downtown');
      await shown('favoriteId').nth(1).click();
      assert.equal(await currentStore(), 'Harbor Comfort Wholesale');

      // Several headers can be mounted at once; the last visible one belongs to the screen on top.
      await page.getByLabel('headerConfig').filter({ visible: true }).last().click();
      await tap('Sign Out');
      await tap('Go Back');
      await tap('Continue As Guest');
      await see('Displaying 6 Results').waitFor();
      // The guest picks a store of their own after the user has signed out. If both shared one
      // record, this choice would overwrite the user's.
      await shown('favoriteId').nth(1).click();
      await tap('Continue');
      assert.equal(await currentStore(), 'Northline Supply East');

      await bench.run('open', 'Sign In');
      await type('Username', 'dwhitfield7');
      await page.getByTestId('passwordInput').fill('Warm-House-7');
      await page.getByTestId('signInButton').click();
      await see('Search Products').waitFor();
      assert(await isAlone(bench));
      // The user's store is back after the guest chose another one, so the two choices are held
      // apart.
      assert.equal(await currentStore(), 'Harbor Comfort Wholesale');
    },
  },
  {
    name: 'stores around the phone are called and driven to',
    start: 'activeDealer',
    async steps({ page, bench, see, tap, type }) {
      await bench.run('open', 'Store Locator');
      await see('Displaying 6 Results').waitFor();
      // Opens the distance menu by its present value and chooses a smaller one, which cuts the
      // list from 6 stores to 2.
      await tap('100 Miles');
      await tap('10 Miles');
      await see('Displaying 2 Results').waitFor();
      await type('Find Store', '78701');
      await see('Lone Star Comfort Supply').waitFor();
      const card = page.getByTestId('storeCard').nth(1);
      await card.getByText('Call Store').click();
      await card.getByText('Driving Directions').click();
      const opened = (await bench.left('Opened addresses')).map(({ title }) => title);
      // The call was tapped first but stands last, so the log lists the newest entry first. The
      // address for the map keeps an empty place between street and city, where a second address
      // line would stand.
      assert.deepEqual(opened, [
        'https://www.google.com/maps/dir/?api=1&destination=2200%20Congress%20Row%2C%20%2C%20Austin%2C%20TX%2C%2078701',
        'tel:5550100311',
      ]);
    },
  },
];
