jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  getUIRuntimeHolder: () => ({}),
}));
// Machines that test are busy: the library's one second for `waitFor` and `findBy…` isn't always enough.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 10_000 });
  return library;
});

function memory() {
  const kept = new Map<string, string>();
  return {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => void kept.set(key, value),
    removeItem: (key: string) => void kept.delete(key),
    clear: () => kept.clear(),
  };
}
Object.defineProperties(globalThis, { localStorage: { value: memory() }, sessionStorage: { value: memory() } });
// There are no font files under Jest. An icon that misses its font would fail whichever test runs at that moment.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), loadAsync: async () => {} }));

// Caches and time limits wait longer than any test may take; a run that is over doesn't wait for them.
const longestTest = 30_000;
const startTimer = globalThis.setTimeout;
globalThis.setTimeout = ((...given: Parameters<typeof startTimer>) => {
  const timer = startTimer(...given);
  return (given[1] ?? 0) > longestTest ? timer.unref() : timer;
}) as typeof startTimer;
