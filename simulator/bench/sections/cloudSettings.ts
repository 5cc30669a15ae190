import type { Section } from '../section.ts';
import { serverSwitches } from '../serverSwitches.ts';

/** The app reads an entry-level thermostat's types once: choose a wrong one before opening the customer. */
export const section: Section = {
  title: 'Settings in the cloud',
  order: 86,
  routes: ['CustomerSearch', 'ConfigurationDetails', 'EntryTierConfigurationDetails'],
  parts: [
    {
      kind: 'choice',
      name: 'configuration',
      ...serverSwitches([
        { value: { configuration: 'sound' }, label: 'Sound' },
        { value: { configuration: 'failing' }, label: 'Fails' },
        { value: { configuration: 'noRecord' }, label: 'Without a record' },
        { value: { configuration: 'noSubSystemType' }, label: 'No sub-system type' },
        { value: { configuration: 'unknownSubSystemType' }, label: 'Unknown type' },
        { value: { configuration: 'mislabelledHeatPump' }, label: 'Heat pump as AC' },
      ]),
    },
    {
      kind: 'segments',
      name: 'hasEditRules',
      label: 'Edit document',
      ...serverSwitches([
        { value: { hasEditRules: true }, label: 'With rules' },
        { value: { hasEditRules: false }, label: 'Without' },
      ]),
    },
  ],
};
