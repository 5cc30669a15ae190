/*
 * Checks how a zone's programs become rows, which row is in force at a given time, when a hold
 * ends and how an entry-level week is laid out. The tests of the rows and of the period in force
 * share one fixture, so a change to it shifts the expected results of both.
 */
import { Settings } from 'luxon';
import { timeText } from '../reading/wording';
import { activityInForce, holdEnd } from './activityInForce';
import { weekSchedule } from './weekSchedule';
import { type Zone, zoneSchedule, zoningOf } from './zoneSchedule';

const period = (activity: string, time: string, enabled = 'on') => ({ activity, time, enabled });

/**
 * Tuesday's wake joins Monday's row, as activity and time are the same, while its away is off and
 * must not add Tuesday to Monday's away.
 */
const { rows, activities } = zoneSchedule({
  programs: [
    { dayOfWeek: 'Monday', periods: [period('wake', '06:00'), period('away', '08:00'), period('sleep', '22:00')] },
    { dayOfWeek: 'Tuesday', periods: [period('wake', '06:00'), period('away', '08:00', 'off')] },
    { dayOfWeek: 'Saturday', periods: [period('home', '06:00'), period('manual', '09:00', 'off')] },
    { dayOfWeek: 'Sunday', periods: null },
  ],
});

// Activities keep the order of the week, so sleep precedes home. Rows go by time, and home stays
// behind wake at 06:00 because the sort is stable.
test('periods become rows by their start times; those switched off leave no trace', () => {
  expect(activities).toEqual(['wake', 'away', 'sleep', 'home']);
  expect(rows.map(({ activity, days }) => `${activity} ${days}`)).toEqual([
    'wake Monday,Tuesday',
    'home Saturday',
    'away Monday',
    'sleep Monday',
  ]);
});

// Monday 08:00 is minute 1920 of the week. Away, which counts from 1921, then has an age of 10079
// minutes and loses to wake with 119.
test.each([
  ['Monday at the start minute', '2026-03-02T08:00:00-05:00', 'wake'],
  ['a minute later', '2026-03-02T08:01:00-05:00', 'away'],
  ['far from the phone', '2026-03-02T08:01:00+13:00', 'away'],
  ['after the last period, without an offset', '2026-03-02T23:30:00', 'sleep'],
  ['Tuesday before the first period', '2026-03-03T02:00:00-05:00', 'sleep'],
  ['Friday, which has none', '2026-03-06T12:00:00-05:00', 'wake'],
  ['Saturday', '2026-03-07T07:00:00-05:00', 'home'],
  ['Monday night, back over the weekend', '2026-03-02T05:00:00-05:00', 'home'],
  ['an unreadable time', 'soon', undefined],
  ['no time', null, undefined],
])('in force: %s', (_, time, activity) => {
  expect(activityInForce(rows, time)?.activity).toBe(activity);
});

// 02:30 UTC is 18:30 at the status time's offset of -08:00. The other two are already written by
// that clock.
test.each(['2026-03-02T18:30:00-08:00', '2026-03-03T02:30:00Z', '2026-03-02T18:30:00'])(
  "a hold until %s ends by the thermostat's clock",
  (until) => {
    expect(timeText(holdEnd(until, '2026-03-02T08:00:00-08:00'))).toBe('6:30 PM');
  },
);

test.each(['2026-03-02T08:00:00', null])("at the status time %s a hold in UTC ends by the phone's clock", (status) => {
  Settings.defaultZone = 'America/Chicago';
  expect(timeText(holdEnd('2026-03-03T00:30:00Z', status))).toBe('6:30 PM');
});

// The empty name must not match the record whose name is empty as well.
test('a zone finds its record in any letter case; a nameless one finds none', () => {
  const zoning = [{ zoneName: null }, { zoneName: '' }, { zoneName: 'ATTIC' }];
  expect(['Attic', '', null].map((name) => zoningOf({ name } as Zone, zoning))).toEqual([
    zoning[2],
    undefined,
    undefined,
  ]);
});

test.each([
  ['true', ['Home', 'Wake', 'Away on']],
  ['false', ['Home', 'Wake', 'Away']],
])("an entry-level thermostat's day, with the schedule enabled: %s", (scheduleEnabled, expected) => {
  // Day "6" is Saturday's index in `weekDays`. No index equals "7", so that period drops out.
  const at = (id: string, startTime: string, day = '6') => ({ id, startTime, day, htsp: 68, clsp: 75 });
  const week = weekSchedule({
    scheduleInfo: { scheduleEnabled, currentScheduleId: 'a' },
    wake: [at('w', '06:00')],
    home: [at('h', '06:00'), at('x', '06:00', '7')],
    away: [at('a', '08:30')],
  });
  expect(
    week.map(({ day, first, later }) => [day, [first, ...later].map(({ name, isOn }) => (isOn ? `${name} on` : name))]),
  ).toEqual([['Saturday', expected]]);
});
