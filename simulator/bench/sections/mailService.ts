import type { Section } from '../section.ts';

let failing: unknown = '';

export const section: Section = {
  title: 'Mail service',
  order: 95,
  parts: [
    {
      kind: 'segments',
      name: 'failingTemplate',
      read: () => failing,
      write: async (_, value) => {
        failing = value;
        await fetch('/sim/control', { method: 'POST', body: JSON.stringify({ failingTemplate: value }) });
      },
      options: [
        { value: '', label: 'Sends' },
        { value: 'HVAC_Delete_Account_CS', label: 'Refuses requests' },
        { value: 'HVAC_Delete_Account_User', label: 'Confirmations' },
      ],
    },
  ],
};
