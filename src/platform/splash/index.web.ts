import type { Splash } from './types';

export const keepSplash: Splash['keepSplash'] = () => {};

/** The page has no splash. The browser's own tools show this mark where the first screen stands. */
export const hideSplash: Splash['hideSplash'] = () => {
  performance.mark?.('first screen');
};
