/** Kept apart from the test itself, so that the drawer doesn't load all of it. */
const stops = new Set<() => Promise<unknown>>();

/** Returns the way to take it back. */
export function stopAtSignOut(stop: () => Promise<unknown>) {
  stops.add(stop);
  return () => void stops.delete(stop);
}

/** Stops equipment that is being tested, which takes the user's token. Never rejects, and ends within seconds. */
export const stopRemoteTests = () => Promise.all([...stops].map((stop) => stop()));
