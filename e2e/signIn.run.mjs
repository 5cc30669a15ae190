// Signing in with a password, with a fingerprint, and without luck.
import assert from 'node:assert/strict';

/**
 * Looks at visible fields only, since the same test id may also be on a hidden screen.
 */
const field = (page, id) => page.getByTestId(id).filter({ visible: true });
const menu = (page) => page.getByLabel('headerConfig').filter({ visible: true }).last();

/**
 * The default password is the one the server accepts for DWhitfield7; a run passes another to be
 * refused.
 */
async function typeAccount(page, username, password = 'Warm-House-7') {
  await field(page, 'usernameInput').fill(username);
  await field(page, 'passwordInput').fill(password);
}
const signIn = (page) => field(page, 'signInButton').click();
/**
 * Each call resets the server's switches before applying its own, so `set(server)` alone lifts the
 * faults set earlier.
 */
const set = (server, switches) =>
  fetch(`${server}/sim/control`, { method: 'POST', body: JSON.stringify({ reset: true, ...switches }) });
const ask = (server, path) => fetch(`${server}/sim/${path}`).then((answer) => answer.json());

/**
 * A run gets the phone's helpers and its server's address, and fails by throwing. Those with
 * `onboardedGuest` start signed out, those with `activeDealer` start with a session.
 */
export const runs = [
  {
    name: 'a technician signs in, chooses a store the first time, and comes home the next time',
    start: 'onboardedGuest',
    async steps({ page, bench, see, tap }) {
      await tap('Sign In');
      await typeAccount(page, 'd.whitfield');
      await signIn(page);
      await see('Username must only contain letters and numbers.').waitFor();

      await typeAccount(page, 'DWhitfield7', 'wrong');
      await signIn(page);
      await see('Unable To Sign In').waitFor();
      await tap('OK');
      // A refused sign-in keeps what was typed, so a slip can be corrected.
      assert.equal(await field(page, 'passwordInput').inputValue(), 'wrong');

      await bench.set('network', false);
      await tap('OK'); // the app's own word on the lost network
      await typeAccount(page, 'DWhitfield7');
      await signIn(page);
      await see('No Internet Connection').waitFor();
      await tap('OK');
      await bench.set('network', true);
      // Nothing is typed again: the fields must have outlasted the lost network.
      await signIn(page);
      await see('Set your Favorite Store.').waitFor();
      await tap('Skip');
      await see('Home').waitFor();

      await menu(page).click();
      await see('Dana Whitfield').waitFor();
      await tap('Sign Out');
      await typeAccount(page, 'DWhitfield7');
      await signIn(page);
      // Home comes up at once; the question about a store belongs to the first sign-in only.
      await see('Home').waitFor();
    },
  },
  {
    name: 'a fingerprint opens the app again, and nobody gets past it into the session',
    start: 'onboardedGuest',
    async steps({ page, bench, see, tap, open }) {
      await tap('Sign In');
      await tap('Enable Face ID');
      await typeAccount(page, 'DWhitfield7');
      await signIn(page);
      await see('Set your Favorite Store.').waitFor();
      await tap('Skip');
      await see('Home').waitFor();

      // Opens the app anew; Home without typing shows that the fingerprint was enough.
      await open();
      await see('Home').waitFor();

      await bench.set('biometrics', 'failure');
      await open();
      await see('Unable To Sign In').waitFor();
      await tap('OK');
      // After a failed fingerprint the username is already filled in, which leaves the password as
      // the way in.
      assert.equal(await field(page, 'usernameInput').inputValue(), 'DWhitfield7');

      await bench.set('biometrics', 'cancelled');
      await open();
      await tap('Go Back');
      await tap('Continue As Guest');
      // Tries to reach Home directly. The menu then offers "Sign In", so the cancelled fingerprint
      // gave no session.
      await bench.run('open', 'Home');
      await menu(page).click();
      await see('Sign In').waitFor();
    },
  },
  {
    name: 'a forgotten password is reset by mail',
    start: 'onboardedGuest',
    async steps({ page, see, tap, server }) {
      await tap('Sign In');
      await tap('Need help signing in?');
      await tap('Forgot Password');
      await page.getByTestId('Username').fill('DWhitfield7');
      await tap('Reset via Email');
      await see(/^You entered DWhitfield7\./).waitFor();
      await tap('OK');
      const [mail] = await ask(server, 'mails');
      assert.equal(mail.to, 'dwhitfield7@example.com');
      // Counts the recovery requests in the server's log: one reset must send exactly one.
      const requests = (await ask(server, 'log')).filter(({ path }) => path.includes('/recovery/'));
      assert.equal(requests.length, 1);
    },
  },
  {
    name: 'a search that the server fails is told once, and works when asked again',
    start: 'activeDealer',
    async steps({ page, see, tap, server }) {
      await set(server, { faults: [{ path: '/model-mask', status: 502 }] });
      await field(page, 'searchTextBox').fill('73QZK-A040');
      await see(/- Product model list$/).waitFor();
      await tap('OK');
      // The fault must be gone before Enter asks again with the text still in the box.
      await set(server);
      await field(page, 'searchTextBox').press('Enter');
      await see(/73QZK-A040-10L1A$/).waitFor();
    },
  },
  {
    name: 'a search that finds the session over goes on after a new sign-in',
    start: 'activeDealer',
    async steps({ page, bench, see, server }) {
      await set(server, { faults: [{ path: '/secure/search', status: 403 }] });
      await bench.run('open', 'Literature Lookup');
      await field(page, 'searchInput').fill('73QZK');
      await field(page, 'searchButton').last().click();
      await field(page, 'usernameInput').waitFor();
      // Lifted before signing in, or the repeated search would meet the 403 again.
      await set(server);
      await typeAccount(page, 'DWhitfield7');
      await signIn(page);
      // The search button isn't pressed a second time, so the app itself must have taken the
      // search up again.
      await see(/^\d+ Results for/).waitFor();
    },
  },
];
