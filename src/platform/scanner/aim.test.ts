/*
 * Feeds `aim` a series of reports, each with the result of the one before, and checks which text
 * is aimed at in the end.
 */
import { type Aimed, aim } from './aim';

const view = { width: 400, height: 800 };
/**
 * The code spans x from 100 to 300, across the middle at 200, so only `y` counts: 390 gives a
 * distance of 0, 450 gives 50 and 100 gives 260.
 */
const at = (y: number) => ({ origin: { x: 100, y }, size: { width: 200, height: 40 } });
const nowhere = { origin: { x: 0, y: 0 }, size: { width: 0, height: 0 } };

/** What is aimed at after these reports, each a code, its place and the time. */
const after = (...reports: [string, typeof nowhere, number][]) => within(60, ...reports);
const within = (reach: number, ...reports: [string, typeof nowhere, number][]) =>
  reports.reduce<Aimed | undefined>((before, [text, area, now]) => aim(before, text, area, view, reach, now), undefined)
    ?.text;

test('of two codes on one label, the one nearest to the middle stays aimed at', () => {
  expect(after(['serial', at(390), 0], ['model', at(450), 50], ['serial', at(390), 100])).toBe('serial');
  expect(after(['model', at(450), 0], ['serial', at(390), 50], ['model', at(450), 100])).toBe('serial');
});

test('a code far from the middle is not aimed at, one without a place is', () => {
  expect(after(['serial', at(100), 0])).toBeUndefined();
  // Without a size the distance is taken as the reach itself, 60, which just passes.
  expect(after(['serial', nowhere, 0])).toBe('serial');
  expect(within(Number.POSITIVE_INFINITY, ['serial', at(100), 0])).toBe('serial');
});

test('another code takes over once the first has left the picture', () => {
  // 1100 ms is more than `memory`, so the farther code may take over.
  expect(after(['serial', at(390), 0], ['model', at(450), 1100])).toBe('model');
});
