/*
 * Lets one choose how the phone's fingerprint or face check ends, from recognised to no sensor at
 * all, through a single choice of five outcomes.
 */
import type { Section } from '../section.ts';

export const section: Section = {
  title: 'Fingerprint or face',
  order: 55,
  routes: ['Sign In'],
  parts: [
    {
      kind: 'choice',
      name: 'biometrics',
      options: [
        { value: 'success', label: 'Recognised' },
        { value: 'failure', label: 'Not recognised' },
        { value: 'cancelled', label: 'Cancelled' },
        { value: 'blocked', label: 'Forbidden' },
        { value: 'missing', label: 'No sensor' },
      ],
    },
  ],
};
