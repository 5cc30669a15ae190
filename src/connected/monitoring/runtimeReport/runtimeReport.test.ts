/*
 * Checks the report's calculations without drawing anything: thinning out records, runs of the
 * equipment, value ranges, line paths, window limits and locked boxes. Most of the records come
 * from minutesOf, one a minute from a fixed start, so that expectations can be written as minutes
 * or hours from it.
 */
import { stepPath, valueRange } from './chartScale';
import { limitsOf } from './reportWindow';
import { readMinutes, sampleData } from './series';
import { allShown, seriesBoxes } from './seriesBoxes';
import { buildEquipmentLanes } from './stageLanes';

const minute = 60_000;
const hour = 60 * minute;
const start = Date.parse('2026-03-05T10:00:00Z');

/** One record a minute. */
const minutesOf = (records: object[]) =>
  readMinutes(records.map((more, index) => ({ dateTime: new Date(start + index * minute).toISOString(), ...more })));

// The stride doubles until at most 300 points are left. 301 records need a stride of 2 and keep 0,
// 2 … 300, which are 151; 4320 need 16 and keep 270. A single record gives none.
test.each([
  [1, 0],
  [300, 300],
  [301, 151],
  [601, 151],
  [1200, 300],
  [4320, 270],
])('%i records give %i points', (records, points) => {
  expect(sampleData(minutesOf(Array(records).fill({})))).toHaveLength(points);
});

test('the first record of a minute counts, and none without a time', () => {
  // The second time is 10:00:50 in UTC, the same minute as the first, so it is dropped. The last
  // is rounded down to 10:02.
  const times = ['2026-03-05T10:00:20Z', '2026-03-05T04:00:50-06:00', 'soon', null, '2026-03-05T10:02:59Z'];
  const minutes = sampleData(readMinutes(times.map((dateTime, id) => ({ dateTime, id }))));
  expect(minutes.map(({ at, record }) => [at - start, record.id])).toEqual([
    [0, 0],
    [2 * minute, 4],
  ]);
});

test('a stage has a lane when it says on or off, and a bar for each run', () => {
  // Case doesn't matter, and both "off" and null end a run. A run lasts until one minute after its
  // last record, so records 0 and 1 give 0 to 2. "OFF" alone earns an empty lane, "n/a" none.
  const fan = ['ON', 'on', 'off', 'On', null, 'on'];
  const lanes = buildEquipmentLanes(
    minutesOf(fan.map((text) => ({ fan: text, heatingStage1: 'OFF', coolingStage1: 'n/a' }))),
  );
  const run = (from: number, to: number) => ({ from: start + from * minute, to: start + to * minute });
  expect(lanes).toEqual([
    { name: 'fan', runs: [run(0, 2), run(3, 4), run(5, 6)] },
    { name: 'heat1', runs: [] },
  ]);
});

// Equal values get 10 on either side, others are rounded outwards, and nulls are passed over.
test.each([
  [[68, 68], 58, 78],
  [[67.4, null, 74.6], 67, 75],
  [[67.9, 68.1], 67, 69],
  [[20.5, 22.4], 20, 23],
  [[null, null], 0, 100],
])('the values %j range from %i to %i', (values, min, max) => {
  expect(valueRange(minutesOf(values.map((value) => ({ value }))), ['value'])).toEqual({ min, max });
});

test('a line steps from value to value, and breaks where one is missing', () => {
  // The leading 0 is a value like any other; only the null makes the path start anew with M.
  const minutes = minutesOf([0, 7, null, 8, 9].map((value) => ({ value })));
  expect(stepPath(minutes, 'value', (at) => (at - start) / minute, Number)).toBe('M0.0 0.0H1.0V7.0M3.0 8.0H4.0V9.0');
});

// Hours from `start`, which also serves as the present. In the third row the end may go no further
// than 72 hours after -80, which is -8. In the last, the earliest time would lie after the latest,
// so both become -72.5.
test.each([
  ['start', [-72, 0], [-72, -0.5]],
  ['end', [-72, 0], [-71.5, 0]],
  ['end', [-80, -22], [-79.5, -8]],
  ['start', [-80, -72], [-72.5, -72.5]],
] as const)('the %s of the window %j may lie in %j', (edge, [from, to], limits) => {
  const window = { start: start + from * hour, end: start + to * hour };
  expect(Object.values(limitsOf(edge, window, false, start)).map((at) => (+at - start) / hour)).toEqual(limits);
});

const onlyCool = { showHeatSetpoint: false, showIndoorTemperature: false, showOutdoorTemperature: false };

// A box is locked when no other series counts. In the second row the outdoor temperature has no
// box but still counts, so nothing is locked. In the last, outdoor humidity is shown but not there
// on that system, so the only box is locked.
test.each([
  ['temperature', 'ECOBEE', onlyCool, [false, true, false, false]],
  ['temperature', 'ECOBEE_NI', { ...onlyCool, showOutdoorTemperature: true }, [false, false, false]],
  ['humidity', 'ECOBEE', { showIndoorHumidity: false }, [false, true]],
  ['humidity', 'VELMORA_ELT', {}, [true]],
] as const)('the locked boxes of a %s report of %s', (kind, system, flags, locked) => {
  expect(seriesBoxes(kind, system, { ...allShown, ...flags }).map(({ disabled }) => disabled)).toEqual(locked);
});
