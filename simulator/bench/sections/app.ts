import type { Section } from '../section.ts';

let lowestVersion: unknown = '1.0.0';

export const section: Section = {
  title: 'App and network',
  order: 30,
  parts: [
    { kind: 'toggle', name: 'network', label: 'Network' },
    { kind: 'toggle', name: 'nextScreenFails', label: 'Next screen fails' },
    {
      kind: 'segments',
      name: 'lowestVersion',
      read: () => lowestVersion,
      write: async (phone, value) => {
        lowestVersion = value;
        await fetch('/sim/control', { method: 'POST', body: JSON.stringify({ lowestVersion: value }) });
        phone.reload();
      },
      options: [
        { value: '1.0.0', label: 'Version is fine' },
        { value: '99.0.0', label: 'Too old' },
      ],
    },
  ],
};
