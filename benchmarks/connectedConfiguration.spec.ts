/** What reading and saving a configuration asks the servers for. */
import { expect, test } from '../e2e/fixtures.ts';
import { choose, openConfiguration, save, startRapidMode } from '../e2e/steps/configuration.ts';
import { openDashboard, operations, sent } from '../e2e/steps/customers.ts';
import { figure } from './figure.ts';

test('configurations', async ({ phone, server, page }) => {
  /** Counts the requests that the steps cause, those of the two minutes after them included. */
  async function count(name: string, atMost: number, steps: () => Promise<unknown>) {
    await phone.settled();
    await server.clearLog();
    await steps();
    await phone.settled();
    // Moves the page's clock on so that timers due within two minutes fire at once. This needs the
    // clock installed below, before the phone opens.
    await page.clock.fastForward(120_000);
    await phone.settled();
    figure(`${name}: requests`, (await operations(server)).length, atMost);
  }

  await server.set({ activationTakes: 0, changeShowsAfter: 0 });
  await page.clock.install();
  await phone.open();
  await openDashboard(phone, 'Holloway', 'Wall Control', 'Upstairs');
  await count('Opening a configuration', 1, () => phone.tap('Configuration'));
  // `count` clears the log only when it starts, so the log still holds the opening just measured.
  figure('… and edit documents', (await server.requests('edit-config')).length, 1);
  // Choosing happens outside `count`, which then waits and clears the log. The figure is that of
  // saving alone.
  await choose(phone, 'Deadband', '4');
  await count('Saving it', 8, () => save(phone));
  await choose(phone, 'Deadband', '5');
  // The value chosen just before is given up, so nothing may go to the server, not even in the two
  // minutes after.
  await count('Cancelling', 0, () => phone.tap('cancel'));

  await openConfiguration(phone, 'Baptiste');
  await startRapidMode(phone);
  await choose(phone, 'Fan Runtime', '20');
  await count('Saving on a co-branded thermostat', 11, () => save(phone));
  // Read from the log of the save above and therefore part of its 11 requests. It must be exactly
  // one: none at all would meet a mere limit.
  expect(await sent(server, 'DisconnectCommand')).toHaveLength(1);

  await openDashboard(phone, 'Vasquez');
  await count('Opening an entry-level configuration', 3, () => phone.tap('Configuration'));
  await choose(phone, 'Mode', 'Cool');
  await count('Saving it, with an accessory', 5, () => save(phone));
});
