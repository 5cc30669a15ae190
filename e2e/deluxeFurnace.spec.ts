/** A deluxe furnace's settings and diagnostics over its indoor module. */
import { expect, type Phone, test } from './fixtures.ts';
import { pairWith } from './steps/bluetooth.ts';

/**
 * The parent of a label holds its value too, so comparing the row's text notices a new value.
 */
const row = (phone: Phone, label: string) => phone.see(label).locator('..');

test.beforeEach(({ phone }) => phone.open('activeDealer', { switches: { fastClock: true } }));

test('a recipe is updated, and a setting is written once the board takes it', async ({ phone }) => {
  // Set before pairing, so that the furnace is met with its old recipe.
  await phone.bench.set('deluxeRecipeOld', true);
  await pairWith(phone, 'deluxeFurnace');
  for (const text of ['Installer Setup', 'Update Now']) await phone.tap(text);
  await expect(phone.see('Successfully updated!')).toBeVisible();
  await phone.tap('OK');
  await expect(phone.see(/Version #: 6/)).toBeVisible();

  for (const text of ['Heating Blower Off Delay', '180 Seconds', 'OK', 'Continue']) await phone.tap(text);
  await phone.see('Summary of Changes').waitFor();
  // The board starts to refuse only once the summary is up, so reading and choosing work and just
  // the write fails. The setting stays staged, and the same Continue succeeds afterwards.
  await phone.bench.set('deluxeRefusesWrites', true);
  await phone.tap('Continue');
  await expect(phone.see(/An error occurred while writing/)).toBeVisible();
  await phone.bench.set('deluxeRefusesWrites', false);
  for (const text of ['OK', 'Continue']) await phone.tap(text);
  await expect(phone.see('Successfully Updated!')).toBeVisible();
});

test('what is staged for one furnace never reaches the next', async ({ phone }) => {
  await pairWith(phone, 'deluxeFurnace');
  for (const text of ['Installer Setup', 'Heating Blower Off Delay', '180 Seconds', 'OK']) await phone.tap(text);
  // Answering No keeps the user on the screen with the change still staged, which the enabled
  // Continue shows. Answering Yes leaves it behind.
  await phone.back();
  await phone.tap('No');
  await expect(phone.labelled('Continue')).toBeEnabled();
  await phone.back();
  await phone.tap('Yes');
  await phone.tap(phone.labelled('Close'));
  await phone.tap('Yes');

  await pairWith(phone, 'secondFurnace');
  await phone.tap('Installer Setup');
  await expect(phone.see('Installation Settings')).toBeVisible();
  // Nothing may be staged on the second furnace, although the first was left with a change that
  // was never written.
  await expect(phone.labelled('Continue')).toBeDisabled();
});

test('faults are cleared, readings and counters stay new in turn, and a self test is asked for', async ({ phone }) => {
  await pairWith(phone, 'deluxeFurnace');
  await phone.tap('Diagnostics');
  await expect(phone.see('41.3')).toBeVisible();
  // The board's clock has the hour that summer time skips on the phone.
  await expect(phone.see(/^3\/8\/26, 2:30\sAM$/)).toBeVisible();
  await phone.tap(phone.page.getByText('Clear', { exact: true }).first());
  for (const text of ['Yes', 'OK']) await phone.tap(text);
  await expect(phone.see('41.3')).toBeHidden();

  await phone.tap('Unit History');
  const refresh = phone.page.getByLabel('Refresh', { exact: true });
  // Each group has its own Refresh, the first for the cycle counter and the last for the blower.
  const [cycles, blower] = [row(phone, 'High Heat Cycles'), row(phone, 'Blower RPM')];
  const [oldCycles, oldBlower] = [await cycles.textContent(), await blower.textContent()];
  await phone.tap(refresh.first());
  await expect(cycles).not.toHaveText(oldCycles ?? '');
  // Read again after the first refresh, because the check after the second one needs this value: a
  // new blower speed must not bring back the old count.
  const newCycles = await cycles.textContent();
  await phone.tap(refresh.last());
  await expect(blower).not.toHaveText(oldBlower ?? '');
  await expect(cycles).toHaveText(newCycles ?? '');

  await phone.bench.set('moduleSignal', 'lost');
  // The lost signal gives an error that can be closed, and the self test works once the signal is
  // back.
  await phone.tap(refresh.first());
  await expect(phone.see('Refresh Error')).toBeVisible();
  await phone.bench.set('moduleSignal', 'good');
  for (const text of ['OK', 'Self Test', 'Run Self Test']) await phone.tap(text);
  await expect(phone.see('Run self test request sent')).toBeVisible();
  await phone.tap('OK');
  // The message on the screen isn't enough; the command must have reached the module.
  expect(await phone.bench.run('moduleCommands')).toContain('write indoorControl 4/50');
});
