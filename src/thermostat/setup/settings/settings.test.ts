/*
 * Checks the path from a thermostat's answer to what the user sees and writes: which groups
 * appear, how values read, what the picker offers and what a choice becomes. The function that
 * sends commands is mocked, while the option tables, limits and formatting are the real ones. The
 * helpers turn short setting names into paths, let the mock answer with them, and pick out the row
 * under test with its group.
 */
import { sendWhenFree } from '../../link/sendWhenFree';
import { getThermostatConfigs } from './readSettings';
import { pickerValues } from './settingBounds';
import { getSelectedValue, withUnit } from './settingValue';

jest.mock('../../link/sendWhenFree');

/**
 * For example, cool_delta/stg1 becomes config/cool_delta/stg1/on, and htsp becomes zones/0/htsp.
 */
const pathOf = (name: string) => (name.includes('/') ? `config/${name}/on` : `zones/0/${name}`);

/** The settings of a thermostat that holds only these values. */
function read(values: object, unit = 'F', accessory = 'none', types = ['heatpump', '2 Stage w/Aux']) {
  const held = Object.fromEntries(Object.entries(values).map(([name, value]) => [pathOf(name), value]));
  // Every READ gets this same answer, whichever group asks. That works because readGroup picks out
  // its own paths and ignores the rest.
  jest.mocked(sendWhenFree).mockResolvedValue(held);
  return getThermostatConfigs(unit, accessory, types[0], types[1]);
}

async function rowOf(name: string, values: object, unit?: string) {
  const isWanted = ({ configRoute }: { configRoute: string }) => configRoute === pathOf(name);
  const group = (await read(values, unit)).find(({ config }) => config.some(isWanted))?.config ?? [];
  // The row comes from the returned group, so its neighbours can set its limits as they do on the
  // page.
  return { row: group.find(isWanted) as (typeof group)[number], group };
}

// The thermostat reports no values here, which shows that the groups follow from the equipment and
// not from the answer. Titles are compared by their first word.
test.each([
  [['standard', '1 Heat 1 Cool'], 'humidifier', 'Stage Cycles Set Fan Overcool Accessory'],
  [['heatpump', '1 Stage w/Aux'], 'dehumidifier', 'Stage Cycles Lockout Set Fan Accessory'],
  [['standard', '1 Heat 0 Cool'], 'none', 'Stage Cycles Set Fan'],
])('%s with %s has the groups %s', async (types, accessory, titles) => {
  const groups = await read({}, 'F', accessory, types);
  expect(groups.map(({ title }) => title.split(' ')[0]).join(' ')).toBe(titles);
});

// A plain 0 stays 0, but for a switch it means OFF, as do false and its text form. A value that
// wasn't reported stays undefined and doesn't turn into OFF.
test.each([
  ['htsp', 70, 'F', '70°F'],
  ['htsp', 21.5, 'C', '21.5°C'],
  ['fan_purge_cool', 0, 'F', '0'],
  ['dry_mode', true, 'F', 'ON'],
  ['dry_mode', false, 'F', 'OFF'],
  ['dry_mode', 'false', 'F', 'OFF'],
  ['dry_mode', 0, 'F', 'OFF'],
  ['dry_mode', undefined, 'F', undefined],
])('%s reported as %p (%s) reads %p', async (name, value, unit, shown) => {
  expect(withUnit((await rowOf(name, { [name]: value }, unit)).row)).toBe(shown);
});

/**
 * Heating must stay at least 3 below cooling, so heating may go up to 76 - 3 = 73 and cooling down
 * to 70 + 3 = 73. The gap itself may grow to 76 - 70 = 6.
 */
const setPoints = { htsp: 70, clsp: 76, set_point_delta: 3, max_htsp: 85, min_clsp: 60 };

// The tighter limit wins: a max_htsp of 72 beats the 73 that the gap allows. Without a reported
// max_htsp, that setting's own maximum of 85 applies. Lockout temperatures and stages keep a
// distance of 1, so 50 leaves 49 and 2.5 leaves 1.5. Where a second stage of 1 leaves no room, the
// present 0.5 is the one value offered.
test.each<[string, object, string, string, string]>([
  ['htsp', setPoints, 'F', '55', '73'],
  ['htsp', { ...setPoints, max_htsp: 72 }, 'F', '55', '72'],
  ['htsp', { htsp: 70 }, 'F', '55', '85'],
  ['clsp', setPoints, 'F', '73', '90'],
  ['clsp', { ...setPoints, min_clsp: 75 }, 'F', '75', '90'],
  ['clsp', { clsp: 23 }, 'C', '15.5', '32'],
  ['set_point_delta', setPoints, 'F', '3', '6'],
  ['set_point_delta', { htsp: 15, clsp: 25 }, 'C', '1.5', '8'],
  ['set_point_delta', { set_point_delta: 2 }, 'C', '1.5', '1.5'],
  ['min_clsp', setPoints, 'F', '60', '76'],
  ['max_htsp', setPoints, 'F', '70', '85'],
  ['compressor_lockout_temp', { auxiliary_heat_lockout_temp: 50 }, 'F', '0', '49'],
  ['compressor_lockout_temp', { auxiliary_heat_lockout_temp: 10 }, 'C', '-18', '9'],
  ['auxiliary_heat_lockout_temp', { compressor_lockout_temp: 40 }, 'F', '41', '60'],
  ['auxiliary_heat_lockout_temp', { compressor_lockout_temp: 0 }, 'F', '40', '60'],
  ['cool_delta/stg1', { 'cool_delta/stg2': 2.5 }, 'C', '0.5', '1.5'],
  ['cool_delta/stg1', { 'cool_delta/stg1': 0.5, 'cool_delta/stg2': 1 }, 'C', '0.5', '0.5'],
  ['heat_delta/stg2', { 'heat_delta/stg1': 3 }, 'F', '4', '7'],
  ['dry_mode', { dry_mode: true }, 'F', 'ON', 'OFF'],
])('%s beside %j (%s) is offered from %s to %s', async (name, values, unit, first, last) => {
  const { row, group } = await rowOf(name, values, unit);
  const offered = pickerValues(row, group);
  expect([offered[0], offered.at(-1)]).toEqual([first, last]);
});

// The row has no reported value, yet the picker has its steps, because the limits come from the
// option table.
test('cycles go in halves, and what is chosen is written as a number or a flag', async () => {
  const { row, group } = await rowOf('cooling_cycles', {});
  expect(pickerValues(row, group).slice(0, 3).map(getSelectedValue)).toEqual([2, 2.5, 3]);
  expect(['ON', 'OFF'].map(getSelectedValue)).toEqual([true, false]);
});
