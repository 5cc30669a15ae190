/*
 * Checks the plain functions behind the parts screens: how parts are grouped, how a chain of
 * replacements is split into places, and how a branch's stock, city and address are read. Nothing
 * is rendered and no server is asked.
 */
import { isPreferred, placeOf, quantityOf } from './branches';
import { partGroups } from './partGroups';
import { supersessionGroups } from './supersessionGroups';

test("groups stand in the order in which they are met, and none takes the place of the app's own", () => {
  // Part 2 is in a maker's group that is itself called "all", and part 3 carries the text "false",
  // which is truthy but must not count as critical.
  const groups = partGroups([
    { partNumber: '1', group: ['B', 'A'] },
    { partNumber: '2', group: ['all'], isCritical: true },
    { partNumber: '3', group: ['B'], isCritical: 'false' as never },
    { partNumber: '4', group: [] },
  ]);
  expect(groups.map(({ label, parts }) => `${label} ${parts.map(({ partNumber }) => partNumber)}`)).toEqual([
    'All Parts 1,2,3,4',
    'Critical Parts 2',
    'B 1,3',
    'all 2',
  ]);
  // The maker's "all" has the value "group all". Without that prefix it would equal the app's own,
  // leaving three values for four groups.
  expect(new Set(groups.map(({ value }) => value)).size).toBe(4);
  expect(partGroups([{ partNumber: '1' }])).toHaveLength(1);
});

const step = (oldPart: string, newPart: string, isLatest: string) => ({
  oldPart,
  newPart,
  isLatest,
  oldPartDescription: '',
  newPartDescription: '',
});
/**
 * The latest row stands in the middle and its mark has a trailing blank, so neither the position
 * nor an exact "Y" can be relied on.
 */
const chain = [step('B', 'C', 'N'), step('C', 'D', 'Y '), step('A', 'B', 'N')];

test.each([
  ['D', chain, ['selectedLatest D', 'older C', 'history B,A']],
  ['C', chain, ['newer D', 'selected C', 'history B,A']],
  ['A', chain, ['newer D', 'older C', 'history B,A']],
  ['A', [step('A', 'B', 'N')], []],
  ['D', [step('', 'D', 'Y'), step('B', '', 'N')], ['selectedLatest D', 'history B']],
])('the chain around part %s', (selected, rows, expected) => {
  const groups = supersessionGroups(rows, selected);
  expect(groups.map(({ place, parts }) => `${place} ${parts.map(({ partNumber }) => partNumber)}`)).toEqual(expected);
});

// Number(' ') is 0, so blank text has to be caught beforehand to stay unknown.
test.each([
  [7, 7],
  ['12', 12],
  ['0', 0],
  [-3, 0],
  [0.5, 0],
  [' ', undefined],
  ['call', undefined],
  [null, undefined],
  [undefined, undefined],
])('a stock of %p', (available_quantity, quantity) => {
  expect(quantityOf({ branch: '', available_quantity })).toBe(quantity);
});

// In the third case the cities match, but a favourite without a store number prefers nothing.
test.each([
  [{ storeNumber: '1', city: 'Lima' }, { branch_number: '1' }, true],
  [{ storeNumber: '1', city: 'Lima' }, { branch_number: '2', address: { city: 'Lima' } }, true],
  [{ city: 'Lima' }, { address: { city: 'Lima' } }, false],
  [{ storeNumber: '1' }, { branch_number: '2' }, false],
])('with the favourite %j, %j is preferred: %s', (store, branch, expected) => {
  expect(isPreferred({ branch: '', ...branch }, { companyId: '7', companyName: '', ...store })).toBe(expected);
});

test('a place is what there is of it', () => {
  expect(placeOf({ branch: '', address: { city: 'Lima', regionCode: 'OH', postalCode: ' 45801 ' } })).toBe(
    'Lima , OH 45801',
  );
  expect(placeOf({ branch: '', address: { regionCode: 'OH' } })).toBe('OH');
});
