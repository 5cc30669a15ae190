/*
 * Runs the app's runtime reports against the simulated server and checks three things: what the
 * chart draws, what the query asks for, and how the screen turns. A test opens a customer's report
 * settings, runs the report and reads lines, lanes and tooltip by their test ids. `server.set`
 * changes how later queries are answered, so it has to come before the tap that sends one. The
 * last test leaves the phone helpers and works the bench page, where the app sits in a frame.
 */
import { expect, type Phone, test } from './fixtures.ts';
import { changeHouse, sent } from './steps/customers.ts';
import { openReportSettings, pickHoursAgo, runReport, touchChart } from './steps/remote.ts';

/**
 * A path with an empty `d` draws nothing, so it is left out and the count covers only lines that
 * have data.
 */
const lines = (phone: Phone) => phone.page.locator('path[data-testid^="line "]:not([d=""])');
/**
 * Undefined when the attribute is absent, which is what a closed report must come back to.
 */
const orientation = (phone: Phone) => phone.page.evaluate(() => document.documentElement.dataset.orientation);

test('a temperature report shows lanes over lines, follows the finger and takes a new start', async ({
  phone,
  server,
  page,
}) => {
  await phone.open();
  await openReportSettings(phone, 'Holloway');
  await phone.tap('Cool Setpoint');
  await runReport(phone);
  expect(await orientation(phone)).toBe('landscape');
  await expect(phone.byId('laneChart').locator('text')).toHaveCount(7);
  await expect(lines(phone)).toHaveCount(3);
  await expect(phone.see(/^Data after/)).toBeHidden();

  await touchChart(phone, 0.3);
  // The readings follow the time without a gap, one for each of the three lines, as in "PM70 °F68
  // °F41 °F".
  await expect(phone.byId('tooltip')).toHaveText(/[AP]M(\d+ °F){3}$/);
  await touchChart(phone, 0.61); // the sensor outside had failed
  await expect(phone.byId('tooltip')).toContainText('no data');
  await page.mouse.up();

  await phone.tap(phone.byId('report start'));
  // Minus five hours ago lies in the future. The query must then still start before its end, 30 *
  // 60,000 ms or half an hour earlier.
  await pickHoursAgo(phone, -5); // beyond the limit
  // The first query came from running the report; the second, at index 1, belongs to the new
  // start.
  await expect.poll(() => sent(server, 'queryRuntimeReportBySerialNo')).toHaveLength(2);
  const { params } = (await sent(server, 'queryRuntimeReportBySerialNo'))[1];
  expect(Date.parse(params.endDate) - Date.parse(params.startDate)).toBe(30 * 60_000);
  await expect(lines(phone)).toHaveCount(3);

  await server.set({ faults: [{ operation: 'queryRuntimeReportBySerialNo' }] });
  await phone.tap(phone.byId('report start'));
  await pickHoursAgo(phone, 8);
  await expect(phone.see(/^An error has occurred/)).toBeVisible();
  // After a failed query the old lines and lanes must go, or they would pass for the new period.
  await expect(lines(phone)).toHaveCount(0);
  await expect(phone.byId('laneChart')).toHaveCount(0);

  await phone.tap('Close Report');
  await expect.poll(() => orientation(phone)).toBeUndefined();
  // The tap before the report cleared this box, and closing the report must not tick it again.
  await expect(phone.labelled('Cool Setpoint')).not.toBeChecked();
});

test('an entry-level thermostat reports in its own unit, also when that is changed or unknown', async ({
  phone,
  server,
  page,
}) => {
  await phone.open();
  await openReportSettings(phone, 'Vasquez', 'Temperature Report', 'Flat 3');
  await runReport(phone);
  await expect(lines(phone)).toHaveCount(4);
  await expect(phone.byId('laneChart')).toHaveCount(0);
  await touchChart(phone, 0.3);
  await expect(phone.byId('tooltip')).toHaveText(/M(\d\d? °C){4}$/);
  await page.mouse.up();
  await phone.tap('Close Report');
  await expect.poll(phone.route).toBe('Runtime Report Settings');

  await phone.back();
  // Changed after a report in °C, so the °F below shows that the unit is asked for anew.
  await changeHouse(server, { homeowner: 'changesUnit' });
  await phone.tap('Humidity Report');
  await runReport(phone);
  await expect(lines(phone)).toHaveCount(1);
  // It is the only line left, so it can't be switched off.
  await expect(phone.labelled(/^Indoor Humidity/)).toBeDisabled();
  await touchChart(phone, 0.3);
  // Two temperatures and a humidity, although only one line is drawn.
  await expect(phone.byId('tooltip')).toHaveText(/M(\d\d? °F){2}\d\d%$/);
  await page.mouse.up();

  // The status query first fails with an answer, then gets none at all. The hours differ so that
  // each pass picks a new start.
  for (const [hours, silent] of [
    [5, false],
    [4, true],
  ] as const) {
    await server.set({ faults: [{ operation: 'queryWallControlStatusBySerialNo', silent }] });
    await phone.tap(phone.byId('report start'));
    await pickHoursAgo(phone, hours);
    await touchChart(phone, 0.3);
    // With the unit unknown the degrees carry no letter, as in "PM70°68°45%".
    await expect(phone.byId('tooltip')).toHaveText(/M(\d\d?°){2}\d\d%$/);
    await page.mouse.up();
  }
});

test('a thermostat that goes by its ESN reports two days, and an empty report can be closed', async ({
  phone,
  server,
}) => {
  await phone.open();
  await openReportSettings(phone, 'Rivera');
  await runReport(phone);
  await expect(lines(phone)).toHaveCount(3);
  const [{ id, params }] = await sent(server, 'queryRuntimeReportBySerialNo');
  expect([id, (Date.parse(params.endDate) - Date.parse(params.startDate)) / 3_600_000]).toEqual(['E511893300275', 48]);
  await phone.tap(phone.byId('report end'));
  await pickHoursAgo(phone, 3); // a whole minute, whose record is the first one beyond the report
  await phone.settled();
  await expect(lines(phone)).toHaveCount(3);
  await expect(phone.see(/^Data after/)).toBeHidden();
  await phone.tap('Close Report');

  await server.set({ reportRecords: 1000 });
  await runReport(phone);
  await expect(phone.see(/^Data after/)).toBeVisible();
  await phone.tap('Close Report');
  await server.set({ reportRecords: null });
  await runReport(phone);
  await expect(lines(phone)).toHaveCount(0);
  // This query is never answered, and the report must close all the same.
  await server.set({ faults: [{ operation: 'queryRuntimeReportBySerialNo', silent: true }] });
  await phone.tap(phone.byId('report end'));
  await pickHoursAgo(phone, 3);
  await phone.tap('Close Report');
  await expect.poll(phone.route).toBe('Runtime Report Settings');
});

test('the bench turns its frame for a report, and shows what a remote test runs', async ({ phone, server, page }) => {
  await server.set({ activationTakes: 0 });
  await phone.open();
  await page.setViewportSize({ width: 1600, height: 900 });
  await page.goto(server.address);
  // From here the app runs inside the bench's frame, out of reach of the phone helpers, so it
  // needs a `tap` of its own.
  const app = page.frameLocator('#app');
  const tap = async (...texts: string[]) => {
    for (const text of texts) await app.getByText(text, { exact: true }).filter({ visible: true }).last().click();
  };
  await app.getByLabel('headerConfig').last().waitFor();
  // Frame 0 is the page itself and frame 1 the app. The wait above makes sure that the app is up
  // before its `bench` is called.
  await page.frames()[1]?.evaluate("bench.run('open', 'CustomerSearch', { companyType: 'DCR' })");
  await app.getByLabel('Serial number, name, or address', { exact: true }).last().fill('Holloway');
  await page.keyboard.press('Enter');
  await app.getByTestId('customer').click();
  await app.getByTestId('card Wall Control').getByRole('button', { name: 'View All', exact: true }).click();

  await tap('Test Equipment', 'OK', 'AC', 'START TEST');
  await expect(page.getByRole('list', { name: 'Running' })).toHaveText('AC, stage 2');
  await tap('Exit Diagnostics');
  await expect(page.getByRole('list', { name: 'Running' })).toHaveText('off');
  // The list of tests must be back before the next "Exit Diagnostics", which leaves another screen
  // than the first one.
  await app.getByText('Humidifier', { exact: true }).waitFor();

  await tap('Exit Diagnostics', 'Runtime Reports', 'Temperature Report', 'Run and Open Report');
  // The frame's width goes from 390 to 844 pixels for the report, and back when it closes.
  await expect(page.locator('#app')).toHaveCSS('width', '844px');
  await tap('Close Report');
  await expect(page.locator('#app')).toHaveCSS('width', '390px');
});
