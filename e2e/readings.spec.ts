/** The screens that show how a customer's system behaves. */
import { expect, test } from './fixtures.ts';
import { changeHouse, sent } from './steps/customers.ts';
import { coBranded, entryLevel, schedule, zoned } from './steps/readings.ts';

test('the status of an indoor unit with an impossible temperature', async ({ phone, server }) => {
  await phone.open();
  await coBranded(phone, 'Indoor Unit');
  // Set between opening the unit and tapping Status, so that the status query is hit. It fails
  // once, and Retry gets the answer.
  await server.set({ faults: [{ operation: 'queryIduStatusBySerialNo', times: 1 }] });
  await phone.tap('Status');
  await phone.tap('Retry');

  await expect(phone.see(/^Invalid data reading from the thermostat/)).toBeVisible();
  await expect(phone.byId('row Return Air Temperature')).toHaveText(/--°F$/);
  // Delta T is the difference between return and supply air, so without a valid return temperature
  // it has no value either. The supply temperature keeps its number.
  await expect(phone.byId('row Delta T')).toHaveText(/--°F$/);
  await expect(phone.byId('row Supply Air Temperature')).toHaveText(/\d °F$/);
  await expect(phone.byId('row Dissipation Status')).toHaveText(/-$/);
});

test('status, information and counters of an outdoor unit', async ({ phone }) => {
  await phone.open();
  await zoned(phone, 'Outdoor Unit');
  await phone.tap('Status');
  // A row's text begins with its label, so the patterns here are tied to the end only.
  await expect(phone.byId('row Static Pressure')).toHaveText(/0\.42$/);
  await expect(phone.byId('row Suction Pressure')).toHaveText(/118 PSIG$/);
  await expect(phone.byId('row Refrigerant Type')).toHaveText(/R-454B$/);
  await phone.back();
  await phone.tap('Equipment Information');
  await expect(phone.byId('row Outdoor Unit Type')).toHaveText(/Heat Pump$/);
  await phone.back();
  await phone.tap('Historical Data');
  await expect(phone.byId('row Defrost Cycles')).toHaveText(/412$/);
  await expect(phone.byId(/^row /).first()).toHaveText(/^Last Updated:\d{4}-/);
  // Comes after the checks that wait for rows, because a count of 0 would also be true of a screen
  // that is still empty.
  await expect(phone.byId('row High Vent Cycles')).toHaveCount(0);
});

test('on a Saturday one row of a zone is on; during a hold it is the hold', async ({ phone, server }) => {
  // On the phone, one zone further west, it is still before eight.
  await server.set({ thermostatClock: '2026-03-07T08:45' });
  await phone.open();
  await zoned(phone);
  await phone.tap(schedule);
  await phone.tap('Zone1');
  // A list with one text demands exactly one match. The parts of a row follow each other without
  // spaces: name, ON, start.
  await expect(phone.byId('period on')).toHaveText(['WakeON8:00 AM']);
  await expect(phone.byId('setting hold')).toHaveText('Hold---');
  // Closes the first zone again, so that the rows found next belong to Zone3 alone.
  await phone.tap('Zone1');
  await phone.tap('Zone3');
  // The hold takes the place of the scheduled period: no other row may be marked as on.
  await expect(phone.byId('period on')).toHaveText(['HoldONUNTIL 6:30 PM']);
  await expect(phone.byId('setting hold')).toHaveText('Hold66 °F78 °Fauto');
});

test('notifications are filtered, and stay when the network goes', async ({ phone }) => {
  await phone.open();
  await zoned(phone);
  await phone.tap('Notifications');
  await expect(phone.byId('notification')).toHaveCount(12);
  await phone.tap('Show All');
  await phone.tap('Urgent');
  // Exactly these three, in this order, out of the twelve.
  await expect(phone.byId('notification')).toHaveText([/^URGENT178/, /^URGENT179/, /^URGENT186/]);

  await phone.back();
  // The screen was left before the network went, so what it shows next must have been kept. All
  // twelve are back, without the Urgent filter.
  await phone.bench.set('network', false);
  await phone.tap('OK');
  await phone.tap('Notifications');
  await expect(phone.see('Retry')).toBeVisible();
  await expect(phone.byId('notification')).toHaveCount(12);
  await expect(phone.see('Last Updated NO DATA')).toBeVisible();

  await phone.bench.set('network', true);
  await phone.tap('Retry');
  // Matches a weekday, such as "Monday ", in place of NO DATA.
  await expect(phone.see(/^Last Updated \w+day /)).toBeVisible();
  await expect(phone.see('Retry')).toBeHidden();
});

test("energy events in the phone's time, and a wall control's comfort profiles", async ({ phone, server }) => {
  await server.set({ thermostatClock: '2026-01-05T12:00' });
  await phone.open();
  await zoned(phone);
  await phone.tap('Energy Events');
  // The event passes midnight, from 9:30 PM to 12:15 AM, and is shown with one date.
  await expect(phone.byId('energyEvent').nth(1)).toHaveText(
    'Cold Snap Reserve01/07/2026Start Time: 9:30 PMEnd Time: 12:15 AM',
  );
  // Also proves that the events were asked for only once, with both the serial number and the
  // dealer.
  expect(await sent(server, 'queryScheduledVppEventsBySerialNo')).toEqual([
    { serialNumber: '2419W004417', dealerId: '104233' },
  ]);

  await phone.back();
  await phone.tap('Comfort Profiles');
  await phone.tap('Vacation');
  // The whole text is the label, so this row has no value.
  await expect(phone.byId('row Humidifier Mode')).toHaveText('Humidifier Mode');
  await expect(phone.byId('row Humidification Target')).toHaveText(/25%$/);
  await expect(phone.byId('row Cooling Ventilator Max Speed')).toHaveText(/Low$/);
});

test('an entry-level thermostat in °C: status, profiles, and a week that follows the clock', async ({
  phone,
  server,
}) => {
  // A Monday at 7:00, one hour into the period that starts at 6:00 AM.
  await server.set({ thermostatClock: '2026-03-02T07:00' });
  await phone.open();
  await entryLevel(phone);
  await phone.tap('Status');
  await expect(phone.byId('row System Type')).toHaveText(/Dual Fuel$/);
  await expect(phone.byId('row Temperature Unit Format')).toHaveText(/°C$/);
  await phone.back();
  await phone.tap('Comfort Profiles');
  await phone.tap('Away');
  await expect(phone.byId(/^row /)).toHaveText(['Heat To17.5°C', 'Cool To27°C']);
  await phone.back();
  await phone.tap(schedule);
  await expect(phone.byId('period on')).toHaveText(['MondayWakeON6:00 AM']);

  await phone.back();
  // Eleven hours later on the same Monday, past the start of Home at 5:00 PM. The profiles fail
  // once at the same time.
  await server.set({
    thermostatClock: '2026-03-02T18:00',
    faults: [{ operation: 'queryVelmoraELTComfortProfile', times: 1 }],
  });
  await phone.tap(schedule);
  await expect(phone.see('Retry')).toBeVisible();
  // The day is opened before Retry, and its rows must be there without another tap once the
  // profiles have come.
  await phone.tap('Monday');
  await phone.tap('Retry');
  await expect(phone.byId('period on')).toHaveText(['HomeON5:00 PM']);
});

test('temperatures have the unit that the homeowner has changed to, or none while nobody knows', async ({
  phone,
  server,
}) => {
  await phone.open();
  await entryLevel(phone);
  await phone.tap('Comfort Profiles');
  await expect(phone.byId(/^row /)).toHaveText(['Heat To20.5°C', 'Cool To24°C']);
  await phone.back();
  // Each call switches the unit to the other one: here to °F, and at the next call back to °C.
  await changeHouse(server, { homeowner: 'changesUnit' });
  await phone.tap('Comfort Profiles');
  // 20.5 °C is 68.9 °F and becomes 69; 24 °C is 75.2 °F and becomes 75.
  await expect(phone.byId(/^row /)).toHaveText(['Heat To69°F', 'Cool To75°F']);
  await phone.back();
  await changeHouse(server, { homeowner: 'changesUnit' });
  await phone.tap(schedule);
  await phone.tap('Monday');
  await expect(phone.see('20.5°C')).toBeVisible();

  await phone.back();
  // Without "times" the fault lasts until the list is emptied below. The temperatures are then
  // shown with a bare degree sign, so nobody reads them in the wrong unit.
  await server.set({ faults: [{ operation: 'queryWallControlStatusBySerialNo' }] });
  await phone.tap('Comfort Profiles');
  await phone.see('Retry').waitFor();
  await expect(phone.byId(/^row /)).toHaveText(['Heat To20.5°', 'Cool To24°']);
  await changeHouse(server, { homeowner: 'changesUnit' });
  await server.set({ faults: [] });
  await phone.tap('Retry');
  await expect(phone.byId(/^row /)).toHaveText(['Heat To69°F', 'Cool To75°F']);
});

test('only an answer says that there are no schedules', async ({ phone, server }) => {
  // A locator looks nothing up until it is used, so it can be made before the app is open.
  const none = phone.see('No schedules have been configured by the homeowner');
  await phone.open();
  await entryLevel(phone, 'Flat 4');
  await server.set({ faults: [{ operation: 'queryVelmoraELTComfortProfile', times: 1 }] });
  await phone.tap(schedule);
  await expect(phone.see('Retry')).toBeVisible();
  // Checked once Retry is there, when the failed load is over; earlier the message could be
  // missing just because nothing had arrived.
  await expect(none).toBeHidden();
  await phone.tap('Retry');
  await expect(none).toBeVisible();
});
