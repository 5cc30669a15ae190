import { IANAZone, Settings } from 'luxon';
import { useEffect } from 'react';
import { AppState } from 'react-native';

/**
 * The phones' engine keeps the offset from UTC that it started with, and luxon's own zone goes by that. `Intl` asks the
 * phone anew each time. It may answer a name that it doesn't take itself, such as "GMT+01:00", with which luxon could show
 * no time at all.
 */
function adoptZone() {
  const { timeZone } = new Intl.DateTimeFormat().resolvedOptions();
  Settings.defaultZone = IANAZone.isValidZone(timeZone) ? timeZone : 'system';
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
