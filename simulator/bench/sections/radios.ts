import type { Section } from '../section.ts';

export const section: Section = {
  title: 'Bluetooth',
  order: 22,
  parts: [
    {
      kind: 'segments',
      name: 'bluetooth',
      options: [
        { value: 'on', label: 'On' },
        { value: 'off', label: 'Off' },
        { value: 'refused', label: 'Refused' },
        { value: 'missing', label: 'Missing' },
      ],
    },
  ],
};
