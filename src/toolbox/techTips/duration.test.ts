/*
 * Checks how durations become clock texts; days and weeks turn into hours, so P1DT2H gives 24 + 2
 * = 26.
 */
import { parseDuration } from './duration';

test.each([
  ['PT4M13S', '04:13'],
  ['PT1H2M3S', '1:02:03'],
  ['PT59M59S', '59:59'],
  ['PT60M', '1:00:00'],
  ['P0D', '00:00'],
  ['P1DT2H', '26:00:00'],
  ['P1W', '168:00:00'],
  ['about pt5m', '05:00'],
  ['4:13', ''],
  [undefined, ''],
])('%s is %s', (duration, text) => {
  expect(parseDuration(duration)).toBe(text);
});
