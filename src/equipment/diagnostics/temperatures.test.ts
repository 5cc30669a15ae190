/*
 * Checks the conversion and rounding of stored and live temperatures, and the table of places for
 * the past day.
 */
import { fromFahrenheitToCelsius, fromStringToCelsius, getCurrentSnapshotValue, pastDayModes } from './temperatures';

test.each([
  ['a temperature', 72, false, '22.2'],
  ['a rise, which has no offset', 9, true, '5.0'],
  ['winter air', -4, false, '-20.0'],
  ['nothing measured', 0, false, '0.0'],
  ['a text, as the report hands it over', '72', false, '22.2'],
])('past day in Celsius: %s', (_, value, isDifference, shown) => {
  expect(fromStringToCelsius(value, isDifference)).toBe(shown);
});

// 72.25 rounds to 72.3; in Celsius, 40.25 * 0.5556 = 22.36 becomes 22.4.
test.each([
  [72.25, true, 72.3],
  [72.25, false, 22.4],
  [0, true, 0],
  [0, false, 0],
  [undefined, false, 0],
])('a live reading of %s, Fahrenheit %s', (value, isFahrenheit, shown) => {
  expect(getCurrentSnapshotValue(value, isFahrenheit)).toBe(shown);
});

test('half a tenth goes to the larger number', () => {
  // `Math.round` takes -2.5 to -2, not to -3.
  expect(getCurrentSnapshotValue(-0.25, true)).toBe(-0.2);
  expect(fromFahrenheitToCelsius(32)).toBe(0);
});

test('no two shown temperatures stand in the same place', () => {
  const places = pastDayModes.flatMap(({ returnAir, supplyAir, rise = [] }) => [...returnAir, ...supplyAir, ...rise]);
  // Standby's two missing averages would otherwise count as a duplicate. Forty places remain.
  const used = places.filter((place) => place !== undefined);
  expect(new Set(used).size).toBe(used.length);
});
