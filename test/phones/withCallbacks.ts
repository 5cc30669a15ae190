/** Both radio libraries give their native functions a last argument, which they call back with an error or a result. */
export function withCallbacks(functions: Record<string, (...given: never[]) => unknown>) {
  const native =
    (work: (...given: never[]) => unknown) =>
    (...given: unknown[]) => {
      const answer = given.pop() as (error: unknown, result?: unknown) => void;
      Promise.resolve()
        .then(() => work(...(given as never[])))
        .then((result) => answer(null, result), answer);
    };
  return Object.fromEntries(Object.entries(functions).map(([name, work]) => [name, native(work)]));
}
