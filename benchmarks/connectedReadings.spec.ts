/** What the opening of each reading screen asks the servers for. */
import { test } from '../e2e/fixtures.ts';
import { operations } from '../e2e/steps/customers.ts';
import { entryLevel, schedule, zoned } from '../e2e/steps/readings.ts';
import { figure } from './figure.ts';

test('the reading screens', async ({ phone, server }) => {
  async function count(product: string, row: string, atMost = 1) {
    await phone.settled();
    await server.clearLog();
    await phone.tap(row);
    await phone.settled();
    figure(`${product}, ${row}: requests`, (await operations(server)).length, atMost);
    await phone.back();
  }

  await phone.open();
  await zoned(phone);
  for (const row of ['Status', 'System Information', 'Notifications', 'Comfort Profiles', 'Energy Events', schedule])
    await count('Wall control', row);

  await zoned(phone, 'Outdoor Unit');
  for (const row of ['Status', 'Equipment Information', 'Historical Data']) await count('Outdoor unit', row);

  await entryLevel(phone);
  // Each also asks for the unit of its temperatures, or for the equipment.
  for (const row of ['Status', 'Comfort Profiles', schedule]) await count('Entry-level thermostat', row, 2);
});
