import { useCallback, useEffect, useRef, useState } from 'react';

/** Milliseconds until the cloud shows a change that it has accepted. Asked sooner, it still tells the old values. */
export const cloudLag = 1500;

type State<Answer> = { of?: unknown; answer?: Answer; hasFailed?: boolean; isLoading?: boolean };

/**
 * What the cloud answers to `read`, which is called whenever it is another function; without one nothing is asked. Only
 * the latest request counts. A failure leaves the answer before it in place.
 */
export function useReading<Answer>(read: (() => Promise<Answer>) | undefined) {
  const [state, setState] = useState<State<Answer>>({});
  const requests = useRef(0);
  const secondLook = useRef<ReturnType<typeof setTimeout>>(undefined);

  const forgetRequests = useCallback(() => {
    clearTimeout(secondLook.current);
    return ++requests.current;
  }, []);

  const reload = useCallback(() => {
    if (!read) return;
    const request = forgetRequests();
    const end = (outcome: State<Answer>) => {
      if (request === requests.current) setState((before) => ({ ...before, ...outcome, isLoading: false }));
    };
    setState((before) => ({ of: read, answer: before.of === read ? before.answer : undefined, isLoading: true }));
    read().then(
      (answer) => end({ answer }),
      () => end({ hasFailed: true }),
    );
  }, [read, forgetRequests]);

  useEffect(() => {
    reload();
    return () => void forgetRequests();
  }, [reload, forgetRequests]);

  /** The cloud has accepted a change: it is part of the answer at once, and is read back as soon as that makes sense. */
  function accept(change: (answer: Answer) => Answer) {
    forgetRequests();
    setState(({ of, answer }) => ({ of, answer: answer && change(answer) }));
    secondLook.current = setTimeout(reload, cloudLag);
  }

  const { answer, hasFailed = false, isLoading = false } = state.of === read ? state : { isLoading: Boolean(read) };
  return { answer, hasFailed, isLoading, reload, accept };
}
