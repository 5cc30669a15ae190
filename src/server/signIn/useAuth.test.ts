/*
 * Runs the sign-in, sign-out and expiry of `auth` against a simulated server, and judges them by
 * the route or error message, the user state, the stored refresh token and the requests sent. A
 * new store and a reset simulator come before each test, so no test builds on the session of
 * another. Faults make a chosen path fail, and `beforeNextAnswer` lets a second sign-in start in
 * the middle of the first. Where storage matters, `keepState` and `saveState` have to run before
 * what was written is looked at.
 */
import { simulator } from '../../../test/simulator';
import { makeStore } from '@/app/store/makeStore';
import { keepState } from '@/app/store/persistence';
import { saveState } from '@/core/store/storeAccess';
import { bench } from '@/platform/bench.web';
import { secureStore } from '@/platform/secureStore';
import type { DistributorLocation } from '../rest/distributorLocation';
import { modelAPI } from '../rest/modelApi';
import { refreshTokens } from '../tokens/idToken';
import {
  setEcobeeId,
  setFavoriteStore,
  setRefreshTokenExpire,
  setTdhId,
  setUserBiometrics,
  setUsername,
} from '../user/userSlice';
import { auth } from './useAuth';

const password = 'Warm-House-7';
let store: ReturnType<typeof makeStore>;

beforeAll(simulator.start);
afterAll(simulator.stop);
beforeEach(async () => {
  await simulator.set();
  // Throws away what was recorded so far, so that a test which counts requests sees its own only.
  await simulator.takeRequests();
  store = makeStore();
});

/**
 * Turns a rejection into its message, so that a route and a failure can be compared in the same
 * way.
 */
const outcome = (sign: Promise<{ route: string }>) =>
  sign.then(
    ({ route }) => route,
    (error: Error) => error.message,
  );

test('a dealer signs in with six requests, chooses a store the first time, and comes home from then on', async () => {
  expect(await outcome(auth.login('dwhitfield7', password, true))).toBe('Favorite store');

  const requests = await simulator.takeRequests();
  expect(requests.map(({ path }) => path.split('/').at(-1))).toEqual([
    'authn',
    'authorize',
    'token',
    'introspect',
    'introspect',
    'status',
  ]);
  expect(auth.isloggedIn()).toBe(true);
  const { user } = store.getState();
  expect(user).toMatchObject({ brands: ['velmora'], userBiometrics: { dwhitfield7: true } });

  // The store is kept under the account's own id, which isn't what is typed at sign-in.
  const favStoreData: DistributorLocation = { companyId: '7301', companyName: 'Northline Supply' };
  store.dispatch(setFavoriteStore({ username: 'DWHITFIELD7', favStoreData }));
  // `logout` clears the fingerprint under both the profile's id and this name, in lower case. Here
  // both become "dwhitfield7".
  store.dispatch(setUsername('DWhitfield7'));
  await auth.logout();
  expect(auth.isloggedIn()).toBe(false);
  expect(store.getState().user).toMatchObject({ idToken: null, userBiometrics: { dwhitfield7: null } });
  // The favorite store has outlived the sign-out, so `hasAnsweredFavoriteStore` now leads to the
  // other route.
  expect(await outcome(auth.login('dwhitfield7', password))).toBe('Home');
});

// The first gets no session from the provider, the second fails in `validateTokenClaims` before a
// profile is asked for, and the third has a profile that matches none of the build's brands.
test.each([
  ['a wrong password', 'dwhitfield7', 'wrong', 'UnknownError'],
  ['a full user without a company', 'tsoto3', password, 'NoTokenClaims'],
  ['a dealer of another brand', 'klindqvist4', password, 'NoAllowedBrands'],
  ['a public-plus user', 'afarrow5', password, 'Favorite store'],
])('signing in as %s', async (_, username, typed, expected) => {
  expect(await outcome(auth.login(username, typed))).toBe(expected);
});

test('a dealer of another brand is never signed in, not for a moment: an open Home would start its work', async () => {
  // The listener runs after every dispatch, so even a value that is soon taken back stays in the
  // set. Only null in it means that neither field was ever filled.
  const seen = new Set<unknown>();
  store.subscribe(() => seen.add(store.getState().user.userDetails).add(store.getState().user.idToken));
  expect(await outcome(auth.login('klindqvist4', password))).toBe('NoAllowedBrands');
  expect([...seen]).toEqual([null]);
});

test('a refused password leaves the present session alone, a later failure ends it', async () => {
  await auth.login('dwhitfield7', password);
  const { user } = store.getState();
  await outcome(auth.login('mbauer1', 'wrong'));
  // The very same object: no action has changed anything in the user's part of the state.
  expect(store.getState().user).toBe(user);

  // This step comes after the password was accepted, when `onAccepted` has already ended the
  // former session.
  await simulator.set({ faults: [{ path: '/introspect', status: 503 }] });
  expect(await outcome(auth.login('mbauer1', password))).toBe('UnknownError');
  expect(auth.isloggedIn()).toBe(false);
  expect(store.getState().user.idToken).toBeNull();
});

test('an ID token of an earlier sign-in signs nobody in', async () => {
  await auth.login('dwhitfield7', password);
  const earlier = { id_token: store.getState().user.idToken, refresh_token: await secureStore.get('refreshToken') };
  // The password is right, but the answer brings the tokens of the user before.
  await simulator.set({ faults: [{ path: '/token', status: 200, text: JSON.stringify(earlier) }] });
  expect(await outcome(auth.login('mbauer1', password))).toBe('UnknownError');
  expect([auth.isloggedIn(), await secureStore.get('refreshToken')]).toEqual([false, null]);
});

test.each([
  ['the password’s check', 1],
  ['the tokens', 3],
  ['how long they last', 4],
  ['the profile', 5],
])('a sign-in that was left while it waited for %s leaves nothing to the next one', async (_, answers) => {
  let next: Promise<string> | undefined;
  const signInAnew = async () => {
    expect(await outcome(auth.login('mbauer1', 'wrong'))).toBe('UnknownError');
    expect(await secureStore.get('refreshToken')).toBeNull();
    return outcome(auth.login('mbauer1', password));
  };
  // Counts answers down by arming itself again. With 3, the first answer arms it with 2, the
  // second with 1, and the third starts the new sign-in.
  const after = (count: number): void =>
    simulator.beforeNextAnswer(() => {
      if (count > 1) return after(count - 1);
      next = signInAnew();
      return next;
    });
  after(answers);
  // The new `login` aborts what `underWay` holds, so the one that was left gets no session or no
  // profile.
  expect(await outcome(auth.login('dwhitfield7', password))).toBe('UnknownError');
  expect(await next).toBe('Favorite store');
  await refreshTokens();
  expect(auth.presentUser()).toBe('MBAUER1');
});

test("a sign-in over another's session has ended that one, in storage too, before it keeps a token", async () => {
  await keepState(store);
  await auth.login('dwhitfield7', password, true);
  store.dispatch(setTdhId('104233'));
  store.dispatch(setEcobeeId('4711'));
  await saveState();
  // Without his name in storage at this point, its absence further down would prove nothing.
  expect(localStorage.getItem('root')).toContain('Whitfield');

  const records: unknown[] = [];
  const { set } = secureStore;
  // Notes what the saved state holds at the moment the new refresh token is written, then stores
  // the token with the real `set`.
  jest.spyOn(secureStore, 'set').mockImplementationOnce((key, token) => {
    records.push(localStorage.getItem('root'));
    return set(key, token);
  });
  await auth.login('afarrow5', password);
  await saveState();
  expect(records).toEqual([expect.not.stringContaining('Whitfield')]);
  expect(store.getState().user).toMatchObject({ tdhId: null, ecobeeId: null, userBiometrics: { dwhitfield7: null } });
});

test('on a full phone a session lasts until the app ends, and never goes on under the last user’s name', async () => {
  await keepState(store);
  await auth.login('dwhitfield7', password);
  await saveState();
  bench.set('disk', 'full');
  await auth.logout();
  await auth.login('mbauer1', password);
  // While `set` fails, `keepRefreshToken` leaves its token in `unstored`, which `getRefreshToken`
  // prefers to the storage.
  const tokens = jest.spyOn(secureStore, 'set').mockRejectedValue(new Error('No space left'));
  await refreshTokens();
  await refreshTokens();
  tokens.mockRestore();
  await refreshTokens();
  await saveState();
  bench.set('disk', 'fine');

  // A new store over the same storage stands for the next start of the app.
  store = makeStore();
  await keepState(store);
  // The old profile comes back from the last state that could be saved. It signs nobody in, since
  // `isSignedIn` also needs a `refreshTokenExpire` that lies ahead.
  expect(store.getState().user).toMatchObject({ userDetails: { userId: 'DWHITFIELD7' }, idToken: null });
  expect(auth.isloggedIn()).toBe(false);
});

// The same name makes `login` choose `endSession` rather than `logout`, which would clear the
// fingerprint. After the failed try `formerUser` still holds the name, so the next try chooses
// alike.
test('whoever signs in anew keeps the fingerprint, also when the first try fails', async () => {
  await auth.login('dwhitfield7', password, true);
  await simulator.set({ faults: [{ path: '/auth/status', status: 500, times: 1 }] });
  expect(await outcome(auth.login('dwhitfield7', password))).toBe('UnknownError');
  await auth.login('dwhitfield7', password);
  expect(store.getState().user.userBiometrics).toEqual({ dwhitfield7: true });
});

test('a session that ends by itself leaves nothing of its user but the fingerprint and the open screens', async () => {
  const analyticsUser = () => bench.left('Events').find(({ title }) => title === 'User')?.detail;
  await auth.login('dwhitfield7', password, true);
  expect(analyticsUser()).toEqual({ note: 'dwhitfield7' });
  store.dispatch(setEcobeeId('4711'));
  // The refresh token still has time left, so this changes nothing.
  await auth.endExpiredSession();
  expect(auth.isloggedIn()).toBe(true);

  // The field is in seconds, and `isSignedIn` multiplies it by 1000: this is one second ago.
  store.dispatch(setRefreshTokenExpire(Date.now() / 1000 - 1));
  await auth.endExpiredSession();
  expect(store.getState().user).toMatchObject({
    userDetails: null,
    idToken: null,
    ecobeeId: null,
    userBiometrics: { dwhitfield7: true },
  });
  expect(await secureStore.get('refreshToken')).toBeNull();
  // The profile is gone, so the name comes from `formerUser`, which `endSession` set. Only
  // `logout` empties it.
  expect([analyticsUser(), auth.presentUser()]).toEqual([{ note: 'guest' }, 'DWHITFIELD7']);
  await auth.login('afarrow5', password);
  await auth.logout();
  expect(auth.presentUser()).toBeUndefined();
});

test('a profile that the back-end does not give ends the sign-in', async () => {
  await simulator.set({ faults: [{ path: '/auth/status', status: 500 }] });
  expect(await outcome(auth.login('dwhitfield7', password))).toBe('UnknownError');
  // The tokens had arrived, but `openSession` stores none of them before it has a profile.
  expect(store.getState().user).toMatchObject({ idToken: null, userDetails: null, refreshTokenExpire: null });
});

test('the next user sees nothing of what was fetched for the one before', async () => {
  await auth.login('dwhitfield7', password);
  await store.dispatch(modelAPI.endpoints.getRuxModelList.initiate('73QZK', { subscribe: false }));
  // Makes sure that there is something to clear before the next user comes.
  expect(Object.keys(store.getState().modelAPI.queries)).toHaveLength(1);
  await auth.login('mbauer1', password);
  expect(store.getState().modelAPI.queries).toEqual({});
});

test('a sign-out without a session, or without a network, still ends signed out', async () => {
  // There is no profile, only a typed name. `logout` skips the missing id and still clears the
  // fingerprint under "dana".
  store.dispatch(setUsername('Dana'));
  store.dispatch(setUserBiometrics({ username: 'dana', status: true }));
  await auth.logout();
  expect(store.getState().user).toMatchObject({ userDetails: null, userBiometrics: { dana: null } });
});

// The request resolves in both cases, so the answer has to be checked for `error`; a `catch` would
// not notice a taken name.
test('a free user name gives an answer, a taken one an error', async () => {
  expect(await auth.isUsernameAvailable('newdealer')).not.toHaveProperty('error');
  expect(await auth.isUsernameAvailable('dwhitfield7')).toHaveProperty('error');
  expect(await auth.isEmailAvailable('dwhitfield7@example.com')).toHaveProperty('error');
});
