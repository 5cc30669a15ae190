/*
 * Passes users, events, pages, errors and Redux actions to LogRocket once it has been started.
 * `library` is the shared switch: it stays undefined until `initLogRocketUtil` succeeds, and until
 * then the other calls do nothing and actions go straight on.
 */
import type { Middleware } from '@reduxjs/toolkit';
import { NativeModules } from 'react-native';
import type { SessionRecorder } from './types';

/**
 * A type only, which is gone at run time and so doesn't load the library.
 */
type Library = typeof import('@logrocket/react-native').default;

// Only builds that record hold the native half of the library. Without it, loading the library would end the app.
let library: Library | undefined;

/**
 * Drops the call without a library and swallows what the library throws, so callers need no
 * handling of their own.
 */
function quietly(use: (recorder: Library) => void) {
  try {
    if (library) use(library);
  } catch {}
}

export const initLogRocketUtil: SessionRecorder['initLogRocketUtil'] = ({ appId, cleanExchange }) => {
  if (!NativeModules.LogRocketNativeModule) return;
  try {
    // Loaded here and not by an import at the top, which would run before the check for the native
    // half.
    const recorder: Library = require('@logrocket/react-native').default;
    recorder.init(appId, {
      console: { isEnabled: { log: true, warn: true, debug: true, error: true } },
      textSanitizer: 'excluded',
      network: { requestSanitizer: cleanExchange, responseSanitizer: cleanExchange },
    });
    // Set only after `init` has returned; if that throws, everything else stays quiet.
    library = recorder;
  } catch {}
};

export const identifyLogRocketUtil: SessionRecorder['identifyLogRocketUtil'] = (userId, traits) =>
  quietly((recorder) => recorder.identify(userId, traits));

export const trackEvent: SessionRecorder['trackEvent'] = (name, values) =>
  quietly((recorder) => recorder.track(name, values as Parameters<Library['track']>[1]));

export const tagPageLogRocketUtil: SessionRecorder['tagPageLogRocketUtil'] = (page) =>
  quietly((recorder) => recorder.tagPage(page));

export const captureExceptionLogRocketUtil: SessionRecorder['captureExceptionLogRocketUtil'] = (error) =>
  quietly((recorder) => recorder.captureException(error));

export const recordActions: SessionRecorder['recordActions'] = ({ cleanState, cleanAction }) => {
  // The store is built with this middleware whether or not the library has started. The library's
  // own middleware is therefore made at the first action that finds it running, then kept for the
  // later ones.
  let recording: Middleware | undefined;
  return (store) => (next) => {
    let recorded: typeof next | undefined;
    return (action) => {
      if (!library) return next(action);
      recording ??= library.reduxMiddleware({ stateSanitizer: cleanState, actionSanitizer: cleanAction as never });
      recorded ??= recording?.(store)(next) as typeof next;
      return recorded(action);
    };
  };
};
