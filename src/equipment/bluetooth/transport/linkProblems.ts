export type LinkProblem = 'linkLost' | 'bluetoothOff' | 'notCompatible' | 'locationOff';

const listeners = new Set<(problem: LinkProblem) => void>();

/** For what goes wrong while nobody waits for an answer. Returns the way to stop listening. */
export function watchLinkProblems(listener: (problem: LinkProblem) => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function reportLinkProblem(problem: LinkProblem) {
  for (const listener of listeners) listener(problem);
}
