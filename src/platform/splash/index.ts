/*
 * Passes the splash calls to Expo; a failure to keep it is ignored.
 */
import { hide, preventAutoHideAsync } from 'expo-splash-screen';
import type { Splash } from './types';

export const keepSplash: Splash['keepSplash'] = () => {
  preventAutoHideAsync().catch(() => {});
};

export const hideSplash: Splash['hideSplash'] = hide;
