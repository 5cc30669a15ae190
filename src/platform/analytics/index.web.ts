import { noteLeaving, valuesNote } from '../bench.web';
import { acceptedEventName } from './analyticsName';
import type { ProductAnalytics } from './types';

export const logEvent: ProductAnalytics['logEvent'] = (name, values) =>
  noteLeaving('Events', acceptedEventName(name), valuesNote(values));

export const logScreenView: ProductAnalytics['logScreenView'] = (screen) => noteLeaving('Screen views', screen);

export const setAnalyticsUser: ProductAnalytics['setAnalyticsUser'] = (userId) =>
  noteLeaving('Events', 'User', { note: userId ?? 'guest' });
