/*
 * Makes the simulated server answer, delay, fail with status 500 or stay silent. Each option sets
 * both slow and faults, so choosing one clears what another left behind, such as the delay of
 * 3000.
 */
import type { Section } from '../section.ts';
import { serverSwitches } from '../serverSwitches.ts';

export const section: Section = {
  title: 'Server',
  order: 90,
  routes: [
    'CustomerSearch',
    'CustomerDetails',
    'ControlDetails',
    'Literature Lookup',
    'Literature',
    'Tech Tips',
    'Feedback',
    'Create Account',
    'Email Verification',
    'Create Account Company Info',
  ],
  parts: [
    {
      kind: 'segments',
      name: 'server',
      ...serverSwitches([
        { value: { slow: 0, faults: [] }, label: 'Answers' },
        { value: { slow: 3000, faults: [] }, label: 'Slow' },
        { value: { slow: 0, faults: [{ status: 500 }] }, label: 'Fails' },
        { value: { slow: 0, faults: [{ silent: true }] }, label: 'Never answers' },
      ]),
    },
  ],
};
