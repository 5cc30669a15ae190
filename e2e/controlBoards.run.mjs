/** A technician at an open furnace: the phone reads, changes and replaces control boards. */
import assert from 'node:assert/strict';

/** Chooses a flow in the connect menu and holds the phone to the board in reach. */
async function connect({ bench, tap }, flow) {
  // Opens the menu directly through the bench, so it works from whatever screen a run has reached.
  await bench.run('open', 'NFC Connect Menu');
  await tap(flow);
  await tap('Connect');
}

/** The row of a list that holds this text, as its texts from left to right. */
const row = ({ see }, text) =>
  see(text)
    .locator('..')
    .evaluate((element) => [...element.children].map((child) => child.textContent).filter(Boolean));

/** Turns the furnace around and lowers its cooling airflow by one step. */
async function changeTwoSettings({ page, tap, see }) {
  // Only stages the two changes and goes on to the review. The board isn't written until Continue
  // is tapped there once more.
  await tap('Furnace Orientation');
  await tap('Upflow / Horizontal');
  await tap('OK');
  await tap('High Cooling Airflow');
  // A dialog that is still fading in takes no focus.
  await page.getByTestId('SliderView').waitFor();
  // One press is one step: the airflow goes from 17 to 16.
  await page.getByTestId('SliderView').press('ArrowDown');
  await tap('OK');
  // A second tap is easily made. It mustn't write what nobody has looked at.
  await see('Continue').dblclick({ delay: 60 });
}

/**
 * Each run names the state it starts from and the steps to take. The steps don't open the app
 * themselves, so the caller must have brought the phone to `start` first. A run fails when a
 * waitFor times out or an assert throws.
 */
export const runs = [
  {
    start: 'activeDealer',
    name: 'reading a furnace shows its faults with their help, and leaving it asks first',
    async steps(phone) {
      const { bench, see, tap } = phone;
      await connect(phone, 'Diagnostics');
      await see('Burner rollout switch open - reset by hand').waitFor();
      await tap('Troubleshoot');
      await phone.page.frameLocator('iframe').getByText('Does the thermostat call for heat?').waitFor();
      await bench.run('back');
      await tap('Unit History');
      // Reads the row once and doesn't try again, so the right value must be there as soon as the
      // label is.
      assert.deepEqual(await row(phone, 'Low Heat Cycles'), ['Low Heat Cycles', '5120']);

      // More than one button may match this loose name, so the last visible one is taken.
      await phone.page.getByRole('button', { name: /back/i }).filter({ visible: true }).last().click();
      await see('Leaving Diagnostics').waitFor();
      await tap('Yes');
      await see('Replace Control Board').waitFor();
    },
  },
  {
    start: 'activeDealer',
    name: 'changed settings reach the board, also after the phone slipped off, and can be kept as a favorite',
    async steps(phone) {
      const { bench, see, tap } = phone;
      await connect(phone, 'Installer Setup');
      await tap('Update Later');
      await changeTwoSettings(phone);
      // Three texts mean a staged change: label, the board's value, the new value. An unchanged
      // row has two.
      assert.deepEqual(await row(phone, 'High Cooling Airflow'), ['High Cooling Airflow', '17', '16']);
      assert.deepEqual(await row(phone, 'Furnace Orientation'), [
        'Furnace Orientation',
        'Downflow',
        'Upflow / Horizontal',
      ]);

      // Takes the phone off the board during the write. Retry must finish the job with the same
      // changes, without entering them again.
      await bench.set('pullAwayAfter', 10);
      await tap('Continue');
      await see('An error occurred while writing to the NFC chip, please try again.').waitFor();
      await tap('Retry');
      await see('Successfully Updated!').waitFor();

      await tap('Save to Favorite Settings');
      await phone.page.getByPlaceholder('Enter favorite name').fill('Attic');
      await tap('Update Setting');
      await see('Saved').waitFor();
      // Waits until the notice has come and gone before going on.
      await see('Saved').waitFor({ state: 'hidden' });
      await tap('Done');
      await tap('Defer notification for one hour.');
      await tap('Okay');

      // The board is read afresh. Two texts in each row show that the new values are now the
      // board's own and nothing is staged.
      await tap('Installer Setup');
      await tap('Connect');
      await tap('Update Later');
      assert.deepEqual(await row(phone, 'Furnace Orientation'), ['Furnace Orientation', 'Upflow / Horizontal']);
      assert.deepEqual(await row(phone, 'High Cooling Airflow'), ['High Cooling Airflow', '16']);
    },
  },
  {
    start: 'activeDealer',
    name: 'a change made for one board is never written to another',
    async steps(phone) {
      const { bench, see, tap } = phone;
      await bench.set('board', 'manyFaults');
      // This board starts as Upflow / Horizontal, so Downflow is a real change.
      await connect(phone, 'Installer Setup');
      await tap('Furnace Orientation');
      await tap('Downflow');
      await tap('OK');
      await tap('Continue');
      // The boards are swapped between the two taps on Continue: the first led to the review, the
      // second would write. The write must be refused because another board is in reach.
      await bench.set('board', 'quietTwoStage');
      await tap('Continue');
      await see(/^This is not the control board that was read/).waitFor();
      await tap('Cancel');

      // Reads both boards again. Neither may have become Downflow: not the wrong one, and not the
      // first, whose change was cancelled.
      for (const board of ['quietTwoStage', 'manyFaults']) {
        await bench.set('board', board);
        await connect(phone, 'Installer Setup');
        assert.deepEqual(await row(phone, 'Furnace Orientation'), ['Furnace Orientation', 'Upflow / Horizontal']);
      }
    },
  },
  {
    start: 'activeDealer',
    name: 'clearing fault counts keeps what the furnace has counted since the read',
    async steps(phone) {
      const { bench, see, tap } = phone;
      await connect(phone, 'Diagnostics');
      await see('Fault Counts').waitFor();
      // The furnace runs after the read and before the clearing, so the board now knows more than
      // the phone does. Clearing must not write the phone's older copy over it.
      await bench.run('runFurnace');
      await phone.page.getByText('Clear', { exact: true }).filter({ visible: true }).last().click();
      await tap('Yes');
      await see('Success').waitFor();
      await tap('OK');
      // The counts are empty, yet the rollout switch fault still shows: clearing the counts
      // doesn't remove it.
      await see('No faults to display').waitFor();
      await see('Burner rollout switch open - reset by hand').waitFor();
      await tap('Unit History');
      // The hours must include the run that came after the read.
      assert.deepEqual(await row(phone, 'High Heat Hours'), ['High Heat Hours', '743']);
    },
  },
  {
    start: 'activeDealer',
    name: 'a new board takes over the recipe, the furnace and the old board’s settings',
    async steps(phone) {
      const { bench, see, tap } = phone;
      await bench.run('open', 'NFC Connect Menu');
      await tap('Replace Control Board');
      // A number that isn't found stops the flow here. Scanning then has to replace it and take
      // the error away.
      await phone.page.getByPlaceholder('Enter Serial Number').fill('0000X00000');
      await tap('Continue');
      await see('Error: Serial number not found').waitFor();
      await tap('Scan');
      await tap('S4023A71862');
      await see('Error: Serial number not found').waitFor({ state: 'hidden' });
      await phone.settled(); // until the number is looked up, Continue does nothing
      await tap('Continue');
      // These settings come from the serial number. No board has been read for them yet.
      assert.deepEqual(await row(phone, 'Furnace Orientation'), ['Furnace Orientation', 'Upflow / Horizontal']);

      // The old board must still be in reach here. Its Downflow is staged over the Upflow /
      // Horizontal that came with the serial number.
      await tap('Copy Settings From Old Board');
      await see('Confirmation').waitFor();
      assert.deepEqual(await row(phone, 'Furnace Orientation'), [
        'Furnace Orientation',
        'Upflow / Horizontal',
        'Downflow',
      ]);
      // Only now is the new board put in reach, so that the write goes to it and not to the old
      // one.
      await bench.set('board', 'spareMid');
      await tap('Continue');
      await tap('OK');
      await see('Successfully Updated!').waitFor();

      // Reads the new board back: it holds the copied orientation and the scanned number less its
      // leading S.
      await connect(phone, 'Installer Setup');
      await see('Installation Settings').waitFor();
      assert.deepEqual(await row(phone, 'Furnace Orientation'), ['Furnace Orientation', 'Downflow']);
      await see('4023A71862').waitFor();
    },
  },
];
