// Changing a furnace's installer settings, from the read of its board to the customer's report.
import assert from 'node:assert/strict';

/** Reads a board as a technician does, up to the list of its settings. */
async function readSettings({ bench, tap, see, still }, board) {
  // The board has to be in place before Connect is tapped, since that is when it is read.
  await bench.set('board', board);
  await bench.run('open', 'NFC Connect Menu');
  await tap('Installer Setup');
  await tap('Connect');
  await see('Installation Settings').waitFor();
  await still();
}

/**
 * The pattern is tied to the start only, because the value follows the title in the same label.
 * The title is used as a regular expression, so signs such as brackets in it would need escaping.
 */
const row = (page, title) => page.getByLabel(new RegExp(`^Settings: ${title}`));
/**
 * Cuts everything up to the last comma and space: a label that ends in `, 180s` gives `180s`. A
 * label without a comma would come back whole.
 */
const valueIn = async (page, title) => (await row(page, title).getAttribute('aria-label')).replace(/^.*, /, '');
/**
 * `isDisabled` tells the state at this moment and does not wait for it to change, so the screen
 * must have caught up before this is asked.
 */
const isAsleep = (page, button) => page.getByTestId(button).isDisabled();

/** Moves the open slider with the keyboard. */
async function slide(page, steps) {
  const handle = page.getByTestId('SliderView');
  // A dialog that is still fading in takes no focus.
  await handle.waitFor();
  // The sign chooses the key and the size the number of presses: -5 is five times ArrowDown, and 0
  // leaves the slider alone. Each press is awaited, so they arrive one after the other.
  for (let step = 0; step < Math.abs(steps); step++) await handle.press(steps > 0 ? 'ArrowUp' : 'ArrowDown');
}

export const runs = [
  {
    name: 'a changed delay is staged, and put back it is no change',
    async steps(phone) {
      const { page, tap, see } = phone;
      await readSettings(phone, 'quietTwoStage');
      // The starting point: with nothing staged there is nothing to continue with. The last check
      // of this run comes back to it.
      assert(await isAsleep(page, 'Continue'));
      const before = await valueIn(page, 'Heating Blower Off Delay');
      await row(page, 'Heating Blower Off Delay').click();
      await tap('180 Seconds');
      await tap('OK');
      assert.equal(await valueIn(page, 'Heating Blower Off Delay'), '180s');
      await tap('Continue');
      await see('Summary of Changes').waitFor();
      // The summary has to show the old value and the new one, each exactly once.
      assert.deepEqual([await see(before).count(), await see('180s').count()], [1, 1]);
      await tap('Back');
      await row(page, 'Heating Blower Off Delay').click();
      // The row shows a short unit and the choice a long one, so the last letter is dropped:
      // `120s` would become `120 Seconds`.
      await tap(`${before.slice(0, -1)} Seconds`);
      await tap('OK');
      // A change is measured against what the board holds, not against whether the user touched
      // the row.
      assert(await isAsleep(page, 'Continue'));
    },
  },
  {
    name: 'on a deluxe board tonnage and CFM per ton choose the airflow',
    async steps(phone) {
      const { page, tap } = phone;
      await readSettings(phone, 'modulating');
      await row(page, 'High Cooling Airflow').click();
      await page.getByTestId('DropDown').first().click();
      await tap('2 Ton');
      // With only the tonnage chosen, three steps up lead out of the allowed range, which the
      // message names.
      await slide(page, 3);
      await tap('OK');
      // Tapping the message is how its exact text is checked. The OK after it closes the warning,
      // while the OK before it belonged to the airflow dialog.
      await tap('Settings value should be within the range of 620 CFM/Ton and 860 CFM/Ton.');
      await tap('OK');
      assert(await isAsleep(page, 'Continue'), 'a refused airflow is not staged');

      await row(page, 'High Cooling Airflow').click();
      await page.getByTestId('DropDown').first().click();
      await tap('2 Ton');
      await page.getByTestId('DropDown').last().click();
      // 2 tons at 400 CFM/Ton make 800 CFM. Three steps up then end at 815, which lies between 620
      // and 860 and is accepted.
      await tap('400 CFM/Ton');
      await slide(page, 3);
      await tap('OK');
      assert.equal(await valueIn(page, 'High Cooling Airflow'), '14 - 815');
    },
  },
  {
    name: 'two continuous fan airflows are never equal, and a default put back is no change',
    async steps(phone) {
      const { page, tap, see } = phone;
      await readSettings(phone, 'quietTwoStage');
      // Goes in through the row each time, so the settings list has to be in front when this is
      // called.
      const changeSecond = async (steps) => {
        await row(page, 'Continuous Fan Airflow').click();
        await tap('Continuous Fan Airflow 2');
        await slide(page, steps);
        await tap('OK');
      };
      // One step below its default the second airflow meets one of the other two and is refused.
      await changeSecond(-1);
      await see('CF2 cannot be set to the same value as CFn or CF3.').waitFor();
      await tap('OK');
      // This Continue leaves the fan airflows. The one checked next is the list's own, and it
      // sleeps because the refused value was not staged.
      await tap('Continue');
      assert(await isAsleep(page, 'Continue'));

      await changeSecond(5);
      await tap('Continue');
      // The inner `await` needs its brackets: `!` on a promise is always false, and the check
      // would fail whatever the button's state.
      assert(!(await isAsleep(page, 'Continue')));
      // Five up and five down end at the default only if the refused step of -1 was dropped as
      // well; had it been kept, the result would be one step off.
      await changeSecond(-5);
      await tap('Continue');
      assert(await isAsleep(page, 'Continue'));
    },
  },
  {
    name: 'a favorite fits another board of the same recipe, and can be taken back',
    async steps(phone) {
      const { page, tap, see } = phone;
      await readSettings(phone, 'twoStage');
      // This board carries an older version of its recipe, so the offer to update it has to be put
      // aside first.
      await tap('Update Later');
      await tap('+ Save to Favorites');
      const name = page.getByPlaceholder('Enter favorite name');
      // The hyphen is refused but the space in `Attic 1` is allowed, though the message speaks of
      // alphanumeric characters only.
      await name.fill('Attic-1');
      await see('Alphanumeric characters only').waitFor();
      await name.fill('Attic 1');
      // The first save fails on a full disk. The name is not typed again before the second try, so
      // the form has to stay open and keep it.
      await phone.bench.set('disk', 'full');
      await tap('Update Setting');
      await see('We could not complete the following request. Please try again.').waitFor();
      await phone.bench.set('disk', 'fine');
      await tap('Update Setting');
      await see('Saved').waitFor();
      await see('Saved').waitFor({ state: 'hidden' });

      await readSettings(phone, 'sameRecipe');
      // The second board's own airflow, read before the favorite replaces it, to compare with once
      // the favorite is taken back.
      const before = await valueIn(page, 'High Cooling Airflow');
      await tap('Open Favorite Settings');
      await tap('Attic 1');
      await see('Favorite: Attic 1').waitFor();
      // Downflow was saved from the first board, which shows that the favorite's values reached
      // the list of the second.
      assert.equal(await valueIn(page, 'Furnace Orientation'), 'Downflow');
      await tap('Open Favorite Settings');
      await tap('Unselect Favorite');
      assert.equal(await valueIn(page, 'High Cooling Airflow'), before);
      assert(await isAsleep(page, 'Continue'));
    },
  },
  {
    name: 'an older recipe is brought up to date, and the list follows it',
    async steps(phone) {
      const { page, tap, see } = phone;
      await readSettings(phone, 'twoStage');
      // The update raises the version from 3 to 4 and leaves the recipe number at 10.
      await see('Recipe #: 10 | Version #: 3').waitFor();
      await tap('Update Now');
      await see('Successfully updated!').waitFor();
      await tap('OK');
      await see('Recipe #: 10 | Version #: 4').waitFor();
      await row(page, 'High Cooling Airflow').click();
      // Looks among the choices of the open row, since a new version in the heading alone does not
      // prove that the list was rebuilt.
      await see('24').waitFor();
    },
  },
  {
    name: 'a replacement board gets the old settings, also after the phone slipped off',
    async steps(phone) {
      const { page, bench, tap, see } = phone;
      await bench.run('open', 'NFC Connect Menu');
      await tap('Replace Control Board');
      await page.getByPlaceholder('Enter Serial Number').fill('4023A71862');
      await phone.settled(); // until the number is looked up, Continue does nothing
      await tap('Continue');
      await see('Copy Settings From Old Board').waitFor();
      // A board of another recipe comes first, to see that its settings are refused for the serial
      // number entered.
      await bench.set('board', 'modulating');
      await tap('Copy Settings From Old Board');
      await see('Recipe on board does not match model number entered.').waitFor();
      await tap('OK');

      await bench.set('board', 'twoStage');
      await tap('Copy Settings From Old Board');
      await see('Summary of Changes').waitFor();
      await see('Downflow').waitFor();
      // The old settings have been read by now, so the boards can be swapped: what is written from
      // here on goes to the spare.
      await bench.set('board', 'spareMid');
      // Has to be set before Continue and OK start the writing, which it breaks off. Retry then
      // succeeds without resetting it, so it holds for one attempt.
      await bench.set('pullAwayAfter', 30);
      await tap('Continue');
      await tap('OK');
      await see('An error occurred while writing to the NFC chip, please try again.').waitFor();
      await tap('Retry');
      await see('Successfully Updated!').waitFor();

      // Reads the spare afresh, so that the serial number and settings checked below come from the
      // board and not from what the screen still remembered.
      await readSettings(phone, 'spareMid');
      await see('4023A71862').waitFor();
      assert.equal(await valueIn(page, 'Furnace Orientation'), 'Downflow');
      assert.equal(await valueIn(page, 'High Cooling Airflow'), '17');
    },
  },
  {
    name: 'each furnace gets a report of its own, with the note in it',
    async steps(phone) {
      const { page, bench, tap, see } = phone;
      const share = async (note) => {
        const before = (await bench.left('Shared files')).length;
        // Screens visited earlier can leave their own share button behind, so the last visible one
        // is taken.
        await page.getByLabel('Share PDF').filter({ visible: true }).last().click();
        if (note) await page.getByLabel('configurationText').fill(note);
        await tap(note ? 'Share With Notes' : 'Share Without Notes');
        // This function runs inside the browser and cannot see `before`, which is why the count is
        // handed over as an argument. The file is made in the background, and a longer list is the
        // sign that it is done.
        await page.waitForFunction((count) => globalThis.bench.left('Shared files').length > count, before);
        const [{ title, detail }] = await bench.left('Shared files');
        assert.equal(title, 'VivuravIroReport.pdf');
        // The note holds the size and the number of pages, such as `12 kB, 1 page`.
        return detail.note;
      };
      await readSettings(phone, 'lowNox');
      const entry = await share();
      await readSettings(phone, 'modulating');
      // Tests two things at once: a sign beyond the basic 16-bit range, and a long text. The
      // sentence with its space has 16 characters, so 24 of them add 384, and the report still has
      // to fit on one page.
      const deluxe = await share(`Filter replaced \u{1F642}. ${'Blower cleaned. '.repeat(24)}`);
      assert.match(entry, /^\d+ kB, 1 page$/);
      assert.match(deluxe, /^\d+ kB, 1 page$/);
      // The reports are told apart by their size text alone; what is in them is not read here.
      assert.notEqual(entry, deluxe);
      await see('Installation Settings').waitFor();
    },
  },
];
