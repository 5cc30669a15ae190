/*
 * Switches the network, NFC and Bluetooth of the phone. Its routes are the word "always" instead
 * of a list of screens. The network is a boolean, while the radios take words because they can
 * also be missing, and Bluetooth refused.
 */
import type { Section } from '../section.ts';

export const section: Section = {
  title: 'Network and radios',
  order: 0,
  routes: 'always',
  parts: [
    {
      kind: 'segments',
      name: 'network',
      label: 'Network',
      options: [
        { value: true, label: 'On' },
        { value: false, label: 'Off' },
      ],
    },
    {
      kind: 'segments',
      name: 'nfc',
      label: 'NFC',
      options: [
        { value: 'on', label: 'On' },
        { value: 'off', label: 'Off' },
        { value: 'missing', label: 'Missing' },
      ],
    },
    {
      kind: 'segments',
      name: 'bluetooth',
      label: 'Bluetooth',
      options: [
        { value: 'on', label: 'On' },
        { value: 'off', label: 'Off' },
        { value: 'refused', label: 'Refused' },
        { value: 'missing', label: 'Missing' },
      ],
    },
  ],
};
