/*
 * Switches the brand and the set of features the app runs with. Both live in the phone's address
 * rather than in a named setting, hence their own read and write.
 */
import type { Section } from '../section.ts';

export const section: Section = {
  title: 'Brand and features',
  order: 10,
  routes: ['Privacy Policy', 'Welcome', 'Home'],
  parts: [
    {
      kind: 'segments',
      name: 'brand',
      // An address without a brand shows Velmora as chosen.
      read: (phone) => phone.address('brand') ?? 'velmora',
      write: (phone, value) => phone.setAddress({ brand: String(value) }),
      options: [
        { value: 'velmora', label: 'Velmora' },
        { value: 'ostrel', label: 'Ostrel' },
        { value: 'zul', label: 'Zul' },
        { value: 'daxo', label: 'Daxo' },
      ],
    },
    {
      kind: 'segments',
      name: 'features',
      // No fallback is needed, since undefined is itself the value of the first option.
      read: (phone) => phone.address('features'),
      write: (phone, value) => phone.setAddress({ features: value as string | undefined }),
      options: [
        { value: undefined, label: 'All but the shop' },
        { value: 'demo,shopMarlo', label: 'With the shop' },
        { value: 'core', label: 'Smallest build' },
      ],
    },
  ],
};
