import type { Middleware } from '@reduxjs/toolkit';
import type { EventValues } from '../analytics/types';

/** One request or response as the recording would keep it. */
export type Exchange = {
  url?: string | null;
  headers: Record<string, string | null | undefined> | null;
  body?: string | null;
};

/** The service reads the app's version name from the phone by itself. */
export type RecordingSettings = {
  appId: string;
  /** Takes out what may not be recorded; null leaves the whole request out. */
  cleanExchange: <E extends Exchange>(exchange: E) => E | null;
};

export type ActionCleaner = {
  cleanState: (state: Record<string, unknown>) => Record<string, unknown>;
  /** Null leaves the action out. */
  cleanAction: (action: { type: string }) => { type: string } | null;
};

/**
 * The session-recording service. Until `initLogRocketUtil` everything else does nothing, and nothing here ever fails:
 * the app must work without it.
 */
export type SessionRecorder = {
  initLogRocketUtil(settings: RecordingSettings): void;
  identifyLogRocketUtil(userId: string, traits: Record<string, string>): void;
  trackEvent(name: string, values?: EventValues): void;
  tagPageLogRocketUtil(page: string): void;
  captureExceptionLogRocketUtil(error: unknown): void;
  /** Hands each action and the state after it to the recording. */
  recordActions(cleaner: ActionCleaner): Middleware;
};
