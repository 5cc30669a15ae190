import type { Section } from '../section.ts';

export const section: Section = {
  title: 'Brand',
  order: 10,
  parts: [
    {
      kind: 'segments',
      name: 'brand',
      read: (phone) => phone.address('brand') ?? 'velmora',
      write: (phone, value) => phone.setAddress({ brand: String(value) }),
      options: [
        { value: 'velmora', label: 'Velmora' },
        { value: 'ostrel', label: 'Ostrel' },
        { value: 'zul', label: 'Zul' },
        { value: 'daxo', label: 'Daxo' },
      ],
    },
  ],
};
