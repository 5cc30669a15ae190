export type EventValues = Record<string, unknown>;

/** Product analytics. Nothing here ever fails or makes its caller wait: a tap must work without it. */
export type ProductAnalytics = {
  /** Signs that the service refuses are left out of the name, and it takes no more than 40 characters. */
  logEvent(name: string, values?: EventValues): void;
  logScreenView(screen: string): void;
  /** Whose events the next ones are; null for a guest's. */
  setAnalyticsUser(userId: string | null): void;
};
