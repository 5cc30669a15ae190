/*
 * Checks the rules behind the dashboard's screens with tables of inputs and expected results, from
 * labels and addresses to faults, readings, cards and feature rows. No component is rendered; the
 * functions get plain values or records, cast from the few fields that a case needs. The setting
 * they share is luxon's zone and locale, fixed before the tests run.
 */
import { Settings } from 'luxon';
import type { AlertRecord, ProductRecord } from '@/server/connectedSystems/customerQueries';
import type { WallControlInfoRecord } from '@/server/connectedSystems/equipmentQueries';
import { lastUpdateLabel } from '../lastUpdate';
import { builtInRanges, isOutOfRange, isPlausible, readingsOf, zoneReadingsOf } from './conditions/readings';
import { unitContents } from './customer/cardContents';
import { productNumberError } from './customer/productNumberRules';
import { faultRow, sortedFaults } from './faults/faultRows';
import { featuresOf, isAllowed } from './product/featureLists';
import { getAddressString } from './search/addressText';

// Without a fixed zone and locale the expected times would depend on the machine that runs the
// tests.
Settings.defaultZone = 'America/New_York';
Settings.defaultLocale = 'en-US';

// In early March New York is still 5 hours behind UTC, so 19:07 becomes 02:07 PM. A text that
// isn't a date and a missing one are told apart.
test.each([
  ['2024-03-05T19:07:00Z', 'Last Updated: Tuesday March 05, 2024 02:07 PM EST'],
  ['yesterday', 'Last Updated: NO DATA'],
  [null, ''],
])('a report of %s', (dateTime, label) => expect(lastUpdateLabel(dateTime)).toBe(label));

// Without a city the street is dropped too, and just the state remains.
test.each([
  ['1 Elm', 'Dublin', 'OH', '1 Elm, Dublin, OH'],
  ['', 'Dublin', 'OH', 'Dublin, OH'],
  ['1 Elm', null, 'OH', 'OH'],
  ['1 Elm', null, '', undefined],
])('the address %s, %s, %s', (street, city, state, text) => expect(getAddressString(street, city, state)).toBe(text));

// 25 characters are still accepted, 26 aren't. The last text has 27 and yet doesn't get the
// message about length, so the check of its characters takes precedence.
test.each([
  ['', undefined],
  ['a-1'.padEnd(25, 'Z'), undefined],
  ['Z'.repeat(26), 'Model number cannot exceed 25 characters'],
  ['A. 1', 'No Space Allowed'],
  ['A_1'.repeat(9), 'Please enter a valid Model number'],
])('the model number "%s"', (text, error) => expect(productNumberError('modelNo', text)).toBe(error));

describe('faults', () => {
  const alert = (code: string, dateTime: string | null, isActive: string | null, more = {}) =>
    ({ dateTime, error: { code, isActive }, ...more }) as AlertRecord;
  // Frozen, so that a sort in place would throw instead of quietly reordering the list for the
  // other tests.
  const alerts = Object.freeze([
    alert('undated', null, 'false'),
    alert('old', '2024-03-01T05:00:00Z', 'true', { source: 'Furnace', occurrenceCount: 0 }),
    alert('new', '2024-03-05T19:07:00Z', null),
  ]) as AlertRecord[];

  // Without a category the newest comes first and the undated last. A null isActive puts "new" in
  // neither category.
  test.each([
    [undefined, ['new', 'old', 'undated']],
    ['ACTIVE', ['old']],
    ['HISTORY', ['undated']],
  ] as const)('of the category %s', (category, codes) => {
    expect(sortedFaults(alerts, category).map(({ error }) => error?.code)).toEqual(codes);
  });

  test("what an alert doesn't tell is left out", () => {
    const told = [alerts[1] as AlertRecord, alert('odd', '1 March', 'true')];
    // A count of 0 is shown as "0", unlike a missing one. 05:00 UTC is midnight in New York, and a
    // missing source is replaced by the second argument.
    expect(told.map((each) => faultRow(each, 'Wall Control'))).toMatchObject([
      { createDate: '03/01/2024', createTime: '12:00 AM EST', source: 'Furnace', occurence: '0' },
      { createDate: '', createTime: '', source: 'Wall Control', occurence: '' },
    ]);
  });
});

describe('readings', () => {
  const zone = { heatTo: 68, coolTo: 75, indoorTemp: 70, relativeHumidity: 41 };
  const info = (changes = {}) =>
    ({ outdoorTemp: 30, outdoorHumidity: 80, indoorHumidity: 40, zones: [zone], ...changes }) as WallControlInfoRecord;

  test('0 is a reading; nothing, and what lies outside its range, is none', () => {
    // Numbers in text form count as well. The upper bound belongs to the range: 160 passes, 160.1
    // doesn't.
    const values = [0, '-150', 160, 160.1, null, undefined, '', 'warm'];
    expect(values.filter((value) => isPlausible(value, builtInRanges.outdoorTemperature))).toEqual([0, '-150', 160]);
  });

  // The zone's humidity is 41 and the one beside the zones 40, so the expected numbers show which
  // source a kind reads.
  test.each([
    ['ECOBEE', [30, 70, 80, 40]],
    ['ECOBEE_NI', [70, 40]],
    ['SOLVANE', [30, 41]],
    ['VELMORA_ELT', [30, 70, 41]],
    ['NEW', [30, 70, 40]],
  ])('of the kind %s', (kind, values) => expect(readingsOf(kind).map(({ read }) => read(info()))).toEqual(values));

  test.each([
    ['HVAC_HEAT', ['heatTo', 'actual']],
    ['HVAC_COOL', ['actual', 'coolTo']],
    [undefined, ['heatTo', 'actual', 'coolTo']],
  ])('of a zone in the mode %s', (userSetting, labels) => {
    expect(zoneReadingsOf(info({ userSetting })).map(({ label }) => label)).toEqual(labels);
  });

  // One zone outside its range is enough to warn, here the second with its heatTo of 10. Without
  // zones there is no warning, even at 999 degrees outdoors.
  test.each([
    [{ outdoorTemp: null }, false],
    [{ outdoorHumidity: undefined }, true],
    [{ zones: [zone, { ...zone, heatTo: 10 }] }, true],
    [{ zones: [], outdoorTemp: 999 }, false],
  ])('the warning with %j', (changes, warns) => expect(isOutOfRange(info(changes), builtInRanges)).toBe(warns));
});

// An empty PLC text isn't the same as "false": for VELMORA_ELT it gives quietView in place of
// update.
test.each([
  ['ECOBEE', 'true', { action: 'view', showsAlerts: true, isForeign: false }],
  ['ECOBEE', 'false', { action: 'update', showsAlerts: false, isForeign: true }],
  ['ECOBEE_NI', 'true', { action: 'none', showsAlerts: false, isForeign: false }],
  ['SOLVANE', 'false', { action: 'view', showsAlerts: true, isForeign: false }],
  ['VELMORA_ELT', 'false', { action: 'update', showsAlerts: false, isForeign: false }],
  ['VELMORA_ELT', '', { action: 'quietView', showsAlerts: false, isForeign: false }],
])('the card of a unit of the kind %s with PLC "%s"', (systemType, isPlcEquipped, contents) => {
  expect(unitContents({ systemType, isPlcEquipped } as ProductRecord, 'nikeSmart')).toEqual(contents);
});

describe("a dashboard's rows", () => {
  // One switch sets both flags, so a case tests them together.
  const rows = (type: string, systemType: string, isOn: boolean) =>
    featuresOf({ type, systemType, isEnrolled: isOn, hasReports: isOn });

  // With both flags off, VELMORA_ELT still keeps runtimeReports, and the kind NEW, which the lists
  // don't know, keeps energyEvents.
  test.each([
    ['Wall Control', 'ECOBEE', true, 'configuration runtimeReports'],
    ['Wall Control', 'ECOBEE', false, 'configuration'],
    ['Wall Control', 'ECOBEE_NI', false, ''],
    ['Wall Control', 'VELMORA_ELT', false, 'status entryTierConfiguration runtimeReports comfortProfiles'],
    ['Wall Control', 'SOLVANE', false, 'status systemInfo configuration notifications comfortProfiles'],
    ['Wall Control', 'NEW', false, 'status systemInfo configuration notifications comfortProfiles energyEvents'],
    ['Indoor Unit', 'ECOBEE', true, 'status'],
    ['Outdoor Unit', 'ECOBEE_NI', true, 'status equipmentInfo configuration history'],
  ])('%s of the kind %s, enrolled and reporting: %s', (type, kind, isOn, ids) => {
    expect(
      rows(type, kind, isOn)
        .map(({ id }) => id)
        .join(' '),
    ).toBe(ids);
  });

  test.each([
    ['viewStatus', 'status systemInfo notifications energyEvents'],
    ['viewConfig', 'configuration notifications comfortProfiles'],
    ['editConfig', 'configuration notifications'],
  ])('that %s alone opens', (permission, ids) => {
    // The computed key comes last and overrides its false, which leaves exactly one permission
    // granted. The notifications need none, so they turn up in each case.
    const allowed = { viewStatus: false, viewConfig: false, editConfig: false, [permission]: true };
    const open = rows('Wall Control', 'SOLVANE', true).filter((row) => isAllowed(row, allowed));
    expect(open.map(({ id }) => id).join(' ')).toBe(ids);
  });
});
