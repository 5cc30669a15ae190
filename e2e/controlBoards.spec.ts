/** A technician at an open furnace: the phone reads, changes and replaces control boards. */
import { expect, type Phone, test } from './fixtures.ts';
import { connect, continueWithSerial, slide } from './steps/controlBoards.ts';

/** The row of a list that holds this text, as its texts from left to right. */
const row = ({ see }: Phone, text: string) =>
  see(text)
    .locator('..')
    .evaluate((element) => [...element.children].map((child) => child.textContent).filter(Boolean));

/** Turns the furnace around and lowers its cooling airflow by one step. */
async function changeTwoSettings(phone: Phone) {
  const { tap, see } = phone;
  // Stages both changes and ends on the review, with nothing written yet. The tests go on from
  // there with a Continue of their own.
  await tap('Furnace Orientation');
  await tap('Upflow / Horizontal');
  await tap('OK');
  await tap('High Cooling Airflow');
  // Minus one is a single step down, from 17 to 16.
  await slide(phone, -1);
  await tap('OK');
  // A second tap is easily made. It mustn't write what nobody has looked at.
  await phone.doubleTap(see('Continue'));
}

test('reading a furnace shows its faults with their help, and leaving it asks first', async ({ phone, page }) => {
  // These functions are taken off the phone and called alone, so they mustn't depend on `this`.
  const { see, tap, back } = phone;
  await phone.open('activeDealer');
  await connect(phone, 'Diagnostics');
  await expect(see('Burner rollout switch open - reset by hand')).toBeVisible();
  await tap('Troubleshoot');
  await expect(page.frameLocator('iframe').getByText('Does the thermostat call for heat?')).toBeVisible();
  await back();
  await tap('Unit History');
  // row reads the page a single time. Polling repeats it until the value has arrived, where a
  // plain expect could catch a list that is still filling.
  await expect.poll(() => row(phone, 'Low Heat Cycles')).toEqual(['Low Heat Cycles', '5120']);

  await page.getByRole('button', { name: /back/i }).filter({ visible: true }).last().click();
  await expect(see('Leaving Diagnostics')).toBeVisible();
  await tap('Yes');
  await expect(see('Replace Control Board')).toBeVisible();
});

test('changed settings reach the board, also after the phone slipped off, and can be kept as a favorite', async ({
  phone,
  page,
}) => {
  const { bench, see, tap } = phone;
  await phone.open('activeDealer');
  await connect(phone, 'Installer Setup');
  await tap('Update Later');
  await changeTwoSettings(phone);
  // The middle text is what the board holds and the last is what will be written. The third text
  // is there only while a change is staged.
  await expect.poll(() => row(phone, 'High Cooling Airflow')).toEqual(['High Cooling Airflow', '17', '16']);
  await expect
    .poll(() => row(phone, 'Furnace Orientation'))
    .toEqual(['Furnace Orientation', 'Downflow', 'Upflow / Horizontal']);

  // The phone leaves the board in mid-write. The staged changes must survive the error, since
  // Retry is all that the technician does.
  await bench.set('pullAwayAfter', 10);
  await tap('Continue');
  await expect(see('An error occurred while writing to the NFC chip, please try again.')).toBeVisible();
  await tap('Retry');
  await expect(see('Successfully Updated!')).toBeVisible();

  await tap('Save to Favorite Settings');
  await page.getByPlaceholder('Enter favorite name').fill('Attic');
  await tap('Update Setting');
  await expect(see('Saved')).toBeVisible();
  // The notice has to be gone before the test goes on to Done.
  await expect(see('Saved')).toBeHidden();
  await tap('Done');
  await tap('Defer notification for one hour.');
  await tap('Okay');

  // Back at the connect menu, a new read shows what the board really holds. The third text is gone
  // because the values no longer differ.
  await tap('Installer Setup');
  await tap('Connect');
  await tap('Update Later');
  await expect.poll(() => row(phone, 'Furnace Orientation')).toEqual(['Furnace Orientation', 'Upflow / Horizontal']);
  await expect.poll(() => row(phone, 'High Cooling Airflow')).toEqual(['High Cooling Airflow', '16']);
});

test('a change made for one board is never written to another', async ({ phone }) => {
  const { bench, see, tap } = phone;
  await phone.open('activeDealer');
  await bench.set('board', 'manyFaults');
  await connect(phone, 'Installer Setup');
  await tap('Furnace Orientation');
  await tap('Downflow');
  await tap('OK');
  // This tap leads to the review, and the one after the swap tries to write. Swapping in between
  // puts the wrong board in reach at the moment of writing.
  await tap('Continue');
  await bench.set('board', 'quietTwoStage');
  await tap('Continue');
  await expect(see(/^This is not the control board that was read/)).toBeVisible();
  await tap('Cancel');

  // Checks both boards, since the change could have landed on either. Downflow must be on neither.
  for (const board of ['quietTwoStage', 'manyFaults']) {
    await bench.set('board', board);
    await connect(phone, 'Installer Setup');
    await expect.poll(() => row(phone, 'Furnace Orientation')).toEqual(['Furnace Orientation', 'Upflow / Horizontal']);
  }
});

test('clearing fault counts keeps what the furnace has counted since the read, and a self test is run', async ({
  phone,
}) => {
  const { bench, see, tap } = phone;
  await phone.open('activeDealer');
  await connect(phone, 'Diagnostics');
  await expect(see('Fault Counts')).toBeVisible();
  // Between reading and clearing the furnace counts on. If clearing wrote back what was read
  // earlier, that run would be lost and the 743 hours below wouldn't come out.
  await bench.run('runFurnace');
  await tap('Clear');
  await tap('Yes');
  await expect(see('Success')).toBeVisible();
  await tap('OK');
  // Both texts must show at once: the counts are cleared while the rollout switch fault remains
  // listed.
  await expect(see('No faults to display')).toBeVisible();
  await expect(see('Burner rollout switch open - reset by hand')).toBeVisible();
  await tap('Unit History');
  await expect.poll(() => row(phone, 'High Heat Hours')).toEqual(['High Heat Hours', '743']);

  // Each text is tapped in turn, the confirmation included, so the loop also proves that each one
  // appears.
  for (const text of ['Self Test', 'Run Self Test', 'Run self test request sent', 'OK']) await tap(text);
  // The phone only leaves a request. The furnace runs once more before the count is read, and the
  // count must be 1: neither missed nor repeated.
  await bench.run('runFurnace');
  expect(await bench.run('selfTests')).toBe(1);
});

test('a new board takes over the recipe, the furnace and the old board’s settings', async ({ phone, page }) => {
  const { bench, see, tap, goTo } = phone;
  await phone.open('activeDealer');
  await goTo('NFC Connect Menu');
  await tap('Replace Control Board');
  // Starts with a number that isn't found, to show that the flow stops and that a later scan
  // clears the error.
  await page.getByPlaceholder('Enter Serial Number').fill('0000X00000');
  await tap('Continue');
  await expect(see('Error: Serial number not found')).toBeVisible();
  await tap('Scan');
  // The scan is handed over as a function, so that the step can run it and continue with the
  // number. The error must be gone before that.
  await continueWithSerial(phone, async () => {
    await tap('S4023A71862');
    await expect(see('Error: Serial number not found')).toBeHidden();
  });
  // Two texts: the orientation that belongs to the serial number, with nothing staged over it.
  await expect.poll(() => row(phone, 'Furnace Orientation')).toEqual(['Furnace Orientation', 'Upflow / Horizontal']);

  // Copies from the old board, which is still in reach. The third text shows that its Downflow
  // wins over the value from the serial number.
  await tap('Copy Settings From Old Board');
  await expect(see('Confirmation')).toBeVisible();
  await expect
    .poll(() => row(phone, 'Furnace Orientation'))
    .toEqual(['Furnace Orientation', 'Upflow / Horizontal', 'Downflow']);
  // The swap has to come after the copy and before the write: the old board is the source, the
  // spare one the target.
  await bench.set('board', 'spareMid');
  await tap('Continue');
  await tap('OK');
  await expect(see('Successfully Updated!')).toBeVisible();

  // A new read proves that the copied orientation and the serial number are on the new board
  // itself, not just on the phone.
  await connect(phone, 'Installer Setup');
  await expect(see('Installation Settings')).toBeVisible();
  await expect.poll(() => row(phone, 'Furnace Orientation')).toEqual(['Furnace Orientation', 'Downflow']);
  await expect(see('4023A71862')).toBeVisible();
});
