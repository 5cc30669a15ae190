/*
 * Checks that luxon's default zone follows what Intl reports, first at mount and then each time
 * the app becomes active.
 */
import { act, render } from '@testing-library/react-native';
import { DateTime } from 'luxon';
import { AppState } from 'react-native';
import { TimeZone } from './TimeZone';

test('times follow the phone into another zone, though its engine keeps the old offset', async () => {
  const phases = jest.spyOn(AppState, 'addEventListener');
  // Read before the spy takes over, so the faked answers keep the real values of the other fields.
  const usual = new Intl.DateTimeFormat('en-US').resolvedOptions();
  const options = jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions');
  const isIn = (timeZone: string) => options.mockReturnValue({ ...usual, timeZone });
  // 05:11 UTC is 12:11 AM in New York, five hours behind, and 11:11 PM of the day before in
  // Chicago, six behind.
  const shown = () => DateTime.fromISO('2024-03-05T05:11:00Z').toFormat('h:mm a ZZZZ');

  isIn('America/New_York');
  await render(<TimeZone />);
  expect(shown()).toBe('12:11 AM EST');

  const comeBack = () => act(() => phases.mock.calls.forEach(([, tell]) => void tell('active')));
  isIn('America/Chicago');
  await comeBack();
  expect(shown()).toBe('11:11 PM CST');

  // This name is no IANA zone, so luxon falls back to the system's. That differs between machines,
  // hence only the form of the time is checked.
  isIn('GMT+01:00');
  await comeBack();
  expect(shown()).toMatch(/^\d+:\d\d [AP]M/);
});
