/*
 * Exercises keepState with a real store, where a start of the app is a new store over whatever
 * storage still holds. The usual path is to sign in and add a job, let the delayed write finish,
 * spoil or block something in storage, start again, and look at the restored state. Fake timers
 * drive the delay, so a test has to await settled before the next start, or its changes are still
 * waiting in memory. The spy on AppState collects the listeners through which leaving the app is
 * played.
 */
import { AppState } from 'react-native';
import { addJob } from '@/core/store/jobsSlice';
import { setNfcConfigurationNote } from '@/equipment/board/nfcSlice';
import { disk } from '@/platform/files/index.web';
import { keyValueStore } from '@/platform/keyValueStore';
import { secureStore } from '@/platform/secureStore';
import { setIDToken, setIdTokenExpiration, setRefreshTokenExpire, setUsername } from '@/server/user/userSlice';
import { setThermostatSerialNumber } from '@/thermostat/thermostatSlice';
import { addSearchHistoryItem } from '@/toolbox/home/searchHistorySlice';
import { showAlert } from '@/ui/dialogs/alert';
import { makeStore } from './makeStore';
import { keepState } from './persistence';

jest.mock('@/ui/dialogs/alert', () => ({ showAlert: jest.fn() }));

const phases = jest.spyOn(AppState, 'addEventListener');

/** The app in another phase, as the phone reports it. */
const leaveApp = () => {
  // Listeners sit in the recorded calls as [event, listener]. start() clears those calls, so only
  // listeners added since the latest start hear this, and an earlier store isn't asked to write.
  for (const [, listener] of phases.mock.calls) listener('background');
};

/** The app after a new start, with what the phone has kept. */
async function start() {
  phases.mockClear();
  const store = makeStore();
  await keepState(store);
  return store;
}

/**
 * Longer than the 500 ms for which changes gather. The async form also lets promises run between
 * timers, so the chain of removing, writing and setting that follows the timer gets done.
 */
const settled = () => jest.advanceTimersByTimeAsync(1000);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  localStorage.clear();
  // keepState ignores the returned subscription, so a bare remove is enough.
  phases.mockImplementation(() => ({ remove: () => undefined }));
});
// Takes off what single tests put on the two stores, such as a get that rejects, before the next
// test relies on them.
afterEach(() => jest.restoreAllMocks());

/**
 * Leaves a record and both tokens in storage, as a finished session would, for the next start to
 * find.
 */
async function signedInWithAJob() {
  const store = await start();
  store.dispatch(addJob({ name: 'Miller, cellar' }));
  store.dispatch(setUsername('Sam'));
  // keepState writes only the ID token, so this one is stored by hand. It must come after start(),
  // which finds no user record and therefore deletes a leftover refresh token.
  await secureStore.set('refreshToken', 'a.refresh.token');
  store.dispatch(setIDToken('a.secret.token'));
  store.dispatch(setIdTokenExpiration(2_000_000_000));
  store.dispatch(setRefreshTokenExpire(2_100_000_000));
  // A change in a slice that isn't kept, to show that it's back to its first value after the next
  // start.
  store.dispatch(setNfcConfigurationNote('not kept'));
  await settled();
}

test('the next start finds jobs and user, and only the protected storage knows the token', async () => {
  await signedInWithAJob();
  const { jobs, user, nfc } = (await start()).getState();
  expect(jobs.jobs).toEqual([{ name: 'Miller, cellar', archived: false, items: [] }]);
  expect(user).toMatchObject({ username: 'Sam', idToken: 'a.secret.token', idTokenExpiration: 2_000_000_000 });
  expect(nfc.configurationNote).toBe('');
  expect(await keyValueStore.get('root')).not.toContain('a.secret.token');
});

test('signing out takes the token from the protected storage', async () => {
  await signedInWithAJob();
  // Null differs from the token read at the start, so keep removes the stored one, writes the
  // record and sets no new one.
  (await start()).dispatch(setIDToken(null));
  await settled();
  expect(await secureStore.get('idToken')).toBeNull();
});

// Each function damages the text of the record, which has one line per slice, such as "jobs
// {...}". With "jobs [" that line no longer parses, so jobs fall back to the empty list while the
// user line still gives Sam. Text without any slice line restores nothing.
test.each([
  ['cut off in the last slice', (record: string) => record.slice(0, -5), { user: 'Sam', jobs: 1 }],
  ['with damaged jobs', (record: string) => record.replace('jobs {', 'jobs ['), { user: 'Sam', jobs: 0 }],
  [
    'of an older version',
    (record: string) => record.replace('"newJobModalVisible":false,', ''),
    { user: 'Sam', jobs: 1 },
  ],
  [
    'with null for a map',
    (record: string) => record.replace('"favoriteStore":{}', '"favoriteStore":null'),
    { user: 'Sam', jobs: 1 },
  ],
  [
    'with null for the lists',
    (record: string) => record.replaceAll('"items":[]', '"items":null'),
    { user: 'Sam', jobs: 1 },
  ],
  [
    'with entries that are none',
    (record: string) => record.replace('"jobs":[', '"jobs":[null,7,{},'),
    { user: 'Sam', jobs: 1 },
  ],
  ['with a number for a name', (record: string) => record.replace('"Sam"', '5'), { user: null, jobs: 1 }],
  ['that is no record at all', () => '{"user":"5"', { user: null, jobs: 0 }],
])('a record %s: the app starts with what can be read', async (_, damage, expected) => {
  await signedInWithAJob();
  await keyValueStore.set('root', damage((await keyValueStore.get('root')) ?? ''));
  const { user, jobs, searchHistory } = (await start()).getState();
  expect({ user: user.username, jobs: jobs.jobs.length }).toEqual(expected);
  expect([jobs.newJobModalVisible, user.favoriteStore, searchHistory.items]).toEqual([false, {}, []]);
  // Entries without a usable list must get an empty one, as screens would otherwise meet null.
  // Where no job survived, the loop has nothing to check.
  for (const job of jobs.jobs) expect(job.items).toEqual([]);
});

test('a favourite store that was kept with numbers is known again', async () => {
  await signedInWithAJob();
  const record = (await keyValueStore.get('root')) ?? '';
  const kept = '"favoriteStore":{"Guest":{"companyId":7,"storeNumber":12}}';
  await keyValueStore.set('root', record.replace('"favoriteStore":{}', kept));
  const { user } = (await start()).getState();
  expect(user.favoriteStore).toEqual({ Guest: { companyId: '7', storeNumber: '12' } });
});

test('a lost token counts as expired; the user stays signed in', async () => {
  await signedInWithAJob();
  // The record still has the date 2,000,000,000, but without a token withTokens sets it to 0. The
  // refresh token is still there, so its own date stays.
  await secureStore.remove('idToken');
  const { user } = (await start()).getState();
  expect(user).toMatchObject({
    username: 'Sam',
    idToken: null,
    idTokenExpiration: 0,
    refreshTokenExpire: 2_100_000_000,
  });
});

// In both cases the ID token is null, because keepState turns a failed read into null. They differ
// in the refresh token: a clear "nothing there" ends the session, a failure proves nothing and
// leaves the date alone.
test.each([
  ['is empty, as after a backup was restored, the session is over', async () => null, 0],
  ['only fails, the session stays', () => Promise.reject(new Error('locked')), 2_100_000_000],
])('when the protected storage %s', async (_, read, refreshTokenExpire) => {
  await signedInWithAJob();
  jest.spyOn(secureStore, 'get').mockImplementation(read);
  expect((await start()).getState().user).toMatchObject({ idToken: null, refreshTokenExpire });
});

test("while the protected storage fails, jobs are saved, and nobody gets the last user's token", async () => {
  await signedInWithAJob();
  const store = await start();
  // Removing fails, so keep writes the record with the expiration 0 and never stores the new
  // token. The old one is still in storage at the next start, but the date 0 makes withTokens
  // ignore it.
  jest.spyOn(secureStore, 'remove').mockRejectedValue(new Error('locked'));
  store.dispatch(setIDToken('the.next.users'));
  store.dispatch(addJob({ name: 'Okafor, attic' }));
  await settled();
  const { jobs, user } = (await start()).getState();
  expect([jobs.jobs.length, user.idToken]).toEqual([2, null]);
});

test('the tokens that an earlier installation left behind are deleted', async () => {
  await secureStore.set('idToken', 'left.over');
  await secureStore.set('refreshToken', 'left.over');
  const store = await start();
  expect(store.getState().user.idToken).toBeNull();
  expect([await secureStore.get('idToken'), await secureStore.get('refreshToken')]).toEqual([null, null]);
});

test("when storage can't be read, only a new start helps, and nothing that may still be good is overwritten", async () => {
  await signedInWithAJob();
  const kept = await keyValueStore.get('root');
  // Fails once only, so that the comparison at the end reads the real record again. After the
  // failure keepState returns before it subscribes or deletes tokens, so neither the new job nor
  // leaving the app can write.
  jest.spyOn(keyValueStore, 'get').mockRejectedValueOnce(new Error('busy'));
  const store = await start();
  expect(showAlert).toHaveBeenCalledWith('Warning!', expect.stringContaining('open it again'));
  store.dispatch(addJob({ name: 'new' }));
  await settled();
  leaveApp();
  await settled();
  expect(await keyValueStore.get('root')).toBe(kept);
  expect(await secureStore.get('idToken')).toBe('a.secret.token');
});

test('that nothing can be saved is said once, and made up for when the app is left', async () => {
  const store = await start();
  disk.set('full');
  for (const name of ['told', 'kept after all']) {
    store.dispatch(addJob({ name }));
    await settled();
  }
  // Both writes failed, and the second was silent. Each failure also puts the saved state back, so
  // leaving the app still sees a change and writes both jobs.
  expect(showAlert).toHaveBeenCalledTimes(1);
  disk.set('fine');
  leaveApp();
  await settled();
  expect(await keyValueStore.get('root')).toContain('kept after all');
});

describe('storage traffic', () => {
  test('start: the record and the token are read once each', async () => {
    const reads = [jest.spyOn(keyValueStore, 'get'), jest.spyOn(secureStore, 'get')];
    await start();
    // Without a restored user, nothing asks whether a refresh token is held, which would need a
    // further read.
    expect(reads.map((read) => read.mock.calls.length)).toEqual([1, 1]);
  });

  test('twenty quick job changes: at most two writes', async () => {
    const store = await start();
    const writes = jest.spyOn(keyValueStore, 'set');
    for (let job = 0; job < 20; job++) {
      store.dispatch(addJob({ name: `Job ${job}` }));
      // Twenty steps of 20 ms take 400 ms. The timer starts with the first change and isn't
      // restarted by later ones, so it fires at 500 ms with all twenty jobs.
      await jest.advanceTimersByTimeAsync(20);
    }
    await settled();
    expect(writes.mock.calls.length).toBeLessThanOrEqual(2);
    expect(writes.mock.calls.at(-1)?.[1]).toContain('Job 19');
  });

  test('a hundred changes of equipment state: no write', async () => {
    const store = await start();
    const writes = jest.spyOn(keyValueStore, 'set');
    for (let count = 0; count < 50; count++) {
      store.dispatch(setNfcConfigurationNote(`${count}`));
      store.dispatch(setThermostatSerialNumber(`${count}`));
    }
    await settled();
    // Leaving the app skips the timer but not the comparison of the kept slices, so it writes
    // nothing here either.
    leaveApp();
    await settled();
    expect(writes).not.toHaveBeenCalled();
  });

  test('leaving the app writes at once', async () => {
    const store = await start();
    store.dispatch(addSearchHistoryItem({ label: '73QZK', category: 'model' }));
    leaveApp();
    // No timer is advanced, and one turn of the promise queue must do. A further await ahead of
    // the write in keep would break this.
    await Promise.resolve();
    expect(localStorage.getItem('root')).toContain('73QZK');
  });
});
