/*
 * Sets how many records the simulated server has for a runtime report, from 5000 down to one. Null
 * stands for an answer without a list, not for zero records.
 */
import type { Section } from '../section.ts';
import { serverSwitches } from '../serverSwitches.ts';

export const section: Section = {
  title: 'Runtime report',
  order: 86,
  routes: ['Runtime Report Settings', 'Runtime Report Screen'],
  parts: [
    {
      kind: 'choice',
      name: 'reportRecords',
      label: 'Records',
      ...serverSwitches([
        { label: 'All', value: { reportRecords: 5000 } },
        { label: 'The first 1,000', value: { reportRecords: 1000 } },
        { label: 'One', value: { reportRecords: 1 } },
        { label: 'No list', value: { reportRecords: null } },
      ]),
    },
  ],
};
