/** From the first start to the drawer, without a network and with an app that is too old. */
import type { Locator } from '@playwright/test';
import { developmentValues } from '../src/platform/buildConfiguration/developmentValues.ts';
import { expect, type Phone, test } from './fixtures.ts';
import { openDrawer } from './steps/account.ts';
import { searchDocuments } from './steps/literature.ts';

const titles = async ({ left }: Phone, list: string) => (await left(list)).map(({ title }) => title);

test('the drawer leads everywhere and back home, and storage outlives a new start', async ({ phone }) => {
  const { see, tap, type, byId, back } = phone;
  // A locator is looked up anew at each use, so this one still works after the restart below.
  const beta = byId('betaToggle');
  await phone.open('activeDealer');
  for (const entry of ['Literature Lookup', 'Store Locator']) {
    await openDrawer(phone);
    await tap(byId('drawerButton').filter({ hasText: entry }));
    await expect.poll(phone.route).toBe(entry);
  }
  await back();
  await expect.poll(phone.route).toBe('Home');
  // The single `back` above has already emptied the stack, although two screens were opened from
  // the drawer. At Home there is nowhere further to go, hence false.
  expect(await back()).toBe(false);
  await expect.poll(() => titles(phone, 'Screen views')).toEqual(['Home', 'Store Locator', 'Literature Lookup']);

  await openDrawer(phone);
  await tap('Version Details');
  await tap(beta);
  // A wrong password comes first, to show that the prompt stays open and takes a second attempt.
  await type('Enter Password:', 'probe');
  await tap('Submit');
  await expect(see('The password is incorrect')).toBeVisible();
  await type('Enter Password:', String(developmentValues.BETA_ACCESS_CODE));
  await tap('Submit');
  await expect(beta).toBeChecked();

  // Both the signed-in user and the beta switch must come back from storage, since nothing is
  // entered again after this start.
  await phone.restart();
  await openDrawer(phone);
  await expect(see('Dana Whitfield')).toBeVisible();
  await tap('Version Details');
  await expect(beta).toBeChecked();
});

test('a second tap while the drawer moves, or just after, does nothing', async ({ phone, page }) => {
  // The clock must be installed before the app opens, or timers that the app sets while starting
  // would run on real time.
  await page.clock.install();
  await phone.open('activeDealer');
  await phone.goTo('My jobs');
  /** Whether a finger reaches a control where it has tapped, 450 ms later. */
  const isExposedAfter = async (button: Locator) => {
    // A trial click waits until the button is visible, at rest and able to receive events, but
    // doesn't press it. The box measured below is then its resting place.
    await button.click({ trial: true });
    // `pauseAt` needs a moment that is still ahead, hence the extra second. From there time stands
    // still, so the 450 ms after the press are exact.
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000);
    // Measured before the press, because the press may move or remove the button.
    const { x = 0, y = 0, width = 0, height = 0 } = (await button.boundingBox()) ?? {};
    await button.click();
    await page.clock.runFor(450);
    const isExposed = await page.evaluate(
      (place) => {
        // The installed clock drives timers, not the browser's own animations, so each of those is
        // put at 450 ms by hand to match.
        for (const move of document.getAnimations()) move.currentTime = 450;
        // Takes the topmost element at the tapped point and looks upwards for a control. A box at
        // x 10 with width 40 is probed at x 30. No element or no control there gives false.
        return Boolean(document.elementFromPoint(...place)?.closest('button, a, [role=button]'));
      },
      [x + width / 2, y + height / 2] as const,
    );
    // Time must run again, or the app would stay frozen for the next call and its trial click.
    await page.clock.resume();
    return isExposed;
  };
  // This press opens the drawer and the next one closes it, so the order of the two matters.
  expect(await isExposedAfter(phone.labelled('headerConfig'))).toBe(false);
  expect(await isExposedAfter(page.getByRole('button', { name: 'Close', exact: true }))).toBe(false);
});

test('the second tap of a double tap never presses what the first has put in its place', async ({ phone, page }) => {
  const { see, tap, type, labelled, byId, goTo, doubleTap, still, route } = phone;
  await phone.open('activeDealer');
  await goTo('Create Account');
  await type('First Name', 'Jo');
  await tap('Terms & Conditions');
  // The first tap leaves the terms for the form, which may have a back button in the same place.
  // Had the second tap pressed that, the typed name would be lost.
  await doubleTap(labelled('Go back'));
  await still();
  await expect(labelled('First Name'), 'what was typed').toHaveValue('Jo');
  await doubleTap(see('Cancel'));
  await still();
  // The drawer may exist in the page while shut, so the check is on the viewport and not on
  // presence.
  await expect(byId('drawerSignInOutButton'), 'the drawer').not.toBeInViewport();
  expect(await route()).toBe('Home');

  await goTo('My jobs');
  // `all` takes the list as it stands now, so every job must already be on the screen. Opening
  // them brings out their buttons.
  for (const title of await byId('accordionTestId').all()) await tap(title);
  await doubleTap(byId('myjobsBtn').first());
  await still();
  // An array checks the number of buttons and their order as well as their texts.
  await expect(byId('myjobsBtn')).toHaveText(['Close Job', 'Open Job']);

  await goTo('Store Locator');
  await doubleTap(byId('favoriteId').first());
  await still();
  // Empty means that the second tap hit no link that dials or opens a page, whatever moved under
  // the finger.
  expect(await titles(phone, 'Opened addresses'), 'calls').toEqual([]);

  await goTo('Connection Instructions');
  await doubleTap(see('My Thermostat Is Not Blinking Blue'));
  await still();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await searchDocuments(phone, 'a');
  await tap(byId('filtersButton'));
  await tap('Type');
  await doubleTap(see('More'));
  await still();
  await expect(see('Less')).toBeVisible();
  // `More` unfolds further choices where it stood itself. A checked box would mean that the second
  // tap had landed on one of them.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0);
});

test('a lost network is told once, and an outdated app stays blocked', async ({ phone, server, page }) => {
  const { bench, see, tap, back } = phone;
  await phone.open('onboardedGuest');
  await bench.set('network', false);
  await tap('OK');
  await expect(see('Kelvo app is offline.')).toBeVisible();
  await bench.set('network', true);
  await expect(see('Kelvo app is offline.')).toBeHidden();

  // The server now demands a version far above the app's own. The app is restarted so that it
  // meets the new demand.
  await server.set({ lowestVersion: '99.0.0' });
  await phone.restart();
  await expect(see('Update Now')).toBeVisible();
  // Tries the two usual ways out of a dialog, a click beside it and `back`. The prompt has to
  // survive both, and also its own button, which opens the store address but leaves the app
  // blocked.
  await page.mouse.click(10, 10);
  await back();
  await tap('Update Now');
  await expect(see('Update Now')).toBeVisible();
  expect((await titles(phone, 'Opened addresses'))[0]).toMatch(/id=com\.example\.velmora$/);
});
