import type { SecureStore } from './types';

// A browser has no protected storage. Only made-up tokens of the simulated servers ever stand here.
const prefix = 'secure:';

export const secureStore: SecureStore = {
  get: async (key) => localStorage.getItem(prefix + key),
  set: async (key, value) => localStorage.setItem(prefix + key, value),
  remove: async (key) => localStorage.removeItem(prefix + key),
};
