/*
 * Checks how libraryFaults compares versions with ranges, and when an exception counts.
 */
import { libraryFaults } from './libraries.ts';

/**
 * Holds for this pair only: at 58.0.15 the range fits, and the needless exception is itself the
 * fault.
 */
const excepted = { camera: { ours: '58.0.14', expos: '~58.0.15', why: '' } };

test.each([
  ['14.0.1', '14.0.1', {}, 0],
  ['14.0.2', '14.0.1', {}, 1],
  ['3.3.10', '~3.3.9', {}, 0],
  ['3.3.8', '~3.3.9', {}, 1],
  ['3.4.0', '~3.3.9', {}, 1],
  ['15.1.1', '^15.0.2', {}, 0],
  ['16.0.0', '^15.0.2', {}, 1],
  ['58.0.14', '~58.0.15', excepted, 0],
  ['58.0.14', '~58.0.16', excepted, 1],
  ['58.0.15', '~58.0.15', excepted, 1],
])('%s where Expo names %s, with the exceptions %j: %i faults', (ours, expos, exceptions, count) => {
  // Expo names no range for "unnamed", so it adds no fault.
  expect(libraryFaults({ camera: ours, unnamed: '1.0.0' }, { camera: expos }, exceptions)).toHaveLength(count);
});
