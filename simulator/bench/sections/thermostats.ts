/*
 * Chooses how online thermostats respond to changes, from taking them to failing. It sets the same
 * thermostat switch as the commands of the remote test, so a choice here shows there too, provided
 * the endings match as well.
 */
import type { Section } from '../section.ts';
import { serverSwitches } from '../serverSwitches.ts';

export const section: Section = {
  title: 'Thermostats online',
  order: 85,
  routes: [
    'CustomerDetails',
    'ControlDetails',
    'ConfigurationDetails',
    'EntryTierConfigurationDetails',
    'Test Equipment',
  ],
  parts: [
    {
      kind: 'choice',
      name: 'thermostat',
      ...serverSwitches([
        { value: { thermostat: 'answers' }, label: 'Take changes' },
        { value: { thermostat: 'disconnected' }, label: 'Disconnected' },
        { value: { thermostat: 'unacknowledged' }, label: 'No acknowledgement' },
        { value: { thermostat: 'tested' }, label: 'Under test' },
        { value: { thermostat: 'refusing' }, label: 'Refuse, no reason' },
        { value: { thermostat: 'failing' }, label: 'Fail' },
      ]),
    },
  ],
};
