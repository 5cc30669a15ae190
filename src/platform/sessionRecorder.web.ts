import { noteLeaving } from './bench.web';
import type { SessionRecorder } from './sessionRecorder.types';

let isRecording = false;

/** The bench lists what the service would get. */
const note = (list: string, title: string, detail?: unknown) => {
  if (isRecording) noteLeaving(list, title, detail);
};

export const startRecording: SessionRecorder['startRecording'] = () => {
  isRecording = true;
};

export const identify: SessionRecorder['identify'] = (userId, traits) => note('recorder', `User ${userId}`, traits);

export const trackEvent: SessionRecorder['trackEvent'] = (name, values) => note('recorder', name, values);

export const tagPage: SessionRecorder['tagPage'] = (page) => note('recorder', `Page ${page}`);

export const captureException: SessionRecorder['captureException'] = (error) =>
  note('recorder', `Exception ${error instanceof Error ? error.message : JSON.stringify(error)}`, error);

export const recordActions: SessionRecorder['recordActions'] =
  ({ cleanAction }) =>
  () =>
  (next) =>
  (action) => {
    const recorded = isRecording && cleanAction(action as { type: string });
    if (recorded) note('actions', recorded.type, recorded);
    return next(action);
  };
