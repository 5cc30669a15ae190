import type { ProductAnalytics } from './analytics.types';
import { acceptedEventName } from './analyticsName';
import { noteLeaving } from './bench.web';

export const logEvent: ProductAnalytics['logEvent'] = (name, values) =>
  noteLeaving('events', acceptedEventName(name), values);

export const logScreenView: ProductAnalytics['logScreenView'] = (screen) =>
  noteLeaving('screenViews', screen, { screen_name: screen, screen_class: screen });
