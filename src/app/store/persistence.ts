import { AppState } from 'react-native';
import type { RootState } from '@/core/store/rootState';
import { provideSaving } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { keyValueStore } from '@/platform/keyValueStore';
import { secureStore } from '@/platform/secureStore';
import { forgetRefreshToken, mayHoldRefreshTokenOf } from '@/server/signIn/refreshToken';
import { showAlert } from '@/ui/dialogs/alert';
import { keptSlices } from './keptSlices';
import type { makeStore } from './makeStore';
import { restoreState } from './rootReducer';

type KeptSlice = keyof typeof keptSlices;
const sliceNames = Object.keys(keptSlices) as KeptSlice[];

const recordKey = 'root';
const tokenKey = 'idToken';

/** How long changes gather before they are written. */
const gatheringTime = 500;

/** The ID token lies apart, and no set-up of the Bluetooth module goes on after the app's end. */
const keptUser = ({ idToken, bluetoothSyncInProgress, ...user }: RootState['user']) => user;

/** One line for each slice, so that a damaged line costs no other slice. */
const toRecord = (state: RootState) =>
  sliceNames
    .map((name) => `${name} ${JSON.stringify(name === 'user' ? keptUser(state.user) : state[name])}`)
    .join('\n');

function fromRecord(record: string, state: RootState): Partial<Pick<RootState, KeptSlice>> {
  const lines = new Map(record.split('\n').map((line) => [line.split(' ', 1)[0], line]));
  const restored = sliceNames.flatMap((name) => {
    try {
      const stored = keptSlices[name](JSON.parse(lines.get(name)?.slice(name.length) ?? 'null'));
      // Fields that don't fit, and those that a newer app has added, keep their first value.
      return stored ? [[name, { ...state[name], ...stored }]] : [];
    } catch {
      return [];
    }
  });
  return Object.fromEntries(restored);
}

/** The stored user with what the protected storage still has of the session. */
async function withTokens(user: RootState['user'], storedToken: string | null) {
  // A token without a date may be another user's. It counts as expired, like a lost one: the next request renews it.
  const idToken = user.idTokenExpiration ? storedToken : null;
  const isOver = user.refreshTokenExpire && !(await mayHoldRefreshTokenOf(user.userDetails?.userId));
  return {
    ...user,
    idToken,
    ...(!idToken && user.idTokenExpiration && { idTokenExpiration: 0 }),
    ...(isOver && { refreshTokenExpire: 0 }),
  };
}

const warn = (message: 'nothingRead' | 'nothingSaved') =>
  showAlert(t('modals.title.warning'), t(`modals.message.${message}`));

/**
 * Restores what was kept, then keeps every change. Ends when everything is in place; no screen may draw before that.
 */
export async function keepState(store: ReturnType<typeof makeStore>) {
  const tokenRead = secureStore.get(tokenKey).catch(() => null);
  let record: string | null;
  try {
    record = await keyValueStore.get(recordKey);
  } catch {
    warn('nothingRead');
    return; // Nothing is saved in this run: it would overwrite what may still be good.
  }

  const restored = fromRecord(record ?? '', store.getState());
  let storedToken = await tokenRead;
  if (restored.user) {
    restored.user = await withTokens(restored.user, storedToken);
  } else {
    // An iPhone keeps protected storage when the app is removed.
    await Promise.allSettled([secureStore.remove(tokenKey), forgetRefreshToken()]);
  }
  store.dispatch(restoreState(restored));

  let saved = store.getState();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let writing = Promise.resolve();
  let isFailureTold = false;

  async function writeRecord(kept: RootState) {
    try {
      await keyValueStore.set(recordKey, toRecord(kept));
    } catch (error) {
      if (!isFailureTold) warn('nothingSaved');
      isFailureTold = true;
      throw error;
    }
  }

  async function keep(state: RootState) {
    const { idToken } = state.user;
    if (idToken === storedToken) return writeRecord(state);
    try {
      // The old token goes first: should the app end in between, no user is left with the token of another.
      await secureStore.remove(tokenKey);
      storedToken = null;
    } catch (error) {
      // Jobs don't wait for that. Without its date the old token isn't used again.
      await writeRecord({ ...state, user: { ...state.user, idTokenExpiration: 0 } });
      throw error;
    }
    await writeRecord(state);
    if (idToken) await secureStore.set(tokenKey, idToken);
    storedToken = idToken;
  }

  const hasChanged = () => sliceNames.some((name) => store.getState()[name] !== saved[name]);

  const write = () => {
    clearTimeout(timer);
    timer = undefined;
    if (!hasChanged()) return writing;
    const [before, state] = [saved, store.getState()];
    saved = state;
    writing = writing
      .then(() => keep(state))
      .catch(() => {
        saved = before; // Tried again with the next change, or when the app is left.
      });
    return writing;
  };

  provideSaving(write);
  store.subscribe(() => {
    if (!timer && hasChanged()) timer = setTimeout(write, gatheringTime);
  });
  // Also fires when a browser hides or leaves the page.
  AppState.addEventListener('change', (phase) => {
    if (phase !== 'active') write();
  });
}
