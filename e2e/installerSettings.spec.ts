/** Changing a furnace's installer settings, from the read of its board to the customer's report. */
import { expect, type Phone, test } from './fixtures.ts';
import { continueWithSerial, readSettings, slide } from './steps/controlBoards.ts';
import { textOfSharedPdf } from './steps/sharedPdf.ts';

const row = ({ labelled }: Phone, title: string) => labelled(new RegExp(`^Settings: ${title}`));
/**
 * `getAttribute` may give null. `String` turns that into the text `null`, so a poll compares it
 * and tries again instead of stopping on an error. What is left after the last comma and space is
 * the value.
 */
const valueIn = async (phone: Phone, title: string) =>
  String(await row(phone, title).getAttribute('aria-label')).replace(/^.*, /, '');

test('a changed delay is staged, and put back it is no change', async ({ phone }) => {
  const { see, tap, byId } = phone;
  await phone.open('freshInstall');
  await readSettings(phone, 'quietTwoStage');
  await expect(byId('Continue')).toBeDisabled();
  // Kept for two uses: the summary has to show it as the old value, and its number leads back to
  // the original choice.
  const before = await valueIn(phone, 'Heating Blower Off Delay');
  await tap(row(phone, 'Heating Blower Off Delay'));
  await tap('180 Seconds');
  await tap('OK');
  // The row is drawn again after the dialog closes, so its value is polled; a single read could
  // still get the old one.
  await expect.poll(() => valueIn(phone, 'Heating Blower Off Delay')).toBe('180s');
  await tap('Continue');
  await expect(see('Summary of Changes')).toBeVisible();
  await expect(see(before)).toBeVisible();
  await expect(see('180s')).toBeVisible();
  await tap('Back');
  await tap(row(phone, 'Heating Blower Off Delay'));
  // Builds the choice's text from the row's: the `s` at the end goes and ` Seconds` is added.
  await tap(`${before.slice(0, -1)} Seconds`);
  await tap('OK');
  // Choosing the original delay again has to empty the list of changes, not stage a change from a
  // value to itself.
  await expect(byId('Continue')).toBeDisabled();
});

test('on a deluxe board tonnage and CFM per ton choose the airflow', async ({ phone }) => {
  const { tap, byId } = phone;
  await phone.open('freshInstall');
  await readSettings(phone, 'modulating');
  await tap(row(phone, 'High Cooling Airflow'));
  await tap(byId('DropDown').first());
  await tap('2 Ton');
  // The CFM per ton is left alone in this first round, and three steps up then give an airflow
  // outside the range for 2 tons.
  await slide(phone, 3);
  await tap('OK');
  // The tap stands for a check that the warning is there with these limits; the next OK closes it.
  await tap('Settings value should be within the range of 620 CFM/Ton and 860 CFM/Ton.');
  await tap('OK');
  await expect(byId('Continue'), 'a refused airflow is not staged').toBeDisabled();

  await tap(row(phone, 'High Cooling Airflow'));
  await tap(byId('DropDown').first());
  await tap('2 Ton');
  await tap(byId('DropDown').last());
  // Now both factors are set: 2 × 400 = 800 CFM. The three steps that were too many before end at
  // 815, below the limit of 860.
  await tap('400 CFM/Ton');
  await slide(phone, 3);
  await tap('OK');
  // The airflow chosen stands after the dash.
  await expect.poll(() => valueIn(phone, 'High Cooling Airflow')).toBe('14 - 815');
});

test('two continuous fan airflows are never equal, and a default put back is no change', async ({ phone }) => {
  const { see, tap, byId } = phone;
  await phone.open('freshInstall');
  await readSettings(phone, 'quietTwoStage');
  // Steps are relative to the value the airflow has when the dialog opens, so the calls below
  // build on each other.
  const changeSecond = async (steps: number) => {
    await tap(row(phone, 'Continuous Fan Airflow'));
    await tap('Continuous Fan Airflow 2');
    await slide(phone, steps);
    await tap('OK');
  };
  // The neighbouring value one step down is taken by CFn or CF3, so this must bring the warning
  // and change nothing.
  await changeSecond(-1);
  await expect(see('CF2 cannot be set to the same value as CFn or CF3.')).toBeVisible();
  await tap('OK');
  // There are two buttons of this name in turn: the tap leaves the fan airflows, and the check is
  // on the settings list behind them.
  await tap('Continue');
  await expect(byId('Continue')).toBeDisabled();

  // Five steps up land on a free value. It counts as a change, so the list can go on to its
  // summary.
  await changeSecond(5);
  await tap('Continue');
  await expect(byId('Continue')).toBeEnabled();
  // The opposite of the step before. The list sleeps again only if the value is exactly the
  // default, which also shows that the refused -1 left no trace.
  await changeSecond(-5);
  await tap('Continue');
  await expect(byId('Continue')).toBeDisabled();
});

test('a favorite fits another board of the same recipe, can be taken back, and is deleted for good', async ({
  phone,
  page,
}) => {
  const { bench, see, tap, byId, labelled } = phone;
  await phone.open('freshInstall');
  await readSettings(phone, 'twoStage');
  // The recipe on this board is out of date; the favorite is made from the settings as they are,
  // without updating.
  await tap('Update Later');
  await tap('+ Save to Favorites');
  const name = page.getByPlaceholder('Enter favorite name');
  await name.fill('Attic-1');
  await expect(see('Alphanumeric characters only')).toBeVisible();
  await name.fill('Attic 1');
  // Makes the first save fail. The second try below does not type the name again, so the form must
  // survive the error.
  await bench.set('disk', 'full');
  await tap('Update Setting');
  await expect(see('We could not complete the following request. Please try again.')).toBeVisible();
  await bench.set('disk', 'fine');
  await tap('Update Setting');
  await expect(see('Saved')).toBeVisible();
  // Wait for the notice to go by itself before the next board is read.
  await expect(see('Saved')).toBeHidden();

  await readSettings(phone, 'sameRecipe');
  // Must be read before the favorite is opened: afterwards the row shows the favorite's airflow,
  // and there would be nothing to compare with.
  const before = await valueIn(phone, 'High Cooling Airflow');
  await tap('Open Favorite Settings');
  await tap('Attic 1');
  await expect(see('Favorite: Attic 1')).toBeVisible();
  // Downflow is the first board's orientation, brought over by the favorite.
  await expect.poll(() => valueIn(phone, 'Furnace Orientation')).toBe('Downflow');
  await tap('Open Favorite Settings');
  await tap('Unselect Favorite');
  // Taking the favorite back restores this board's own values, so nothing is staged and Continue
  // sleeps.
  await expect.poll(() => valueIn(phone, 'High Cooling Airflow')).toBe(before);
  await expect(byId('Continue')).toBeDisabled();

  await tap('Open Favorite Settings');
  // The two labels are close: `Close Attic 1` deletes that favorite after a Yes, while plain
  // `Close` shuts the list.
  await tap(labelled('Close Attic 1'));
  await tap('Yes');
  await tap(labelled('Close'));
  // The list is opened a second time to see that the favorite is really gone and not just taken
  // off the open list.
  await tap('Open Favorite Settings');
  await expect(see('No saved favorites for this model.')).toBeVisible();
});

test("a favorite's impossible choice is still warned of in the summary", async ({ phone }) => {
  // Recipe 10 is the one the board below shares, so the favorite is offered for it. Orientation 7
  // is a choice the setting does not have.
  const favorite = JSON.stringify({ label: 'Odd', recipeNumber: 10, orientation: 7 });
  await phone.open('freshInstall');
  // The favorite is written straight to the phone's storage, and before the board is read, so that
  // it is there when the list of favorites opens.
  await phone.bench.run('writeFile', 'wrenchly/favorites/1.txt', favorite);
  await readSettings(phone, 'sameRecipe');
  // The order is the user's path: open the list, choose the favorite by its label, go on to the
  // summary.
  for (const text of ['Open Favorite Settings', 'Odd', 'Continue']) await phone.tap(text);
  await expect(phone.see('Summary of Changes')).toBeVisible();
  // The favorite is still accepted and reaches the summary; the warning there is what tells the
  // user of the bad value.
  await expect(phone.see(/^Setting is out of minimum/)).toBeVisible();
});

test('an older recipe is brought up to date, the list follows it, and a reset brings its defaults', async ({
  phone,
}) => {
  const { see, tap, byId } = phone;
  await phone.open('freshInstall');
  await readSettings(phone, 'twoStage');
  await expect(see('Recipe #: 10 | Version #: 3')).toBeVisible();
  await tap('Update Now');
  await expect(see('Successfully updated!')).toBeVisible();
  await tap('OK');
  await expect(see('Recipe #: 10 | Version #: 4')).toBeVisible();
  await tap(row(phone, 'High Cooling Airflow'));
  await expect(see('24')).toBeVisible();
  // Leaves the row without choosing, so that the reset below starts with no change of the test's
  // own.
  await tap('Cancel');

  await tap('Reset to Default');
  // Yes confirms the reset and Continue writes it. The other two taps wait for the summary and for
  // the success message, whose capital U sets it apart from the recipe update's `Successfully
  // updated!`.
  for (const text of ['Yes', 'Summary of Changes', 'Continue', 'Successfully Updated!']) await tap(text);
  // The board is read again, so the defaults checked next were written to it and are not just
  // shown.
  await readSettings(phone, 'twoStage');
  await expect.poll(() => valueIn(phone, 'High Cooling Airflow')).toBe('19');
  // The same board held Downflow before, so this value can come only from the reset.
  await expect.poll(() => valueIn(phone, 'Furnace Orientation')).toBe('Upflow / Horizontal');
  // With the defaults on the board there is nothing left to reset.
  await expect(byId('Reset to Default')).toBeDisabled();
});

test('a replacement board gets the old settings, also after the phone slipped off', async ({ phone, page }) => {
  const { bench, see, tap, goTo } = phone;
  await phone.open('freshInstall');
  await goTo('NFC Connect Menu');
  await tap('Replace Control Board');
  // The typing is passed as a function, so the helper decides when the serial number goes in and
  // can go on from there.
  await continueWithSerial(phone, () => page.getByPlaceholder('Enter Serial Number').fill('4023A71862'));
  await expect(see('Copy Settings From Old Board')).toBeVisible();
  // The wrong board is tried first: its recipe does not belong to the model of this serial number,
  // and its settings must not be taken over.
  await bench.set('board', 'modulating');
  await tap('Copy Settings From Old Board');
  await expect(see('Recipe on board does not match model number entered.')).toBeVisible();
  await tap('OK');

  // The right old board follows without the serial number being entered again, so the refusal must
  // leave the screen usable.
  await bench.set('board', 'twoStage');
  await tap('Copy Settings From Old Board');
  await expect(see('Summary of Changes')).toBeVisible();
  await expect(see('Downflow')).toBeVisible();
  // Only after the summary is shown may the spare take the old board's place. Swapped earlier, the
  // spare itself would be read as the source.
  await bench.set('board', 'spareMid');
  // Breaks off the write that the next two taps start.
  await bench.set('pullAwayAfter', 30);
  await tap('Continue');
  await tap('OK');
  await expect(see('An error occurred while writing to the NFC chip, please try again.')).toBeVisible();
  // Nothing is set up again before this tap: the settings read from the old board have to be kept
  // through the failed write.
  await tap('Retry');
  await expect(see('Successfully Updated!')).toBeVisible();

  // A fresh read of the spare proves that the second write was complete: it holds the serial
  // number entered and the old board's orientation and airflow.
  await readSettings(phone, 'spareMid');
  await expect(see('4023A71862')).toBeVisible();
  await expect.poll(() => valueIn(phone, 'Furnace Orientation')).toBe('Downflow');
  await expect.poll(() => valueIn(phone, 'High Cooling Airflow')).toBe('17');
});

test('each furnace gets a report of its own, with the note in it', async ({ phone, page }) => {
  const { see, tap, labelled, left } = phone;
  await phone.open('freshInstall');
  // Without a note the other button is used, and the text field stays untouched.
  const share = async (note?: string) => {
    const before = (await left('Shared files')).length;
    await tap(labelled('Share PDF'));
    if (note) await page.getByLabel('configurationText').fill(note);
    await tap(note ? 'Share With Notes' : 'Share Without Notes');
    // Exactly one file more: a report shared twice would fail here, and one that is still being
    // made is waited for.
    await expect.poll(() => left('Shared files')).toHaveLength(before + 1);
    const [file] = await left('Shared files');
    // Checks the name and that the report keeps to one page; the size may be any whole number of
    // kB.
    expect(file).toMatchObject({
      title: 'VivuravIroReport.pdf',
      detail: { note: expect.stringMatching(/^\d+ kB, 1 page$/) },
    });
    // Read only after the poll, so that the text belongs to the report just shared.
    return textOfSharedPdf(phone);
  };
  await readSettings(phone, 'lowNox');
  const entry = await share();
  await readSettings(phone, 'modulating');
  // The note has a sign that the report's text cannot show and 24 equal sentences, long enough to
  // need several lines.
  const deluxe = await share(`Filter replaced \u{1F642}. ${'Blower cleaned. '.repeat(24)}`);
  expect(entry).toContain('0524A20319');
  expect(entry).not.toContain('Filter replaced');
  // The first furnace's number must not turn up in the second report, nor the second's note in the
  // first.
  expect(deluxe).not.toContain('0524A20319');
  // The smiley comes out as question marks. One or more are accepted, since it takes two UTF-16
  // units in a JavaScript string; the text after it must go on unharmed.
  expect(deluxe).toMatch(/Filter replaced \?+\. Blower/);
  // A line may break between the two words, hence `\s+`. The count of 24 shows that no sentence
  // was lost where the note wraps.
  expect(deluxe.match(/Blower\s+cleaned\./g)).toHaveLength(24);
  await expect(see('Installation Settings')).toBeVisible();
});
