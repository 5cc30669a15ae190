/** What the shared parts do that only a real browser shows: places on the screen, focus and fingers. */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './fixtures.ts';
import { readSettings } from './steps/controlBoards.ts';

/**
 * Matches the whole name with its case, since Playwright would otherwise accept any button whose
 * name merely contains the text.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const focused = (page: Page) => page.evaluate(() => document.activeElement?.textContent);
/**
 * The fields of a DOMRect are getters on its prototype and would be lost on the way out of the
 * browser, so toJSON copies them into a plain object first. The numbers are CSS pixels from the
 * top left of the viewport.
 */
const placeOf = (found: Locator) => found.evaluate((element): DOMRect => element.getBoundingClientRect().toJSON());

test('dialogs keep typing and focus in order, and a double tap reaches nothing beneath them', async ({
  phone,
  page,
  server,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await page.goto(`${server.address}/app?gallery=Dialogs&brand=ostrel`);
  const dialogs = page.getByRole('dialog');

  await button(page, 'One line of text').click();
  const field = page.getByRole('textbox');
  await field.fill('Harmon');
  // Home puts the caret before "Harmon". A field that moved the caret to the end at each key would
  // not end up with "My Harmon".
  await field.press('Home');
  await page.keyboard.type('My ');
  await expect(field).toHaveValue('My Harmon');
  await button(page, 'Cancel').click();

  // Opened by key so that focus starts on this button, which has to have it again after Escape.
  await button(page, 'Dark card').press('Enter');
  await expect(button(page, 'Close Job')).toBeVisible();
  // The dialog itself holds the focus at first, and one Tab then leads to Cancel.
  await expect(page.getByRole('dialog', { name: /job/i }).and(page.locator(':focus'))).toBeVisible();
  await page.keyboard.press('Tab');
  await expect.poll(() => focused(page)).toBe('Cancel');
  await page.keyboard.press('Escape');
  await expect(dialogs).toHaveCount(0);
  await expect.poll(() => focused(page)).toBe('Dark card');

  await button(page, 'Twenty lines').click();
  // The second tap may land when the dialog has already gone. If it reached a button beneath,
  // another dialog would open and the count would not be 0.
  await phone.doubleTap(button(page, 'Continue'));
  await expect(dialogs).toHaveCount(0);
});

test('a list at the bottom of a page opens upwards, and a finger moves the slider step by step', async ({
  phone,
  server,
  page,
}) => {
  const { byId } = phone;
  await page.goto(`${server.address}/app?gallery=Inputs`);
  const box = page.getByText('Select Tonnage').last();
  await box.scrollIntoViewIfNeeded();
  await box.click();
  const rows = page.getByRole('option');
  await expect(rows.first()).toBeVisible();
  // A trial click does all the checks of a click except the click itself, so a row that is covered
  // by something else fails here.
  for (const row of await rows.all()) await row.click({ trial: true });
  const [row, below] = [await placeOf(rows.last()), await placeOf(box)];
  expect(row.bottom, 'the list covers its box').toBeLessThanOrEqual(below.top);
  await rows.first().click();

  await page.getByRole('tab', { name: 'Slider' }).click();
  const { x, y } = await placeOf(byId('SliderView').first());
  const client = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    client.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x: x + 30, y: y + 24 });
  // Twenty moves of 5 pixels make 100 in all, yet the slider may report its value once.
  for (let down = 5; down <= 100; down += 5) await touch('touchMove', { x: x + 30, y: y + 24 + down });
  await touch('touchEnd');
  await expect(page.getByText('Value 16, reported 1 times')).toBeVisible();
});

test('on the narrowest phones a button breaks no word, and none is cut off', async ({ phone, server, page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await page.goto(`${server.address}/app?gallery=Dialogs`);
  await button(page, 'Serial number').click();
  // A label broken over two lines would be higher than 20 pixels.
  expect((await placeOf(phone.see('Continue'))).height, 'one line').toBeLessThan(20);

  await phone.open();
  await readSettings(phone, 'sameRecipe');
  expect((await placeOf(phone.see('+ Save to Favorites'))).right).toBeLessThanOrEqual(320);
});
