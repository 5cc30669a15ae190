import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { constants } from '@/core/constants';
import { keyValueStore } from '@/platform/keyValueStore';

const { INACTIVITY_KEY, INACTIVITY_TIMEOUT, INACTIVITY_INTERVAL } = constants.TEST_EQUIPMENT;

export function updateInactivityTime() {
  keyValueStore.set(INACTIVITY_KEY, JSON.stringify(Date.now() + INACTIVITY_TIMEOUT)).catch(() => {});
}

/**
 * Tells once that the deadline has passed. One that can't be read has passed, and so has one further ahead than the
 * limit, because the clock was put back: the equipment must not run on.
 */
export function useInactivityLimit(isWatching: boolean, onPassed: () => void) {
  const tell = useEffectEvent(onPassed);

  useEffect(() => {
    if (!isWatching) return;
    updateInactivityTime();
    let isOver = false;
    async function check() {
      const deadline = Number(await keyValueStore.get(INACTIVITY_KEY).catch(() => null));
      const left = deadline - Date.now();
      if (isOver || (left >= 0 && left <= INACTIVITY_TIMEOUT)) return;
      isOver = true;
      tell();
    }
    const timer = setInterval(check, INACTIVITY_INTERVAL);
    // Timers stand still while the app sleeps.
    const waking = AppState.addEventListener('change', (state) => state === 'active' && check());
    return () => {
      isOver = true;
      clearInterval(timer);
      waking.remove();
    };
  }, [isWatching]);
}
