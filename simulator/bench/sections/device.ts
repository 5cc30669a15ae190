/*
 * Switches between phone and tablet, and between phone systems. The device is kept as a data
 * attribute on the bench's own page, not in the phone.
 */
import type { Section } from '../section.ts';

const page = document.documentElement;

export const section: Section = {
  title: 'Device',
  order: 15,
  routes: [],
  parts: [
    {
      kind: 'segments',
      name: 'device',
      read: () => page.dataset.device ?? 'phone',
      // The app reads its window's size at the start.
      write: (phone, value) => {
        // Must be set before the reload, or the app would start with the old size.
        page.dataset.device = String(value);
        phone.reload();
      },
      options: [
        { value: 'phone', label: 'Phone' },
        { value: 'tablet', label: 'Tablet' },
      ],
    },
    {
      kind: 'segments',
      name: 'phoneSystem',
      options: [
        { value: 'Android 16', label: 'Android' },
        { value: 'Android 10', label: 'Android 10' },
        { value: 'iOS 19', label: 'iPhone' },
      ],
    },
  ],
};
