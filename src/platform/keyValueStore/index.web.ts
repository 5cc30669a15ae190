/*
 * Keeps texts in the browser's localStorage. The starting state is imported for its effect, which
 * comes before any read here.
 */
import './startingState.web';
import { disk } from '../files/index.web';
import type { KeyValueStore } from './types';

export const keyValueStore: KeyValueStore = {
  get: async (key) => localStorage.getItem(key),
  async set(key, value) {
    if (disk.get() === 'full') throw new Error('No space left on the device');
    localStorage.setItem(key, value);
  },
  remove: async (key) => localStorage.removeItem(key),
};
