/*
 * Checks the arithmetic behind the slider with plain numbers: building the list of values, finding
 * the nearest one, converting between positions and values, and placing band and labels. Nothing
 * is rendered.
 */
import {
  calculateBlueRegion,
  closest,
  createArray,
  labelOffsets,
  positionToValue,
  valueToPosition,
} from './sliderSteps';

const oneToFive = createArray(1, 5, 1);

test('a list runs from start to end in both directions', () => {
  expect(oneToFive).toEqual([1, 2, 3, 4, 5]);
  expect(createArray(3, 1, 1)).toEqual([3, 2, 1]);
  expect(createArray(1, 5, 0)).toEqual([]);
});

test.each([
  [0, 0],
  [2.4, 1],
  [2.5, 2],
  [9, 4],
  [undefined, -1],
])('the value nearest to %s has index %s', (x, index) => expect(closest(oneToFive, x)).toBe(index));

// Position 37 is 1.48 steps and rounds to index 1, while 37.5 is exactly 1.5 and rounds up to
// index 2.
test.each([
  [37, 2, 25],
  [37.5, 3, 50],
  [0, 1, 0],
  [100, 5, 100],
])('position %s on a track of 100 gives value %s, whose place is %s', (position, value, place) => {
  expect(positionToValue(position, oneToFive, 100)).toBe(value);
  expect(valueToPosition(value, oneToFive, 100)).toBe(place);
});

test('a missing value stands at the top, and beyond the track there is none', () => {
  expect(valueToPosition(undefined, oneToFive, 100)).toBe(100);
  expect(positionToValue(101, oneToFive, 100)).toBeUndefined();
});

test('the band spans its values; for one value it is a narrow strip that ends there', () => {
  // A step is (86 - 6) / 4 = 20 long, so the band starts at 3 + 20 = 23 and covers two steps.
  expect(calculateBlueRegion([2, 4], oneToFive, 86)).toEqual({ start: 23, width: 40 });
  const { start, width } = calculateBlueRegion([3, 3], oneToFive, 86);
  expect([start + width, width]).toEqual([43, 8]);
});

const factory = 'FACTORY\nDEFAULT';

// Twenty places on 190 are 10 apart. Below the top, the label of two lines needs 11 + 14 = 25 of
// distance and so moves down by 15.
test.each([
  ['apart', { 0: 'MIN', 9: factory, 19: 'MAX' }, { 0: 0, 9: 0, 19: 0 }],
  ['close below the top', { 0: 'MIN', 18: factory, 19: 'MAX' }, { 0: 0, 18: 15, 19: 0 }],
  ['close above the foot', { 0: 'MIN', 1: factory, 19: 'MAX' }, { 0: 0, 1: -15, 19: 0 }],
])('labels %s stand clear of each other', (_, labels: Record<number, string>, offsets) => {
  const texts = Array.from({ length: 20 }, (_, index) => labels[index] ?? '');
  expect(Object.fromEntries(labelOffsets(texts, 190))).toEqual(offsets);
});
