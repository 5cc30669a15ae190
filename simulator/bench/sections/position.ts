/*
 * Chooses where the phone is found, including places without a postal code or address, and the
 * cases where no position is given. Two options are labelled for Columbus; the value "slow" is the
 * one found late.
 */
import type { Section } from '../section.ts';

export const section: Section = {
  title: 'Where the phone is',
  order: 60,
  routes: ['Store Locator', 'Favorite store', 'My jobs'],
  parts: [
    {
      kind: 'choice',
      name: 'position',
      options: [
        { value: 'columbus', label: 'Columbus, Ohio', note: '43215' },
        { value: 'toronto', label: 'Toronto, Ontario', note: 'M5H 2N2' },
        { value: 'countryRoad', label: 'Country road', note: 'no postal code' },
        { value: 'lake', label: 'On a lake', note: 'no address' },
        { value: 'slow', label: 'Columbus', note: 'found after 5 seconds' },
        { value: 'refused', label: 'Not told to the app' },
        { value: 'off', label: 'Location services off' },
      ],
    },
  ],
};
