/*
 * Puts the phone into a prepared state, from just installed to damaged storage, and restarts the
 * app in it.
 */
import type { Section } from '../section.ts';

/**
 * Kept only in the bench: it tells what was chosen last, not what the phone has become since.
 */
let chosen: unknown;

export const section: Section = {
  title: 'The phone until now',
  order: 20,
  routes: ['Privacy Policy', 'End User License Agreement', 'Welcome', 'Home'],
  parts: [
    {
      kind: 'choice',
      name: 'startFrom',
      read: () => chosen,
      write: async (phone, value) => {
        chosen = value;
        // Awaited so that the new state is in place before the app starts again.
        await phone.run('startFrom', value);
        phone.reload();
      },
      options: [
        { value: 'freshInstall', label: 'Just installed' },
        { value: 'onboardedGuest', label: 'Guest' },
        { value: 'activeDealer', label: 'Dealer' },
        { value: 'pendingDealer', label: 'Dealer in review' },
        { value: 'administrator', label: 'Administrator' },
        { value: 'distributor', label: 'Distributor' },
        { value: 'dealerWithBiometrics', label: 'With fingerprint' },
        { value: 'brokenRecord', label: 'Damaged storage' },
      ],
    },
  ],
};
