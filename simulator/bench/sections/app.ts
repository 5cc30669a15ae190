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
      read: (phone) => phone.address('version') ?? '5.4.1',
      write: (phone, value) => phone.setAddress({ version: String(value) }),
      options: [
        { value: '5.4.1', label: 'Version 5.4.1' },
        { value: '0.9.0', label: '0.9.0, too old' },
      ],
    },
  ],
};
