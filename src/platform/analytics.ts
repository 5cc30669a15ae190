import { getAnalytics, logEvent as send, setUserId } from '@react-native-firebase/analytics';
import type { EventValues, ProductAnalytics } from './analytics.types';
import { acceptedEventName } from './analyticsName';

// A build without the service's settings file has no analytics: `getAnalytics` throws.
async function quietly(name: string, values?: EventValues) {
  try {
    await send(getAnalytics(), name, values);
  } catch {}
}

export const logEvent: ProductAnalytics['logEvent'] = (name, values) => void quietly(acceptedEventName(name), values);

export const logScreenView: ProductAnalytics['logScreenView'] = (screen) =>
  void quietly('screen_view', { screen_name: screen, screen_class: screen });

export const setAnalyticsUser: ProductAnalytics['setAnalyticsUser'] = async (userId) => {
  try {
    await setUserId(getAnalytics(), userId);
  } catch {}
};
