/*
 * Runs `describeStatus` on small records and compares the text of chosen lines, found by label,
 * and the flag for the banner. A case names only the labels it cares about, so other lines may
 * change without failing it. An expected `undefined` means that the line must be absent, as for a
 * mode of "na" on a unit that isn't co-branded.
 */
import type { Presentation } from './statusRows';
import { describeStatus } from './statusValue';

test.each<[Presentation, Record<string, unknown>, Record<string, string | undefined>, boolean]>([
  [
    'coBrandedIndoor',
    { returnAirTemp: '230.13', deltaT: '3' },
    { 'Return Air Temperature': '230 °F', 'Delta T': '3 °F' },
    false,
  ],
  [
    'coBrandedIndoor',
    { returnAirTemp: '230.14', deltaT: '3' },
    { 'Return Air Temperature': '--°F', 'Delta T': '--°F' },
    true,
  ],
  [
    'coBrandedIndoor',
    { supplyAirTemp: '-0.4', deltaT: 'na' },
    { 'Supply Air Temperature': '0 °F', 'Delta T': '-' },
    false,
  ],
  ['coBrandedOutdoor', { stage: '', outdoorTemp: '200', subCooling: '9' }, { Subcooling: '-' }, true],
  ['outdoor', { outdoorTemp: '189.31' }, { 'Outdoor Temperature': '--°F' }, false],
  ['outdoor', { outdoorTemp: '-48.50' }, { 'Outdoor Temperature': '--°F' }, false],
  ['outdoor', { outdoorTemp: '-48.51' }, { 'Outdoor Temperature': '--°F' }, true],
  ['outdoor', { mode: 'na', lockoutActive: 'on' }, { 'Operating Mode': undefined, 'Lockout Active': 'on' }, false],
  [
    'indoor',
    { staticPressure: '0.5', refrigerantType: '410A' },
    { 'Static Pressure': '0.5', 'Refrigerant Type': '410A' },
    false,
  ],
  ['indoor', { returnAirTemp: '300', leavingAirTemp: '72.9' }, { 'Leaving Air Temperature': '72' }, false],
  ['entryLevel', { zipCode: '02134', displayLock: 'True' }, { 'Zip Code': '02134', 'Display Lock': 'Locked' }, false],
])('%s with %j', (presentation, record, expected, hasBanner) => {
  // The record is spread last so that a case can override the stage of "1", as the co-branded
  // outdoor case does with an empty one.
  const { lines, hasBrokenSensor } = describeStatus(presentation, { stage: '1', ...record });
  for (const [label, text] of Object.entries(expected))
    expect(lines.find((line) => line.label === label)?.text).toBe(text);
  expect(hasBrokenSensor).toBe(hasBanner);
});
