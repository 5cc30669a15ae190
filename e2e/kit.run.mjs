/** What the shared parts do that only a real browser shows: places on the screen, focus and fingers. */
import assert from 'node:assert/strict';

/**
 * The exact name keeps apart buttons whose names merely contain it.
 */
const button = (page, name) => page.getByRole('button', { name, exact: true });
/**
 * With nothing focused the active element is the body, so this would give the whole page's text
 * and the comparison would fail.
 */
const focused = (page) => page.evaluate(() => document.activeElement.textContent);

export const runs = [
  {
    name: 'kit: dialogs keep typing and focus in order, and a double tap reaches nothing beneath them',
    path: '/app?gallery=Dialogs&brand=ostrel',
    width: 360,
    height: 640,
    async steps({ page }) {
      const dialogs = page.getByRole('dialog');

      await button(page, 'One line of text').click();
      const field = page.getByRole('textbox');
      await field.fill('Harmon');
      // The caret goes to the front and the keys then come one by one. If the caret jumped to the
      // end after a key, the result would not be `My Harmon`.
      await field.press('Home');
      await page.keyboard.type('My ');
      assert.equal(await field.inputValue(), 'My Harmon');
      await button(page, 'Cancel').click();

      // Opened by keyboard, so the button has the focus that closing must give back to it.
      await button(page, 'Dark card').press('Enter');
      await button(page, 'Close Job').waitFor();
      // The dialog itself has to hold the focus before Tab is pressed; only then is Cancel the
      // next stop.
      await page.getByRole('dialog', { name: /job/i }).and(page.locator(':focus')).waitFor();
      await page.keyboard.press('Tab');
      assert.equal(await focused(page), 'Cancel');
      await page.keyboard.press('Escape');
      await dialogs.waitFor({ state: 'detached' });
      assert.equal(await focused(page), 'Dark card');

      await button(page, 'Twenty lines').click();
      // The first click closes the dialog and the second falls on the place where it was. A dialog
      // left or opened there would be counted.
      await button(page, 'Continue').dblclick();
      assert.equal(await dialogs.count(), 0);
    },
  },
  {
    name: 'kit: a list at the bottom of a page opens upwards, and a finger moves the slider step by step',
    path: '/app?gallery=Inputs',
    async steps({ page }) {
      const box = page.getByText('Select Tonnage').last();
      await box.scrollIntoViewIfNeeded();
      await box.click();
      const rows = page.getByRole('option');
      // A trial click checks that the row can be reached and is not covered, but does not press
      // it, so the list stays open for the next one.
      for (const row of await rows.all()) await row.click({ trial: true });
      const [row, below] = [await rows.last().boundingBox(), await box.boundingBox()];
      // `y` grows downwards: the bottom edge of the last row may touch the top of the box but not
      // pass it.
      assert.ok(row.y + row.height <= below.y, 'the list covers its box');
      await rows.first().click();

      await page.getByRole('tab', { name: 'Slider' }).click();
      const { x, y } = await page.getByTestId('SliderView').first().boundingBox();
      // Raw touch events are sent through Chromium's own protocol, so this run needs a Chromium
      // browser.
      const client = await page.context().newCDPSession(page);
      const touch = (type, ...touchPoints) => client.send('Input.dispatchTouchEvent', { type, touchPoints });
      await touch('touchStart', { x: x + 30, y: y + 24 });
      // Twenty moves of 5 pixels, 100 in all, as a finger would make them, instead of one jump.
      for (let down = 5; down <= 100; down += 5) await touch('touchMove', { x: x + 30, y: y + 24 + down });
      await touch('touchEnd');
      // The value followed the finger, yet the twenty moves count as a single report.
      await page.getByText('Value 16, reported 1 times').waitFor();
    },
  },
];
