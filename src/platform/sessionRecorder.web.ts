/*
 * Lists on the bench what a session recording would receive. Nothing is listed until
 * `startRecording` has set the shared flag, which `note` and the middleware both check.
 */
import { noteLeaving } from './bench.web';
import type { SessionRecorder } from './sessionRecorder.types';

let isRecording = false;

/** The bench lists what the service would get. */
const note = (list: string, title: string, detail?: unknown) => {
  // The detail is turned into text at once, so later changes to the object don't show in the list.
  if (isRecording) noteLeaving(list, title, { note: JSON.stringify(detail) });
};

export const startRecording: SessionRecorder['startRecording'] = () => {
  isRecording = true;
};

export const identify: SessionRecorder['identify'] = (userId, traits) =>
  note('Session recording', `User ${userId}`, traits);

export const trackEvent: SessionRecorder['trackEvent'] = (name, values) => note('Session recording', name, values);

export const tagPage: SessionRecorder['tagPage'] = (page) => note('Session recording', `Page ${page}`);

/**
 * An Error's message is no enumerable property and JSON would leave it out, so it goes into the
 * title.
 */
export const captureException: SessionRecorder['captureException'] = (error) =>
  note('Session recording', `Exception ${error instanceof Error ? error.message : JSON.stringify(error)}`, error);

export const recordActions: SessionRecorder['recordActions'] =
  ({ cleanAction }) =>
  () =>
  (next) =>
  (action) => {
    // Before recording starts the cleaner isn't even called. Whatever it returns, the store gets
    // the original action.
    const recorded = isRecording && cleanAction(action as { type: string });
    if (recorded) note('Recorded actions', recorded.type, (recorded as { payload?: unknown }).payload);
    return next(action);
  };
