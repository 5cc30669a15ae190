import { TurboModuleRegistry } from 'react-native';
import { acceptedEventName } from './analyticsName';
import type { EventValues, ProductAnalytics } from './types';

type Library = typeof import('@react-native-firebase/analytics');

// A build without the service's settings file has no native half of the library, which can't be loaded then.
const library: Library | undefined =
  TurboModuleRegistry.get('NativeRNFBTurboApp') && require('@react-native-firebase/analytics');

async function quietly(use: (library: Library) => unknown) {
  try {
    if (library) await use(library);
  } catch {}
}

const send = (name: string, values?: EventValues) =>
  void quietly(({ getAnalytics, logEvent }) => logEvent(getAnalytics(), name, values));

export const logEvent: ProductAnalytics['logEvent'] = (name, values) => send(acceptedEventName(name), values);

export const logScreenView: ProductAnalytics['logScreenView'] = (screen) =>
  send('screen_view', { screen_name: screen, screen_class: screen });

export const setAnalyticsUser: ProductAnalytics['setAnalyticsUser'] = (userId) =>
  void quietly(({ getAnalytics, setUserId }) => setUserId(getAnalytics(), userId));
