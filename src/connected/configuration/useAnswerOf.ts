import { useCallback, useEffect, useRef, useState } from 'react';

type State<Answer> = { of?: unknown; answer?: Answer; hasFailed?: boolean; isLoading?: boolean };

/**
 * What the cloud answers to `read`, which is called whenever it is another function; without one nothing is asked. Only
 * the latest request counts. A failure leaves the answer before it in place.
 */
export function useAnswerOf<Answer>(read: (() => Promise<Answer>) | undefined) {
  const [state, setState] = useState<State<Answer>>({});
  const requests = useRef(0);

  /** Never rejects. */
  const reload = useCallback(async () => {
    if (!read) return;
    const request = ++requests.current;
    const end = (outcome: State<Answer>) => {
      if (request === requests.current) setState((before) => ({ ...before, ...outcome, isLoading: false }));
    };
    setState((before) => ({ of: read, answer: before.of === read ? before.answer : undefined, isLoading: true }));
    await read().then(
      (answer) => end({ answer }),
      () => end({ hasFailed: true }),
    );
  }, [read]);

  useEffect(() => {
    void reload();
    return () => {
      requests.current++;
    };
  }, [reload]);

  /** The cloud has accepted a change: it is part of the answer at once. What was asked before tells the old values. */
  function accept(change: (answer: Answer) => Answer) {
    requests.current++;
    setState(({ of, answer }) => ({ of, answer: answer && change(answer) }));
  }

  const { answer, hasFailed = false, isLoading = false } = state.of === read ? state : { isLoading: Boolean(read) };
  return { answer, hasFailed, isLoading, reload, accept };
}

type Reading = Omit<ReturnType<typeof useAnswerOf>, 'answer' | 'accept'>;

/** For a screen that needs all of them. */
export const together = (readings: Reading[]): Reading => ({
  hasFailed: readings.some(({ hasFailed }) => hasFailed),
  isLoading: readings.some(({ isLoading }) => isLoading),
  reload: async () => void (await Promise.all(readings.map(({ reload }) => reload()))),
});
