/*
 * Makes the simulated server accept a dealer link, refuse the link or refuse the mail. The three
 * options set the same server switch, so choosing one replaces another.
 */
import type { Section } from '../section.ts';
import { serverSwitches } from '../serverSwitches.ts';

export const section: Section = {
  title: 'Dealer link',
  order: 86,
  routes: ['Dealer Selection', 'Thermostat Summary', 'Sign In'],
  parts: [
    {
      kind: 'choice',
      name: 'dealerLinkRefuses',
      ...serverSwitches([
        { value: { dealerLinkRefuses: '' }, label: 'Works' },
        { value: { dealerLinkRefuses: 'link' }, label: 'Refuses the link' },
        { value: { dealerLinkRefuses: 'mail' }, label: 'Refuses the mail' },
      ]),
    },
  ],
};
