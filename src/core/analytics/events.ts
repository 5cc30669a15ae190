import { logEvent } from '@/platform/analytics';
import type { EventValues } from '@/platform/analytics/types';
import { trackEvent } from '@/platform/sessionRecorder';
import { eventNames } from './eventNames';

/** Their values name a customer, and stay out of the recording. */
const eventsAboutCustomers: string[] = [eventNames.customerSearchSerialNo];

/** Logs one event to product analytics and to the session recording. */
export function logAnalyticsEvent(name: string, values?: EventValues) {
  if (!name) return;
  logEvent(name, values);
  trackEventLogRocketUtil(name, eventsAboutCustomers.includes(name) ? undefined : values);
}

/** Logs a tap by its visible label or by the name of the route that it opens: "Sign In" is "sign_in_clicked". */
export const logEventData = (label: string, values?: EventValues) =>
  logAnalyticsEvent(`${label.toLowerCase().replace(/[ \n-]/g, '_')}_clicked`, values);

/** Logs an event to the session recording alone. */
export function trackEventLogRocketUtil(name: string, values?: EventValues) {
  if (name) trackEvent(fromSnakeCaseToCapitalizedWords(name), values);
}

/** "view__all_faults_clicked" is "View All Faults Clicked" in the recording. */
export const fromSnakeCaseToCapitalizedWords = (text: string) => {
  const plain = text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '');
  const words = plain.match(/[a-z]+|[0-9]+/g) ?? [];
  return words.map((word) => word.charAt(0).toUpperCase() + word.slice(1)).join(' ');
};
