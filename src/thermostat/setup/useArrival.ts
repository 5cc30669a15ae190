import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Calls `onArrival` each time the screen comes into view. */
export function useArrival(onArrival: () => unknown) {
  const isFocused = useIsFocused();
  const arrive = useEffectEvent(onArrival);
  useEffect(() => {
    if (isFocused) arrive();
  }, [isFocused]);
}
