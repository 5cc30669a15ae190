/*
 * Follows events to the two lists that the bench keeps, one for analytics and one for the session
 * recording, and checks what each was given.
 */
import { bench } from '@/platform/bench.web';
import { initLogRocketUtil } from '@/platform/sessionRecorder';
import { eventNames } from './eventNames';
import { logAnalyticsEvent, logEventData } from './events';

const titles = (list: string) => bench.left(list).map(({ title }) => title);

// Cleared after the recorder has started, so a test sees only what it sent itself.
beforeEach(() => {
  initLogRocketUtil({ appId: 'app/id', cleanExchange: (exchange) => exchange });
  bench.clearLeft();
});

// Each service shapes the name by itself: "24_hours_clicked" loses its leading digits for
// analytics, while the recording keeps them as a word.
test.each([
  ['Sign In', 'sign_in_clicked', 'Sign In Clicked'],
  ['Tech Tip\nVideos', 'tech_tip_videos_clicked', 'Tech Tip Videos Clicked'],
  // The analytics service takes neither the sign nor more than 40 characters, and would throw.
  ["Can't sign in? Sales & Help", 'cant_sign_in_sales__help_clicked', 'Can T Sign In Sales Help Clicked'],
  ['24 Hours', 'hours_clicked', '24 Hours Clicked'],
  ['a'.repeat(60), 'a'.repeat(40), `A${'a'.repeat(59)} Clicked`],
])('a tap on "%s" reaches both services', (label, analytics, recorder) => {
  logEventData(label);
  expect([titles('Events'), titles('Session recording')]).toEqual([[analytics], [recorder]]);
});

test('an event without a name reaches neither', () => {
  logAnalyticsEvent('');
  expect(bench.left()).toEqual([]);
});

test('whom a dealer searches for is counted, but not recorded', () => {
  logAnalyticsEvent(eventNames.customerSearchSerialNo, { search_term: 'Holloway' });
  // Searches the whole list as JSON, so the name is found at any depth.
  const holdsName = (list: string) => JSON.stringify(bench.left(list)).includes('Holloway');
  expect([holdsName('Events'), holdsName('Session recording')]).toEqual([true, false]);
});
