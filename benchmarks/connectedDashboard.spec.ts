/** What the road from the customer search to a dashboard asks the servers for. */
import { expect, test } from '../e2e/fixtures.ts';
import { chooseSystem, openCustomer, operations, searchCustomers, sent, viewProduct } from '../e2e/steps/customers.ts';
import { figure } from './figure.ts';

test('a customer', async ({ phone, server, page }) => {
  /** Counts the requests to the connected systems that the steps cause. */
  async function count(name: string, atMost: number, steps: () => Promise<unknown>) {
    // Late answers to the step before are waited for and then cleared away, so that each figure
    // stands for its own steps.
    await phone.settled();
    await server.clearLog();
    await steps();
    await phone.settled();
    figure(`${name}: requests`, (await operations(server)).length, atMost);
  }
  const openFound = () => phone.tap(phone.byId('customer'));
  // Ends only when the message of completion shows, so a measured refresh has done its work before
  // the count is taken.
  async function refresh() {
    await phone.tap('Refresh');
    await phone.see(/^Data refresh has completed/).waitFor();
  }
  // The first minute makes the disconnection come due, and the poll waits until its command has
  // reached the server. The second minute brings out anything that would still follow it.
  async function aMinutePasses() {
    await page.clock.fastForward(60_000);
    await expect.poll(() => sent(server, 'DisconnectCommand')).not.toEqual([]);
    await page.clock.fastForward(60_000);
  }

  await server.set({ activationTakes: 0 });
  // Must come before the phone opens, so that the app's timers run on the clock that is moved on
  // later.
  await page.clock.install();
  await phone.open();
  await phone.goTo('CustomerSearch');
  const field = phone.labelled('Serial number, name, or address');
  await phone.tap(field); // a busy machine selects its text only later, and the next letter would replace it
  await count('Twelve letters typed and submitted', 1, async () => {
    await field.pressSequentially('June Hollowa');
    await phone.tap(phone.labelled('Search'));
  });

  await count('Opening a customer', 7, openFound);
  const asked = await operations(server);
  // A set would tell two equal objects apart, so they are compared as text. Seven requests, two of
  // them with the same content, give 7 - 6 = 1.
  figure('… of these twice', asked.length - new Set(asked.map((each) => JSON.stringify(each))).size, 0);
  figure('… without an id', asked.filter(({ variables }) => !variables.id).length, 0);
  figure('… and edit documents', (await server.requests('edit-config')).length, 1);
  figure('… and catalog look-ups for three models', (await server.requests(/catalog/)).length, 3);

  await count('A dashboard from its card', 0, () => viewProduct(phone));
  await phone.back();
  await count('Refresh', 8, refresh);
  await count('The minute after it', 1, aMinutePasses);
  // Both refreshes run outside `count`, so their own requests are cleared away. The limit stays at
  // 1, as after a single refresh: the two must not each leave a command behind.
  await refresh();
  await refresh();
  await count('The minute after two refreshes', 1, aMinutePasses);

  await count('Another system, over MQTT', 13, () => chooseSystem(phone, 'Upstairs'));
  await count('Another system, after three refreshes', 6, () => chooseSystem(phone, 'Main Floor'));

  // The search is repeated outside the count, and the same limit of 14 holds for the first opening
  // and for the second.
  for (const name of ['Opening a customer over MQTT', 'The same customer again']) {
    await searchCustomers(phone, 'Novak');
    await count(name, 14, openFound);
  }

  await openCustomer(phone, 'Lindgren');
  // The customer was opened before the count began, so the dashboard must get by with what that
  // opening fetched.
  await count("An entry-level thermostat's dashboard", 0, () => viewProduct(phone));
});
