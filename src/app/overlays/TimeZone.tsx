import { Settings } from 'luxon';
import { useEffect } from 'react';
import { AppState } from 'react-native';

/**
 * The phones' engine keeps the offset from UTC that it started with, and luxon's own zone goes by that. `Intl` asks the
 * phone anew each time.
 */
function adoptZone() {
  Settings.defaultZone = new Intl.DateTimeFormat().resolvedOptions().timeZone;
}

/** Lets times follow a phone that travels. Draws nothing. */
export function TimeZone() {
  useEffect(() => {
    adoptZone();
    const watch = AppState.addEventListener('change', (phase) => phase === 'active' && adoptZone());
    return () => watch.remove();
  }, []);

  return null;
}
