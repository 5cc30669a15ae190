/*
 * Runs configurations through the real row, payload and permission code; only the requests and the
 * live connection are replaced. Most tests lay staged choices over a reported record and compare
 * what a row shows and offers with what payloadOf would send. The two can differ, because one
 * choice may force another value and a rejected reading still has a row. The zone test covers
 * staging itself, and the last table the right to edit.
 */
import { readConfiguration, writeConfiguration } from './configurationRequests';
import type { Configuration } from './configurationState';
import { nothingStaged, stage } from './configurationState';
import { isViewOnly, mayEdit } from './mayEdit';
import { payloadOf, saveConfiguration } from './saveConfiguration';
import { changesInWords, choicesOf, findRow, type SettingRow, settingRows } from './settingRows';

jest.mock('./configurationRequests', () => ({ readConfiguration: jest.fn(), writeConfiguration: jest.fn() }));
// Runs the task at once. saveConfiguration chains a catch to the result, which works because the
// task it hands over is async.
jest.mock('@/server/connectedSystems/liveConnection', () => ({
  overLiveConnection: (_: string, task: () => unknown) => task(),
}));

/**
 * The record is laid over the defaults, so a test that gives its own configEditParams replaces the
 * empty one. Fields in `more` replace theirs whole.
 */
const configuration = (record: object, more: Partial<Configuration> = {}): Configuration => ({
  type: 'Wall Control',
  isEcobee: false,
  record: { dateTime: '2026-01-05', configEditParams: {}, ...record },
  staged: nothingStaged,
  ...more,
});
/**
 * Without a zoneId this finds product rows only, as a zone's row has to match its id too.
 */
const rowOf = (name: string, of: Configuration) => findRow(settingRows(of), { name }) as SettingRow;
const staging = (settings: Record<string, string>) => ({ staged: { settings, zones: [] } });

test('only texts are settings, and a key without a label is put into words', () => {
  // The number 2 and the empty gasUnit aren't texts. fanProgrammingEnabled is one and still gets
  // no row, and neither does the helper's dateTime.
  const record = {
    heatToSetPoint: '72',
    fanProgrammingEnabled: 'true',
    deadband: 2,
    gasUnit: '',
    fanMode: 'FAN_MODE_ON',
  };
  expect(settingRows(configuration(record)).main.map(({ label, text }) => [label, text])).toEqual([
    ['Heat To Set Point', '72°F'],
    ['Fan Mode', 'On'],
  ]);
});

// The text is rounded, but the value only where that leaves the number the same. So 0.1 becomes
// the offered 0.10, while 0.145 reads 0.15 and stays a choice of its own. "n/a" isn't a number,
// never equals itself as one, and is kept as it is.
test.each([
  ['0.125', '0.13', ['0.125', '0.10', '0.15']],
  ['0.145', '0.15', ['0.145', '0.10', '0.15']],
  ['0.1', '0.10', ['0.10', '0.15']],
  ['7', '7.00', ['7.00', '0.10', '0.15']],
  ['n/a', 'N/a', ['n/a', '0.10', '0.15']],
])('an electric rate of %s reads %s', (electricUtilityRate, text, choices) => {
  const editRules = { electricUtilityRate: { options: ['0.10', '0.15'] } };
  const row = rowOf('electricUtilityRate', configuration({ electricUtilityRate }, { editRules }));
  expect([row.text, choicesOf(row).map(({ value }) => value)]).toEqual([text, choices]);
});

test.each([
  ['HVAC_HEAT', ['Heat', 'Cool']],
  ['HVAC_UNKNOWN', ['Unknown', 'Heat', 'Cool']],
])('an unknown mode is listed only where it is the present one: %s', (userModeSelection, labels) => {
  const editRules = { userModeSelection: { options: ['HVAC_HEAT', 'HVAC_UNKNOWN', 'HVAC_COOL'] } };
  const row = rowOf('userModeSelection', configuration({ userModeSelection }, { editRules }));
  expect(choicesOf(row).map(({ label }) => label)).toEqual(labels);
});

// Options are withdrawn only where useApiEdit and readOnly are both true. A rule without a list
// offers nothing either way.
test.each([
  [{ options: ['1'], useApiEdit: true }, true, []],
  [{ options: ['1'], useApiEdit: true }, false, ['1']],
  [{ options: ['1'], useApiEdit: false }, true, ['1']],
  [{ type: 'numberInput', min: 0, max: 9 }, false, []],
])('the rule %j with the flag readOnly %s offers %j', (deadband, readOnly, options) => {
  const record = { deadband: '2', configEditParams: { deadband: { readOnly } } };
  expect(rowOf('deadband', configuration(record, { editRules: { deadband } })).options).toEqual(options);
});

describe('the compressor rule', () => {
  const [compressor, aux] = ['compressorOutdoorMinTemp', 'auxOutdoorMaxTemp'];
  const editRules = { [compressor]: { options: ['disabled', '0', '30', '35', '40'] } };

  // In these cases a temperature is offered when it lies at least 5 below the auxiliary limit.
  // With 42 chosen the bound is 37, so a held 40 drops to 35; with 4 not even 0 fits and
  // "disabled" is left. Where nothing is chosen, a held value stays, even one that isn't offered,
  // such as 45 beside 40.
  test.each([
    ['45', '40', {}, '45°F', undefined, 'disabled 0 30 35'],
    ['40', '50', { [aux]: '42' }, '35°F', '35', 'disabled 0 30 35'],
    ['30', '50', { [aux]: '35' }, '30°F', undefined, 'disabled 0 30'],
    ['30', '50', { [aux]: '5' }, '0°F', '0', 'disabled 0'],
    ['30', '50', { [aux]: '4' }, 'Disabled', 'disabled', 'disabled'],
    ['disabled', '50', { [aux]: '5' }, 'Disabled', undefined, 'disabled 0'],
    ['30', '50', { [compressor]: '40', [aux]: '40' }, '35°F', '35', 'disabled 0 30 35'],
    ['30', '50', { [compressor]: '40', [aux]: '60' }, '40°F', '40', 'disabled 0 30 35 40'],
    ['30', 'na', {}, '30°F', undefined, 'disabled'],
  ])('holding %s and %s, with %j chosen', (held, heldAux, chosen, text, sent, options) => {
    const state = configuration(
      { [compressor]: held, [aux]: heldAux },
      { isEcobee: true, editRules, ...staging(chosen) },
    );
    expect(rowOf(compressor, state)).toMatchObject({ text, options: options.split(' ') });
    // toEqual passes over undefined properties, so an undefined `sent` means that no compressor
    // value goes out.
    expect(payloadOf(state)).toEqual({ ...chosen, [compressor]: sent });
  });

  test('leaves a compressor value alone that is read-only', () => {
    const record = { [compressor]: '30', configEditParams: { [compressor]: { readOnly: true } } };
    // An auxiliary limit of 10 would otherwise lower the 30 to 0.
    const state = configuration(record, { isEcobee: true, editRules, ...staging({ [aux]: '10' }) });
    expect(payloadOf(state)).toEqual({ [aux]: '10' });
  });

  test('and the overcool value go by what the thermostat holds when the save is sent', async () => {
    const held = (overcool: string, lowest: string) =>
      configuration({ acOvercoolMax: overcool, [compressor]: lowest, [aux]: '50' }, { isEcobee: true, editRules });
    jest.mocked(readConfiguration).mockResolvedValue(held('4', '30').record);
    const product = { type: 'Wall Control', serialNo: '5217', systemType: 'ECOBEE' };
    // The screen opened with 2 and 45, but the thermostat now holds 4 and 30. A limit of 40 would
    // have lowered 45 to 35; the 30 fits, so only the new overcool value goes along with the
    // choice.
    await saveConfiguration(product, { ...held('2', '45'), ...staging({ [aux]: '40' }) });
    expect(writeConfiguration).toHaveBeenCalledWith(product, { acOvercoolMax: '4', [aux]: '40' });
  });
});

// The reported 120 is beyond both ranges, so dashes stand in for it and nothing is offered. A
// chosen 90 is shown as chosen, though the heat range ends at 80.
test.each([
  ['120', {}, '--°F', []],
  ['80', {}, '80°F', ['90']],
  ['70', { heatToSetPoint: '90' }, '90°F', ['90']],
  [null, {}, 'N/A', []],
])('a reported heat set point of %s with %j chosen reads %s', (heatToSetPoint, chosen, text, options) => {
  const ranges = { heatToSetPoint: { min: 50, max: 80 }, coolToSetPoint: { min: 60, max: 90 } };
  const more = { isEcobee: true, ranges, editRules: { heatToSetPoint: { options: ['90'] } }, ...staging(chosen) };
  expect(rowOf('heatToSetPoint', configuration({ heatToSetPoint, deadband: '3' }, more))).toMatchObject({
    text,
    options,
  });
});

test('each zone keeps its own changes, whatever its id', () => {
  // Both ids are falsy, so a mere truth test would mix these zones up with each other or with the
  // product's settings. Two zones are needed, as a single one gets no card.
  const zones = [0, ''].map((id) => ({
    id,
    zoneName: id === 0 ? 'den' : null,
    enabled: 'on',
    zoneTemperatureOffset: 'na',
  }));
  let staged = stage(nothingStaged, { name: 'enabled', zoneId: '' }, 'on');
  staged = stage(staged, { name: 'enabled', zoneId: 0 }, 'off');
  staged = stage(staged, { name: 'zoneTemperatureOffset', zoneId: '' }, '2');
  const state = configuration({ zones }, { staged });
  // The payload follows the order of staging, the rows below that of the record. "on" is sent
  // although the zone already holds it.
  expect(payloadOf(state)).toEqual({
    zones: [
      { id: '', enabled: 'on', zoneTemperatureOffset: '2' },
      { id: 0, enabled: 'off' },
    ],
  });
  // An offset of "na" has no row, until the staged 2 gives the second zone one.
  expect(settingRows(state).zones.map(({ title, rows }) => [title, ...rows.map(({ text }) => text)])).toEqual([
    ['DEN', 'off'],
    ['Unknown Zone', '2', 'on'],
  ]);
  expect(changesInWords(state).split('\n')).toEqual([
    'DEN, Enabled: off',
    'Unknown Zone, Zone Temperature Offset: 2',
    'Unknown Zone, Enabled: on',
  ]);
});

test.each([
  ['SOLVANE', null, {}, false, true],
  ['SOLVANE', 'INT', {}, false, false],
  ['SOLVANE', 'DCR', { editConfig: false }, false, false],
  ['SOLVANE', 'DCR', { isDisconnected: true }, false, true],
  ['VELMORA_ELT', 'DCR', { isDisconnected: true }, false, false],
  ['ECOBEE', 'DCR', {}, false, false],
  ['ECOBEE', 'DCR', {}, true, true],
])('editing %s as %s with %j and rapid mode %s: %s', (kind, companyType, more, isRapidMode, expected) => {
  // viewOnly comes from the real isViewOnly, so the company type of each case counts, and `more`
  // then overrides single rights.
  const rights = {
    viewConfig: true,
    editConfig: true,
    isDisconnected: false,
    viewOnly: isViewOnly(companyType, false),
  };
  expect(mayEdit({ ...rights, ...more }, kind, isRapidMode)).toBe(expected);
});
