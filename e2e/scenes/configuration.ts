/*
 * Prepares two configuration screens: Holloway's with rapid mode on and a set point changed to 71,
 * and Vasquez's as it opens.
 */
import type { Scenes } from '../../tools/scenes.ts';
import { choose, openConfiguration, startRapidMode } from '../steps/configuration.ts';

export const scenes: Scenes = {
  ConfigurationDetails: {
    async prepare(phone, server) {
      await server.set({ activationTakes: 0 });
      await openConfiguration(phone, 'Holloway');
      await startRapidMode(phone);
      await choose(phone, 'Set Point: Heat To', '71');
    },
  },
  EntryTierConfigurationDetails: { prepare: (phone) => openConfiguration(phone, 'Vasquez') },
};
