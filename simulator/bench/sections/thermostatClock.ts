/*
 * Sets the clock the simulated servers use for customers' thermostats: the present time, a Monday
 * evening or a Saturday morning, given without a time zone.
 */
import type { Section } from '../section.ts';
import { serverSwitches } from '../serverSwitches.ts';

export const section: Section = {
  title: "Customers' clocks",
  order: 85,
  routes: ['SystemCondition', 'SystemConditionVelmoraELT'],
  parts: [
    {
      kind: 'segments',
      name: 'thermostatClock',
      ...serverSwitches([
        { value: { thermostatClock: '' }, label: 'Now' },
        { value: { thermostatClock: '2026-03-02T18:00' }, label: 'Mon 6 PM' },
        { value: { thermostatClock: '2026-03-07T08:45' }, label: 'Sat 8:45 AM' },
      ]),
    },
  ],
};
