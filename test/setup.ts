jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  getUIRuntimeHolder: () => ({}),
}));
jest.mock('@testing-library/react-native', () => {
  // The library's own clean-up first lets timers run, and with them animations, outside any `act`. This comes before it.
  globalThis.afterEach(() => library.cleanup());
  const library = jest.requireActual('@testing-library/react-native');
  // Machines that test are busy: the library's one second for `waitFor` and `findBy…` isn't always enough.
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
