/*
 * Renders the notice under several phone systems and checks whether its title appears. The cases
 * lie on both sides of the limit: Android 10 is told, Android 11 isn't, and neither is iOS 9.3.
 */
import { render, screen } from '@testing-library/react-native';
import { bench } from '@/platform/bench.web';
import { OsUpdateNotification } from './OsUpdateNotification';

test.each([
  ['Android 10', true],
  ['Android 8.1.0', true],
  ['Android 11', false],
  ['iOS 9.3', false],
])('%s: the end of support is announced: %s', async (system, isAnnounced) => {
  bench.set('phoneSystem', system);
  await render(<OsUpdateNotification />);
  expect(screen.queryByText('Update System Software') !== null).toBe(isAnnounced);
});
