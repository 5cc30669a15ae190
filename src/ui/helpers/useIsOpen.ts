import { useCallback, useEffect, useRef } from 'react';

/** Gives the question whether the calling component is still there to show a late answer. */
export function useIsOpen() {
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return useCallback(() => isOpen.current, []);
}
