import { useEffect, useRef, useState } from 'react';

/** Between two dialogs of which the second is a consequence of the first. */
const pause = 500;

/** Which of a screen's dialogs is open. */
export function useDialog<Name extends string>() {
  const [shown, setShown] = useState<Name>();
  const coming = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(coming.current), []);

  function show(name: Name | undefined) {
    clearTimeout(coming.current);
    setShown(name);
  }

  return {
    shown,
    show,
    hide: () => show(undefined),
    showAfterPause(name: Name) {
      show(undefined);
      coming.current = setTimeout(() => setShown(name), pause);
    },
  };
}
