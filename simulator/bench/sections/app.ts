/*
 * Offers a switch that makes the next screen fail, and a choice of app version that is read from
 * and written to the phone's address.
 */
import type { Section } from '../section.ts';

export const section: Section = {
  title: 'App',
  order: 30,
  routes: [],
  parts: [
    { kind: 'toggle', name: 'nextScreenFails', label: 'Next screen fails' },
    {
      kind: 'segments',
      name: 'version',
      read: (phone) => phone.address('version') ?? '',
      write: (phone, value) => phone.setAddress({ version: String(value) }),
      options: [
        { value: '', label: 'This version' },
        { value: '0.9.0', label: '0.9.0, too old' },
      ],
    },
  ],
};
