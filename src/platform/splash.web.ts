import type { Splash } from './splash.types';

export const keepSplash: Splash['keepSplash'] = () => {};

/** The page has no splash. What runs the app in a browser waits for this mark before it looks at the first screen. */
export const hideSplash: Splash['hideSplash'] = () => {
  if (typeof document !== 'undefined') document.documentElement.dataset.appIsReady = 'true';
};
