/*
 * Pins the weighted comparison: 5.3.9 weighs 50309 and 5.4.1 weighs 50401, hence -92, while text
 * that is no full version gives 0.
 */
import { findVersionsDifference } from './appVersion';

test.each([
  ['5.4.1', '5.4.2', 1],
  ['5.4.1', '5.4.1', 0],
  ['5.4.1', '5.3.9', -92],
  ['5.9.9', '5.10.0', 91],
  ['1.100.0', '2.0.0', 0], // two digits each
  ['5.4.1-beta.2', '5.4.2+12', 1],
  ['5.4', '9.0.0', 0],
  ['5.4.1', '9.0', 0],
  ['5.4.1', 'latest', 0],
])('an app %s where %s is required is behind by %d', (current, required, difference) => {
  expect(findVersionsDifference(current, required)).toBe(difference);
});
