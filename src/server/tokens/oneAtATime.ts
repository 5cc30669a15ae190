/** Runs a piece of work once at a time: whoever asks while it runs waits for the same outcome. */
export function oneAtATime<T>(work: () => Promise<T>) {
  let running: Promise<T> | undefined;
  return () => {
    running ??= work().finally(() => {
      running = undefined;
    });
    return running;
  };
}
