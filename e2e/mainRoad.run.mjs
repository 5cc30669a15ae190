/** The app in one walk: what a technician does on the first day. */
import assert from 'node:assert/strict';

export const runs = [
  {
    name: 'from the first start to a changed furnace and a report for the customer',
    start: 'freshInstall',
    async steps({ page, bench, see, tap, type }) {
      await tap('Accept'); // privacy policy
      await see('End User License Agreement').waitFor();
      await tap('Accept');
      await tap('Continue As Guest');
      await tap('Skip');

      // Screens further down the stack can stay in the page, so the visible button that comes last
      // is taken.
      await page.getByLabel('headerConfig').filter({ visible: true }).last().click();
      await tap('Sign In');
      await type('Username', 'dwhitfield7');
      await page.getByTestId('passwordInput').fill('Warm-House-7');
      await page.getByTestId('signInButton').click();
      await page.getByTestId('favoriteId').first().click();
      await tap('Continue');

      await tap('Connect to Equipment');
      await tap('Furnace');
      await tap('Installer Setup');
      await tap('Connect'); // and hold the phone to the board
      await tap('Update Later');
      await tap('Heating Blower Off Delay');
      await tap('180 Seconds');
      await tap('OK');
      await tap('Continue');
      // The change is shown for approval first; only the Continue after it leads to the message of
      // success.
      await see('Summary of Changes').waitFor();
      await tap('Continue');
      await see('Successfully Updated!').waitFor();

      await page.getByLabel('Share PDF').filter({ visible: true }).last().click();
      await tap('Share Without Notes');
      // Evaluated inside the page, where the bench is a global, and repeated while the length is
      // 0. The report takes time to make, so reading the list at once could find it empty.
      await page.waitForFunction(() => globalThis.bench.left('Shared files').length);
      const [{ detail }] = await bench.left('Shared files');
      // The note says how many pages the shared PDF has.
      assert.match(detail.note, /1 page/);
    },
  },
];
