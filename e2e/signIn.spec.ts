/** Signing in with a password, with a fingerprint, and without luck. */
import { expect, test } from './fixtures.ts';
import { openDrawer, signIn } from './steps/account.ts';
import { searchCustomers } from './steps/customers.ts';

test('a technician signs in, chooses a store the first time, and comes home the next time', async ({ phone }) => {
  const { bench, see, tap, byId, left } = phone;
  await phone.open('onboardedGuest');
  await tap('Sign In');
  // The dot makes this name invalid while the default password is good, so the message can only be
  // about the name.
  await signIn(phone, 'd.whitfield');
  await expect(see('Username must only contain letters and numbers.')).toBeVisible();

  // Both fields are filled anew here. Once the refusal is closed, the form still holds what was
  // typed, "wrong" included.
  await signIn(phone, 'DWhitfield7', 'wrong');
  await expect(see('Unable To Sign In')).toBeVisible();
  await tap('OK');
  await expect(byId('passwordInput')).toHaveValue('wrong');

  await bench.set('network', false);
  await tap('OK'); // the app's own word on the lost network
  await signIn(phone);
  await expect(see('No Internet Connection')).toBeVisible();
  await tap('OK');
  await bench.set('network', true);
  // Only the button is tapped: the form kept the right name and password from the attempt without
  // a network.
  await tap(byId('signInButton'));
  await expect(see('Set your Favorite Store.')).toBeVisible();
  await tap('Skip');
  await expect(see('Home')).toBeVisible();
  // A JSON Web Token begins with "eyJ", the Base64 form of an opening brace and quote, so one
  // search of the serialized record is enough to notice it.
  expect(JSON.stringify(await left()), 'a token left the app').not.toMatch(/eyJ/);

  await openDrawer(phone);
  await expect(see('Dana Whitfield')).toBeVisible();
  await tap('Sign Out');
  // Typed but never sent. Leaving the form has to drop it, which the empty field after coming back
  // shows.
  await byId('passwordInput').fill('Warm-House-7');
  await tap('Go Back');
  await tap('Sign In');
  await expect(byId('passwordInput')).toHaveValue('');
  await signIn(phone);
  // Home follows without a tap on Skip: the question about the store is not put a second time,
  // though it was skipped.
  await expect(see('Home')).toBeVisible();
});

test('a fingerprint opens the app again, and nobody gets past it into the session', async ({ phone }) => {
  const { bench, see, tap, byId, goTo } = phone;
  await phone.open('onboardedGuest');
  await tap('Sign In');
  // This has to come before the sign-in, since the later restarts count on the fingerprint being
  // set up.
  await tap('Enable Face ID');
  await signIn(phone);
  await expect(see('Set your Favorite Store.')).toBeVisible();
  await tap('Skip');
  await expect(see('Home')).toBeVisible();

  await phone.restart();
  await expect(see('Home')).toBeVisible();

  await bench.set('biometrics', 'failure');
  await phone.restart();
  // After a failed fingerprint the form opens with the name filled in, but Home stays closed.
  await expect(see('Unable To Sign In')).toBeVisible();
  await tap('OK');
  await expect(byId('usernameInput')).toHaveValue('DWhitfield7');

  await bench.set('biometrics', 'cancelled');
  await phone.restart();
  await tap('Go Back');
  await tap('Continue As Guest');
  await goTo('Home');
  await openDrawer(phone);
  // The drawer offers Sign In where a session would show the technician's name, so going on as a
  // guest has not opened the old session.
  await expect(see('Sign In')).toBeVisible();
});

test('a forgotten password is reset by mail, and a locked account is opened', async ({ phone, server }) => {
  const { see, tap, byId } = phone;
  await phone.open('onboardedGuest');
  await tap('Sign In');
  await tap('Need help signing in?');
  await tap('Forgot Password');
  // The trailing space is deliberate. The pattern below wants the full stop right after the name,
  // so the space must be gone by then.
  await byId('Username').fill('DWhitfield7 ');
  await tap('Reset via Email');
  await expect(see(/^You entered DWhitfield7\./)).toBeVisible();
  await tap('OK');
  const [mail] = await server.mails();
  expect(mail?.to).toBe('dwhitfield7@example.com');
  expect(await server.requests('/recovery/')).toHaveLength(1);

  await tap('Unlock Account');
  await byId('Username').fill('DWhitfield7');
  await tap('Send Email');
  await expect(see(/^You entered DWhitfield7\./)).toBeVisible();
  // The newest mail comes first: index 0 gave the reset mail before and gives the unlock mail now.
  expect((await server.mails())[0]).toMatchObject({ to: mail?.to, subject: 'Unlock your TradeHub account' });
});

test('a search that the server fails is told once, and works when asked again', async ({ phone, server }) => {
  const { see, tap, byId } = phone;
  await phone.open('activeDealer');
  await server.set({ faults: [{ path: '/model-mask', status: 502 }] });
  await byId('searchTextBox').fill('73QZK-A040');
  await expect(see(/- Product model list$/)).toBeVisible();
  await tap('OK');
  // Without a "times" the fault lasts until the list is emptied. The text is unchanged, so Enter
  // has to ask again.
  await server.set({ faults: [] });
  await byId('searchTextBox').press('Enter');
  await expect(see(/73QZK-A040-10L1A$/)).toBeVisible();
});

test('a search that finds the session over goes on after a new sign-in, though its first try fails', async ({
  phone,
  server,
}) => {
  const { see, tap, byId, goTo } = phone;
  await phone.open('activeDealer');
  await server.set({ faults: [{ path: '/secure/search', status: 403 }] });
  await goTo('Literature Lookup');
  await byId('searchInput').fill('73QZK');
  await tap(byId('searchButton').last());
  await expect(byId('usernameInput')).toBeVisible();
  // The new list replaces the old one, so the 403 for the search ends here. The token request
  // fails once, and the second tap on the button gets through.
  await server.set({ faults: [{ path: '/token', status: 503, times: 1 }] });
  await signIn(phone);
  await expect(see('Unable To Sign In')).toBeVisible();
  await tap('OK');
  await tap(byId('signInButton'));
  // Nobody searches again: the results belong to the search that was interrupted.
  await expect(see(/^\d+ Results for/)).toBeVisible();
});

test('a search goes on ten seconds after the answer with its new tokens got lost', async ({ phone, server, page }) => {
  // The clock has to be in place before the app starts, or the app's timers would not follow the
  // jumps below.
  await page.clock.install();
  await phone.open('activeDealer');
  await page.clock.fastForward('55:00');
  // The server carries out the renewal but its answer never arrives.
  await server.set({ faults: [{ path: '/v1/token', silent: true, isCarriedOut: true, times: 1 }] });
  await searchCustomers(phone, 'columbus');
  // Waits until the request is out. If the clock jumped earlier, the ten seconds would pass before
  // the app began to wait.
  await expect.poll(() => server.requests('/v1/token')).toHaveLength(1);
  await page.clock.fastForward(10_000);
  await expect(phone.see('Displaying 2 results')).toBeVisible();
});
