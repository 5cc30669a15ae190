/*
 * Sets two independent troubles of the furnace reached through a Bluetooth module: an older recipe
 * and refused writes.
 */
import type { Section } from '../section.ts';

export const section: Section = {
  title: 'Furnace behind a module',
  order: 24,
  routes: ['Bluetooth Connect Menu', 'Diagnostics', 'Installer Settings', 'SummaryOfChanges'],
  parts: [
    { kind: 'toggle', name: 'deluxeRecipeOld', label: 'Older recipe' },
    { kind: 'toggle', name: 'deluxeRefusesWrites', label: 'Refuses writes' },
  ],
};
