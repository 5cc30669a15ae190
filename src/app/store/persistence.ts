import { AppState } from 'react-native';
import type { RootState } from '@/core/store/rootState';
import { keyValueStore } from '@/platform/keyValueStore';
import { secureStore } from '@/platform/secureStore';
import { refreshTokenKey } from '@/server/signIn/identityProvider';
import type { makeStore } from './makeStore';
import { restoreState } from './rootReducer';

/** The slices that outlive the app's end. */
const keptSlices = [
  'user',
  'jobs',
  'featureFlags',
  'literatureHistory',
  'nfcSuccessModalDeferment',
  'searchHistory',
  'shopMarlo',
] as const;
type KeptSlice = (typeof keptSlices)[number];

const recordKey = 'root';
const tokenKey = 'idToken';

/** How long changes gather before they are written. */
const gatheringTime = 500;

/** The ID token lies apart, and no set-up of the Bluetooth module goes on after the app's end. */
const keptUser = ({ idToken, bluetoothSyncInProgress, ...user }: RootState['user']) => user;

/** One line for each slice, so that a damaged line costs no other slice. */
const toRecord = (state: RootState) =>
  keptSlices
    .map((name) => `${name} ${JSON.stringify(name === 'user' ? keptUser(state.user) : state[name])}`)
    .join('\n');

function fromRecord(record: string, state: RootState): Partial<Pick<RootState, KeptSlice>> {
  const lines = new Map(record.split('\n').map((line) => [line.split(' ', 1)[0], line]));
  const restored = keptSlices.flatMap((name) => {
    try {
      const stored = JSON.parse(lines.get(name)?.slice(name.length) ?? 'null');
      // Fields that a newer app has added keep their first value.
      return stored ? [[name, { ...state[name], ...stored }]] : [];
    } catch {
      return [];
    }
  });
  return Object.fromEntries(restored);
}

/**
 * Restores what was kept, then keeps every change. Ends when everything is in place; no screen may draw before that.
 */
export async function keepState(store: ReturnType<typeof makeStore>) {
  const tokenRead = secureStore.get(tokenKey).catch(() => null);
  let record: string | null;
  try {
    record = await keyValueStore.get(recordKey);
  } catch {
    return; // Nothing is saved in this run: it would overwrite what may still be good.
  }

  const restored = fromRecord(record ?? '', store.getState());
  if (restored.user) {
    const idToken = await tokenRead;
    restored.user = { ...restored.user, idToken };
    // A lost token counts as expired, so that the next request fetches a new one.
    if (!idToken && restored.user.idTokenExpiration) restored.user.idTokenExpiration = 0;
  } else {
    // An iPhone keeps protected storage when the app is removed.
    for (const key of [tokenKey, refreshTokenKey]) await secureStore.remove(key).catch(() => undefined);
  }
  store.dispatch(restoreState(restored));

  let saved = store.getState();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let writing = Promise.resolve();

  const write = () => {
    clearTimeout(timer);
    timer = undefined;
    const state = store.getState();
    if (keptSlices.every((name) => state[name] === saved[name])) return;
    const { idToken } = state.user;
    const tokenChanged = idToken !== saved.user.idToken;
    const before = saved;
    saved = state;
    writing = writing
      .then(async () => {
        // The old token goes first: should the app end in between, no user is left with the token of another.
        if (tokenChanged) await secureStore.remove(tokenKey);
        await keyValueStore.set(recordKey, toRecord(state));
        if (tokenChanged && idToken) await secureStore.set(tokenKey, idToken);
      })
      .catch(() => {
        saved = before; // Tried again with the next change, or when the app is left.
      });
  };

  store.subscribe(() => {
    const state = store.getState();
    if (!timer && keptSlices.some((name) => state[name] !== saved[name])) timer = setTimeout(write, gatheringTime);
  });
  // Also fires when a browser hides or leaves the page.
  AppState.addEventListener('change', (phase) => {
    if (phase !== 'active') write();
  });
}
