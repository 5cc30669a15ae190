import type { ProductAnalytics } from './analytics.types';
import { acceptedEventName } from './analyticsName';
import { noteLeaving, valuesNote } from './bench.web';

export const logEvent: ProductAnalytics['logEvent'] = (name, values) =>
  noteLeaving('Events', acceptedEventName(name), valuesNote(values));

export const logScreenView: ProductAnalytics['logScreenView'] = (screen) => noteLeaving('Screen views', screen);

export const setAnalyticsUser: ProductAnalytics['setAnalyticsUser'] = (userId) =>
  noteLeaving('Events', 'User', { note: userId });
