import type { Section } from '../section.ts';

let chosen: unknown = 'answers';

export const section: Section = {
  title: 'Thermostats online',
  order: 85,
  parts: [
    {
      kind: 'choice',
      name: 'thermostat',
      read: () => chosen,
      write: async (_, value) => {
        chosen = value;
        await fetch('/sim/control', { method: 'POST', body: JSON.stringify({ thermostat: value }) });
      },
      options: [
        { value: 'answers', label: 'Take changes' },
        { value: 'disconnected', label: 'Disconnected' },
        { value: 'unacknowledged', label: 'No acknowledgement' },
        { value: 'tested', label: 'Under test' },
        { value: 'failing', label: 'Fail' },
      ],
    },
  ],
};
