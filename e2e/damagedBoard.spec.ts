/** A board whose write broke off, met again as if by the next technician. */
import { expect, test } from './fixtures.ts';
import { connect, readSettings } from './steps/controlBoards.ts';

// The damage is done before the board is read and mended after the summary is shown. The phone
// then holds values that no longer match the board, and the second Continue must refuse to write
// them.
test('settings that somebody has mended meanwhile are shown, not written over', async ({ phone }) => {
  const { bench, see, tap } = phone;
  await phone.open();
  await bench.set('board', 'quietTwoStage');
  await bench.run('damageSection', 'installerSettings');
  await readSettings(phone, 'quietTwoStage');
  await tap('Continue');
  await expect(see(/Scroll through all 15 values/)).toBeVisible();
  await bench.run('resetBoards');
  await tap('Continue');
  await expect(see(/^The control board was changed after it was read/)).toBeVisible();
  await tap('OK');
  await expect(see('Installation Settings')).toBeVisible();
  // The board is whole and nothing has been changed, so there is nothing to continue with.
  await expect(phone.byId('Continue')).toBeDisabled();
});

test('torn settings are told, and repaired only after every value was listed', async ({ phone }) => {
  const { bench, see, tap } = phone;
  // A locator is evaluated at each use, so one definition serves every connection below.
  const band = see(/^Damaged data on this control board: installer settings\./);
  await phone.open();
  await readSettings(phone, 'sameRecipe');
  await tap('Furnace Orientation');
  await tap('Downflow');
  await tap('OK');
  await tap('Continue');
  await expect(see('Summary of Changes')).toBeVisible();
  // An ordinary summary lists only what was changed. Twinning was not touched, so it shows up only
  // later, when the repair lists all 15 values.
  await expect(see('Twinning')).toBeHidden();
  // Set just before the write, so that it breaks off partway and leaves the section torn.
  await bench.set('pullAwayAfter', 11);
  await tap('Continue');
  await expect(see('Retry')).toBeVisible();
  await tap('Cancel');

  await connect(phone, 'Diagnostics');
  await expect(band).toBeVisible();

  await readSettings(phone, 'sameRecipe');
  await expect(band).toBeVisible();
  await tap('Continue');
  await expect(see(/Scroll through all 15 values/)).toBeVisible();
  await expect(see('Twinning')).toBeVisible();
  await tap('Continue');
  await expect(see('Successfully Updated!')).toBeVisible();

  await readSettings(phone, 'sameRecipe');
  // The orientation chosen before the broken write has survived the repair.
  await expect(see('Downflow')).toBeVisible();
  await expect(band).toBeHidden();
});
