/** The week's programs, and the thermostats' clock by which they run. */
import { DateTime } from 'luxon';
import { addSwitches } from '../../control.ts';
import { reportedAt } from './climate.ts';
import type { Equipment } from './state.ts';

/** A local time such as "2026-03-07T07:30" holds the clocks still. */
const switches = addSwitches({ thermostatClock: '' });

const zone = 'America/New_York';

export const localTime = (equipment: Equipment, at = reportedAt(equipment)) =>
  switches.thermostatClock ? DateTime.fromISO(switches.thermostatClock, { zone }) : DateTime.fromMillis(at, { zone });

const days = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
const workday = { wake: '06:00', away: '08:30', home: '17:00', sleep: '22:00' };
const weekend = { wake: '08:00', away: '11:00', home: '14:00', sleep: '23:00' };
const isWeekend = (day: number) => day % 6 === 0;
const periodsOf = (day: number) => Object.entries(isWeekend(day) ? weekend : workday);

/** Nobody leaves on the weekend: that period is switched off. */
export const zonePrograms = days.map((dayOfWeek, day) => ({
  dayOfWeek,
  periods: periodsOf(day).map(([activity, time]) => ({
    activity,
    enabled: isWeekend(day) && activity === 'away' ? 'off' : 'on',
    time,
  })),
}));

/** Degrees Fahrenheit by which each profile lets the house drift. */
const setBack: Record<string, number> = { home: 0, wake: 1, sleep: 4, away: 6 };

/** An entry-level thermostat's week, profile by profile. */
export function weekProfiles(equipment: Equipment) {
  const { heatToSetPoint, coolToSetPoint, tempUnitFormat } = equipment.wallControl;
  const periods = (equipment.system.hasNoSchedule ? [] : days).flatMap((_, day) =>
    periodsOf(day).map(([name, startTime]) => {
      const drift = (setBack[name] ?? 0) / (tempUnitFormat === 'C' ? 2 : 1);
      const setPoints = { htsp: Number(heatToSetPoint) - drift, clsp: Number(coolToSetPoint) + drift };
      return { id: `${day} ${startTime}`, name, startTime, day: String(day), ...setPoints };
    }),
  );
  const now = localTime(equipment, Date.now());
  const current = periods.findLast(({ id }) => id <= `${now.weekday % 7} ${now.toFormat('HH:mm')}`) ?? periods.at(-1);
  return {
    scheduleInfo: {
      currentScheduleId: current?.id ?? null,
      scheduleEnabled: String(Boolean(current)),
      currentSceneName: current?.name ?? null,
    },
    ...Object.fromEntries(
      Object.keys(setBack).map((profile) => [profile, current ? periods.filter(({ name }) => name === profile) : null]),
    ),
  };
}
