/*
 * Sets how long the tokens of the next sign-in last, or has the app refused.
 */
import type { Section } from '../section.ts';
import { serverSwitches } from '../serverSwitches.ts';

/**
 * 90 * 24 * 3600 is 90 days in seconds. Options spread this first, so each sets all three
 * switches.
 */
const lasting = { idTokenLife: 3600, refreshTokenLife: 90 * 24 * 3600, refuseGrant: false };

export const section: Section = {
  title: 'Next sign-in',
  order: 92,
  routes: ['Sign In'],
  parts: [
    {
      kind: 'choice',
      name: 'signInService',
      ...serverSwitches([
        { value: lasting, label: 'Lasts for weeks' },
        { value: { ...lasting, idTokenLife: 60 }, label: 'Renewed often' },
        { value: { ...lasting, idTokenLife: 60, refreshTokenLife: 120 }, label: 'Ends soon' },
        { value: { ...lasting, refuseGrant: true }, label: 'App refused' },
      ]),
    },
  ],
};
