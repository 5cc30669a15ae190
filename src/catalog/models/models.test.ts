/*
 * Checks how model numbers are matched to catalog keys and how units and wall controls get their
 * names. The naming cases run under several app brands by changing one mocked variable before each
 * call.
 */
import { findEcobeeModel, findModel } from './findModel';
import { type CatalogNames, getProductName } from './productName';

let mockBrand = 'velmora';
// Jest lifts this call above the imports, and its factory may refer to an outside variable only if
// the name starts with "mock". The arrow function reads the variable at call time, so each row can
// set another brand.
jest.mock('@/core/configuration/config', () => ({ getAppName: () => mockBrand }));

test.each([
  ['67WJ8100', '67W'], // '67WJ8' fits too, but stands later
  ['73QZK-A040-10L1A', '73QZK-A040-10L1A'], // stands before '73QZK'
  ['73qzk', '73qzk'],
  ['??', '??'],
  ['', ''],
  [undefined, undefined],
])('the catalog files %s under %s', (modelNumber, key) => {
  expect(findModel(modelNumber)).toBe(key);
});

test('a co-branded thermostat is known by its whole model number only', () => {
  expect(['nikeSmart', 'LV-LUMEN5KJQ-01', 'nikeSmart2', 'nikesmart', undefined].map(findEcobeeModel)).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
});

const outdoor = 'Outdoor Unit';
const indoor = 'Indoor Unit';
const wall = 'Wall Control';

test.each<[string, CatalogNames | undefined, string, string | undefined, boolean, string]>([
  ['velmora', undefined, outdoor, 'ac2stgrovab', false, 'Solvane® Two-stage AC (-B series)'],
  ['ostrel', undefined, outdoor, 'ac2stgrovab', false, 'Meridane® Two-stage AC (-B series)'],
  ['zul', undefined, outdoor, 'ac2stgrovab', false, 'ac2stgrovab'],
  ['velmora', undefined, outdoor, '', false, outdoor],
  ['velmora', undefined, outdoor, 'ac2stgrovab', true, outdoor],
  ['ostrel', undefined, indoor, 'furnace', false, 'Furnace'],
  ['ostrel', undefined, indoor, 'GeoThing', false, 'GeoThing'],
  ['zul', undefined, indoor, undefined, false, indoor],
  ['velmora', undefined, wall, 'Hall', true, 'Velmora Smart Thermostat'],
  ['velmora', undefined, wall, 'Hall', false, 'Hall'],
  ['velmora', undefined, wall, undefined, false, ''],
  [
    'velmora',
    { names: { Ostrel: 'No' }, name: 'Solvane&reg; &#8482; &amp; co' },
    wall,
    'x',
    false,
    'Solvane® ™ &amp; co',
  ],
  ['ostrel', { names: { Ostrel: 'Meridane&copy;' }, name: 'No' }, wall, 'x', false, 'Meridane©'],
  ['velmora', { familyProductOf: { name: 'Family' } }, wall, 'x', false, 'Family'],
  ['velmora', { familyProductOf: {} }, wall, 'x', false, ''],
  ['velmora', {}, wall, 'x', false, 'x'],
  ['daxo', { name: 'No' }, wall, 'Hall', false, 'Hall'],
  ['daxo', { name: 'No' }, outdoor, '', false, outdoor],
])(
  '%s, catalog record %j: the %s "%s", entry level %s, is called "%s"',
  (brand, data, type, name, isEntry, expected) => {
    mockBrand = brand;
    // A row without a record passes undefined for the whole lookup, so the name comes from the
    // defaults.
    expect(getProductName(data && { data }, type, name, isEntry)).toBe(expected);
  },
);
