/** From the first start to a signed-in home, and finding a store. */
import { expect, type Phone, test } from './fixtures.ts';
import { openDrawer, typePerson } from './steps/account.ts';

/** Nothing lies under the shown screen: the phone's Back button leaves the app. */
const expectAlone = async ({ back }: Phone) => expect(await back(), 'a screen beneath').toBe(false);

test('a new guest accepts the documents, chooses a store and is at home', async ({ phone }) => {
  // The tools work without their phone object, so they can be taken out of it once and called by
  // name.
  const { see, tap, byId } = phone;
  await phone.open('freshInstall');
  await tap('Decline');
  await expect(see('You must agree to Privacy Policy terms in order to use this app.')).toBeVisible();
  await tap('OK');
  await tap('Accept');
  await expect(see('End User License Agreement')).toBeVisible();
  await tap('Accept');
  await tap('Continue As Guest');
  await expect(see('Displaying 6 Results')).toBeVisible();
  // toBeDisabled keeps looking until it holds or time runs out, so a button that is drawn late
  // doesn't upset the test.
  await expect(byId('ContinueBtn')).toBeDisabled();
  await tap('Go Back');
  await tap('Continue As Guest');
  await expect(see('Northline Supply East')).toBeVisible();
  await tap(byId('favoriteId').nth(1));
  await tap('Continue');
  await expect(see('Home')).toBeVisible();
  await expectAlone(phone);

  // A restart keeps what the phone has stored. The guest must get home without the documents or
  // the question about a store.
  await phone.restart();
  await tap('Continue As Guest');
  await expect(see('Home')).toBeVisible();
});

test('a guest who gets home past the last question is not asked for the documents again', async ({ phone }) => {
  const { see, tap, byId } = phone;
  await phone.open('freshInstall');
  await tap('Accept');
  await expect(see('End User License Agreement')).toBeVisible();
  await tap('Accept');
  await tap('Continue As Guest');
  await tap(byId('favoriteId').nth(1));
  // The store is marked, but the step is left by Go Back and not by Continue. The mark alone has
  // to count as an answer, so the next attempt leads to Home.
  await tap('Go Back');
  await tap('Continue As Guest');
  await expect(see('Home')).toBeVisible();
  await phone.restart();
  // The route is polled because the start takes a moment. Welcome means that the two documents
  // were accepted for good, although the last step was not finished in the usual way.
  await expect.poll(phone.route).toBe('Welcome');
});

test('a failing server takes no name, and a cancelled sign-up leaves nothing behind', async ({ phone, server }) => {
  const { see, tap, byId, goTo } = phone;
  await phone.open('activeDealer');
  await goTo('Create Account');
  // The space at the end is deliberate: the name must still be recognised as taken.
  await typePerson(phone, 'dwhitfield7 ');
  await tap('Continue');
  await expect(see('Username is already taken.')).toBeVisible();
  // Now the check of that name itself fails with a 503. Such an answer says nothing about the
  // name, so the earlier message has to go away, as the last check of this block asserts.
  await server.set({ faults: [{ path: '/user/dwhitfield7', status: 503 }] });
  await tap('Continue');
  await expect(see('We could not complete the following request. Please try again.')).toBeVisible();
  await tap('OK');
  await expect(see('Username is already taken.')).toBeHidden();

  // Cancel has to remove all screens of the sign-up: Home is shown and Back would leave the app.
  await tap('Cancel');
  await expect.poll(phone.route).toBe('Home');
  await expectAlone(phone);
  await goTo('Create Account');
  // Opened again, the form must not bring back the password typed before.
  await expect(byId('passwordInput')).toHaveValue('');
});

test('a sign-up ends signed in, with nothing of it left behind', async ({ phone, server }) => {
  const { bench, see, tap, type, labelled, byId } = phone;
  await phone.open('onboardedGuest');
  await tap('Create an Account');
  await tap('Begin');
  // Going back and beginning again must not leave a second copy of the sign-up under the shown
  // screen; the last check of the test would find it.
  await tap(labelled('Go back'));
  await tap('Begin');
  await typePerson(phone, 'dwhitfield7');
  await tap('Continue');
  await expect(see('Username is already taken.')).toBeVisible();

  // With the network off, the check of the name can't be answered. The message must be the general
  // one, and the rest of the form must stay filled for the next attempt.
  await bench.set('network', false);
  await tap('OK');
  await type('Username', 'joberg');
  await tap('Continue');
  await expect(see('We could not complete the following request. Please try again.')).toBeVisible();
  await tap('OK');
  await bench.set('network', true);
  await tap('Continue');

  await type('Code', '000000');
  await tap('Continue');
  await expect(see('Please enter a valid code.')).toBeVisible();
  // The newest mail comes first. If there is none, an empty code is typed and the test fails at a
  // later step, not with an error on this line.
  await type('Code', (await server.mails())[0]?.text ?? '');
  await tap('Continue');

  await type('Enter Zip Code', '43215');
  // Enter starts the search for companies; typing the zip code alone is not enough for the list.
  await byId('zipCode').press('Enter');
  await tap('I Work Here');
  // The last company of the list has no code.
  await expect(see('Company Code is required')).toBeVisible();
  // A locator is looked up anew at each use, so this one can be made before the button changes its
  // state.
  const create = byId('Create Account');
  await type('Company Code', '104233');
  await byId('companyCode').press('Enter');
  await expect(see('Whitfield Heating & Air')).toBeVisible();
  await type('Company Code', '1042331');
  await expect(create, 'an edited code is unchecked').toBeDisabled();
  // A second valid code brings the button back, now for another company than the first code did.
  await type('Company Code', '104871');
  await byId('companyCode').press('Enter');
  await expect(see('Copper Kettle Mechanical')).toBeVisible();
  await create.click();

  await expect(see('Set your Favorite Store.')).toBeVisible();
  await expectAlone(phone);
});

test('a guest of the Zul family chooses at least one brand, and other stores with another one', async ({ phone }) => {
  const { see, tap, byId, goTo } = phone;
  await phone.open('onboardedGuest', { brand: 'zul' });
  await tap('Continue As Guest');
  // boxes.all() doesn't wait for anything to appear, so a brand has to be on the screen before the
  // boxes are counted.
  await expect(see('Mork')).toBeVisible();
  const boxes = byId('checkbox');
  // One click on each box unticks the brands that were chosen from the start, which leads to the
  // message below.
  for (const box of await boxes.all()) await box.click();
  await expect(see('Please select at least one brand.')).toBeVisible();
  await expect(byId('submitButton')).toBeDisabled();
  await tap('Mork');
  await tap('Continue');
  await expect(see('Valley Sheet Metal')).toBeVisible();
  await tap('Skip');
  await expect(see('Home')).toBeVisible();
  await expectAlone(phone);

  await openDrawer(phone);
  // Mork was the only brand chosen, so its tap here takes it away and the next one puts Brisol in
  // its place.
  for (const text of ['Edit Brand Preferences', 'Mork', 'Brisol', 'Save']) await tap(text);
  await expect.poll(phone.route).toBe('Home');
  await goTo('Store Locator');
  // A list of patterns asks for exactly as many cards, in this order. Two cards thus also prove
  // that the store found with the earlier brand is gone.
  await expect(byId('storeCard')).toHaveText([/^Ridgeway Climate Parts/, /^Lima Heating Wholesale/]);
});

test('a user whose deletion was requested gets a confirmation, and none when the request failed', async ({
  phone,
  server,
  page,
}) => {
  const { see, tap, byId, goTo } = phone;
  // Installed before the app opens, so that its time limits run on a clock the test can move.
  await page.clock.install();
  await phone.open('activeDealer');
  const requestDeletion = async () => {
    await goTo('Delete Account');
    await tap(byId('checkbox'));
    await expect(see(/^- TradeHub dealer portal/)).toBeVisible();
    await tap(byId('sendButton'));
  };
  await server.set({ failingTemplate: 'HVAC_Delete_Account_CS' });
  await requestDeletion();
  await expect(see(/- User account deletion$/)).toBeVisible();
  // The failed request must leave no mail at all, neither to the service nor to the user.
  expect(await server.mails()).toEqual([]);
  await tap('OK');

  // The server now takes the request but doesn't answer it, which differs from the refusal above:
  // only a time limit can end it.
  await server.set({ faults: [{ path: 'sendmail', silent: true }] });
  await requestDeletion();
  // Two, because the log still holds the failed request from before. The wait makes sure that the
  // new one is really under way before the screen is left.
  await expect.poll(() => server.requests('sendmail')).toHaveLength(2);
  await phone.back();
  // Moves the clock just over a minute instead of waiting for it. The message about the failure
  // has to appear although the user has already gone back.
  await page.clock.fastForward(61_000);
  await expect(see(/- User account deletion$/)).toBeVisible();
  await tap('OK');

  await server.set({ failingTemplate: '', faults: [] });
  await requestDeletion();
  await expect(see('Your deletion request has been sent')).toBeVisible();
  // The first mail is the newest. It is the confirmation to the user, so that one is sent after
  // the request to the service.
  const [mail] = await server.mails();
  expect(mail).toMatchObject({ to: 'dwhitfield7@example.com', subject: 'Your Account Deletion Request Was Received' });
});

test('a user and the guests of a phone have favourite stores of their own', async ({ phone }) => {
  const { see, tap, type, byId, goTo } = phone;
  await phone.open('activeDealer');
  // Asks the app itself for the current store, which stands first in the list. Waiting for the
  // results keeps the text from being read too early.
  const currentStore = async () => {
    await goTo('Store Locator');
    await expect(see('Displaying 6 Results')).toBeVisible();
    return byId('storeID').first().textContent();
  };
  expect(await currentStore()).toBe('Northline Supply Downtown');
  await tap(byId('favoriteId').nth(1));
  expect(await currentStore()).toBe('Harbor Comfort Wholesale');

  await openDrawer(phone);
  // Signing out and going back leads to the welcome screen, from which the same phone is used as a
  // guest.
  await tap('Sign Out');
  await tap('Go Back');
  await tap('Continue As Guest');
  await expect(see('Displaying 6 Results')).toBeVisible();
  await tap(byId('favoriteId').nth(1));
  await tap('Continue');
  // The guest's choice is now current. It was the second store of the list the guest saw, not the
  // user's earlier choice.
  expect(await currentStore()).toBe('Northline Supply East');

  await goTo('Sign In');
  await type('Username', 'dwhitfield7');
  await byId('passwordInput').fill('Warm-House-7');
  await tap(byId('signInButton'));
  await expect(see('Search Products')).toBeVisible();
  await expectAlone(phone);
  // Signing in again brings back the store chosen before the sign-out, untouched by the guest's
  // choice in between.
  expect(await currentStore()).toBe('Harbor Comfort Wholesale');
});

test('a store without brands is listed', async ({ phone, server }) => {
  await phone.open('activeDealer', { brand: 'zul' });
  // brands is null here, not an empty list, so code that goes through the brands of a store would
  // break on it.
  const distributorLocations = [{ companyId: '7301', companyName: 'Bare Supply', brands: null }];
  // A fault can also have status 200: it then replaces the body of the answer. The app gets a
  // successful search with this one store.
  await server.set({
    faults: [{ path: '/search/zipcode', status: 200, text: JSON.stringify({ distributorLocations }) }],
  });
  await phone.goTo('Store Locator');
  await expect(phone.see('Bare Supply')).toBeVisible();
});

test('stores around the phone are called and driven to', async ({ phone }) => {
  const { see, tap, type, byId, goTo, left } = phone;
  await phone.open('activeDealer');
  await goTo('Store Locator');
  await expect(see('Displaying 6 Results')).toBeVisible();
  // The present distance serves as the button that opens the choice. Going from 100 to 10 miles
  // leaves 2 of the 6 stores.
  await tap('100 Miles');
  await tap('10 Miles');
  await expect(see('Displaying 2 Results')).toBeVisible();
  // A zip code moves the search away from the phone's own position, so other stores appear.
  await type('Find Store', '78701');
  await expect(see('Lone Star Comfort Supply')).toBeVisible();
  // Taken by position, so both taps go to the same store, the second of the list.
  const card = byId('storeCard').nth(1);
  await card.getByText('Call Store').click();
  await card.getByText('Driving Directions').click();
  const opened = (await left('Opened addresses')).map(({ title }) => title);
  // The newest address comes first, so the directions stand before the call that was tapped
  // earlier. Comparing the whole list also shows that each tap opened exactly one address.
  expect(opened).toEqual([
    'https://www.google.com/maps/dir/?api=1&destination=2200%20Congress%20Row%2C%20%2C%20Austin%2C%20TX%2C%2078701',
    'tel:5550100311',
  ]);
});
