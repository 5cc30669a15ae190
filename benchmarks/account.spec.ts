/** Sign-up and store locator: how often they ask the servers, and how many store cards stand ready. */
import { type Phone, type Server, test } from '../e2e/fixtures.ts';
import { typePerson } from '../e2e/steps/account.ts';
import { figure } from './figure.ts';

/**
 * Leaves the log with only what the locator asks for from its opening on. Clearing it any earlier
 * would count the start's requests too.
 */
async function openLocator(phone: Phone, server: Server, position: string) {
  await phone.open('activeDealer');
  await phone.bench.set('position', position);
  // The start itself asks where the phone is.
  await phone.settled();
  await server.clearLog();
  await phone.goTo('Store Locator');
  await phone.see('Find a Store').waitFor();
}

test('a sign-up', async ({ phone, server }) => {
  const { see, tap, type, labelled, byId } = phone;
  await phone.open('onboardedGuest');
  await phone.goTo('Create Account');
  // The form is open by now, so the requests for getting there are left out and those for filling
  // it in are counted.
  await server.clearLog();
  await typePerson(phone, 'joberg');
  await tap('Continue');
  await labelled('Code').waitFor();
  const [mail] = await server.mails();
  // Without a mail an empty code is typed, and the test then fails at a later wait for a text
  // instead of here.
  await type('Code', mail?.text ?? '');
  await tap('Continue');
  await type('Company Code', '104233');
  await byId('companyCode').press('Enter');
  await see('Whitfield Heating & Air').waitFor();
  await tap(byId('Create Account'));
  await see('Set your Favorite Store.').waitFor();
  // The pattern lets through account requests and the sign-in alone, in the order they were sent.
  // The index of the first `/authn` is therefore also the number of account requests before it:
  // three of them and then `/authn` give 3.
  const sent = await server.requests(/\/hvac\/account\/|\/authn/);
  const beforeSignIn = sent.findIndex(({ path }) => path.includes('/authn'));
  // `findIndex` gives -1 when no sign-in was sent, which would look like a figure well below 6.
  // `NaN` is not below or equal to any limit.
  figure('A sign-up without detours: requests before the sign-in', beforeSignIn < 0 ? Number.NaN : beforeSignIn, 6);
});

test('a typed ZIP code', async ({ phone, server }) => {
  await openLocator(phone, server, 'refused');
  // Typed key by key, as a single `fill` would change the field once and hide a request for each
  // digit.
  await phone.byId('zipSearchTextBox').pressSequentially('78701', { delay: 50 });
  await phone.see('Lone Star Comfort Supply').waitFor();
  figure('A typed ZIP code: store requests', (await server.requests('/locator/')).length, 1);
});

test('opening the store locator', async ({ phone, server }) => {
  await openLocator(phone, server, 'columbus');
  await phone.see('Northline Supply East').waitFor();
  figure('Opening the store locator: address requests', (await server.requests('/geocode/')).length, 1);
});

test('many stores', async ({ phone, server }) => {
  await openLocator(phone, server, 'refused');
  await phone.byId('zipSearchTextBox').fill('10001');
  await phone.see('Displaying 2000 Results').waitFor();
  // Counting doesn't wait, so the cards must have stopped appearing before the next line takes
  // their number.
  await phone.settled();
  figure('2,000 stores: cards that stand ready', await phone.byId('storeCard').count(), 20);
});
