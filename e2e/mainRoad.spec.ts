/** The app in one walk: what a technician does on the first day. */
import { expect, test } from './fixtures.ts';

test('from the first start to a changed furnace and a report for the customer', async ({ phone }) => {
  const { see, tap, type, labelled, byId } = phone;
  await phone.open('freshInstall');
  await tap('Accept'); // privacy policy
  await expect(see('End User License Agreement')).toBeVisible();
  await tap('Accept');
  await tap('Continue As Guest');
  await tap('Skip');

  await tap(labelled('headerConfig'));
  await tap('Sign In');
  await type('Username', 'dwhitfield7');
  await byId('passwordInput').fill('Warm-House-7');
  await tap(byId('signInButton'));
  // More than one favourite can be offered, and the walk needs only one of them to go on.
  await tap(byId('favoriteId').first());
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
  // The summary stands between choosing 180 seconds and the success message, so Continue is needed
  // twice.
  await expect(see('Summary of Changes')).toBeVisible();
  await tap('Continue');
  await expect(see('Successfully Updated!')).toBeVisible();

  await tap(labelled('Share PDF'));
  await tap('Share Without Notes');
  // Asks again until the report has been made and shared. The array also demands that there is
  // exactly one file, so a report shared twice would fail, and its note must mention one page.
  await expect
    .poll(() => phone.left('Shared files'))
    .toMatchObject([{ detail: { note: expect.stringContaining('1 page') } }]);
});
