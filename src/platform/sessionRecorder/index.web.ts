/*
 * Lists on the bench what the recording service would receive, under one heading for calls and
 * another for Redux actions. Everything waits for `initLogRocketUtil`, whose arguments are ignored
 * here; calls before it are dropped, not kept for later.
 */
import { noteLeaving, valuesNote } from '../bench.web';
import type { SessionRecorder } from './types';

let isRecording = false;

/** The bench lists what the service would get. */
const note = (title: string, values?: object) => {
  if (isRecording) noteLeaving('Session recording', title, valuesNote(values));
};

export const initLogRocketUtil: SessionRecorder['initLogRocketUtil'] = () => {
  isRecording = true;
};

export const identifyLogRocketUtil: SessionRecorder['identifyLogRocketUtil'] = (userId, traits) =>
  note(`User ${userId}`, traits);

export const trackEvent: SessionRecorder['trackEvent'] = (name, values) => note(name, values);

export const tagPageLogRocketUtil: SessionRecorder['tagPageLogRocketUtil'] = (page) => note(`Page ${page}`);

/**
 * Anything may be thrown, so a value that is no Error is shown as JSON.
 */
export const captureExceptionLogRocketUtil: SessionRecorder['captureExceptionLogRocketUtil'] = (error) =>
  note(`Exception ${error instanceof Error ? error.message : JSON.stringify(error)}`);

export const recordActions: SessionRecorder['recordActions'] =
  ({ cleanAction }) =>
  () =>
  (next) =>
  (action) => {
    // False before recording starts, null when the cleaner leaves the action out; both skip the
    // listing, and the action still goes on unchanged.
    const recorded = isRecording && cleanAction(action as { type: string });
    if (recorded) {
      // An action without a payload turns into undefined, not text, when made into JSON, hence the
      // `?.` before the cut to 100 characters.
      const { type, payload } = recorded as { type: string; payload?: unknown };
      // The memory of a whole board would fill the panel.
      noteLeaving('Recorded actions', type, { payload, note: JSON.stringify(payload)?.slice(0, 100) });
    }
    return next(action);
  };
