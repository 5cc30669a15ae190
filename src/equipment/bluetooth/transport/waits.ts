import { paced } from '@/platform/equipmentModule';

/** The work was ended on purpose, or its end has been reported already: nobody needs to be told. */
export class Ended extends Error {
  constructor() {
    super('The work with the module was ended');
  }
}

/** Starts the work unless the signal has come, and stops waiting for it when it comes. Then it rejects with `Ended`. */
export function unlessEnded<T>(signal: AbortSignal | undefined, work: () => Promise<T>) {
  return new Promise<T>((resolve, reject) => {
    const end = () => reject(new Ended());
    if (signal?.aborted) return end();
    const running = work();
    signal?.addEventListener('abort', end);
    running.then(resolve, reject).finally(() => signal?.removeEventListener('abort', end));
  });
}

/** Waits for equipment. */
export function pause(milliseconds: number, signal?: AbortSignal) {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () =>
    new Promise<void>((resolve) => {
      timer = setTimeout(resolve, paced(milliseconds));
    });
  return unlessEnded(signal, wait).finally(() => clearTimeout(timer));
}
