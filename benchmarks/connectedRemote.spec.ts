/** What a runtime report asks the servers for. */
import { test } from '../e2e/fixtures.ts';
import { operations } from '../e2e/steps/customers.ts';
import { openReportSettings, pickHoursAgo, runReport } from '../e2e/steps/remote.ts';
import { figure } from './figure.ts';

test('a runtime report', async ({ phone, server }) => {
  await phone.open();
  await openReportSettings(phone, 'Holloway');
  // Lets requests of the settings screen arrive before the log is cleared, or they would count as
  // the report's.
  await phone.settled();
  await server.clearLog();
  await runReport(phone);
  await phone.settled();
  figure('Opening a report: requests', (await operations(server)).length, 1);

  // Without clearing again, the first report's request would be added to the one allowed for the
  // new end time.
  await server.clearLog();
  await phone.tap(phone.byId('report end'));
  await pickHoursAgo(phone, 3);
  await phone.settled();
  figure('A new end time: requests', (await operations(server)).length, 1);
});
