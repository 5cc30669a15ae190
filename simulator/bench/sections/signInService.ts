import type { Section } from '../section.ts';

const lasting = { idTokenLife: 3600, refreshTokenLife: 90 * 24 * 3600, refuseGrant: false };
const services = {
  lasting,
  short: { ...lasting, idTokenLife: 60 },
  ending: { ...lasting, idTokenLife: 60, refreshTokenLife: 120 },
  refusing: { ...lasting, refuseGrant: true },
};
let chosen: unknown = 'lasting';

export const section: Section = {
  title: 'Next sign-in',
  order: 92,
  parts: [
    {
      kind: 'choice',
      name: 'signInService',
      read: () => chosen,
      write: async (_, value) => {
        chosen = value;
        const body = JSON.stringify(services[value as keyof typeof services]);
        await fetch('/sim/control', { method: 'POST', body });
      },
      options: [
        { value: 'lasting', label: 'Lasts for weeks' },
        { value: 'short', label: 'Renewed often' },
        { value: 'ending', label: 'Ends soon' },
        { value: 'refusing', label: 'App refused' },
      ],
    },
  ],
};
