/*
 * Mounts the start-up hook on a real store, with the dealer query and the Bluetooth set-up mocked,
 * and checks what ends up in the store. Where timing matters, a test holds back the promise of a
 * mock and settles it by hand, so that users can come and go while the work is still running.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { restoreState } from '@/app/store/rootReducer';
import { initBluetoothSetup } from '@/equipment/bluetooth/moduleSetup';
import { graphqlClient } from '@/server/connectedSystems/client';
import {
  initialState,
  setEcobeeId,
  setRefreshTokenExpire,
  setTdhId,
  setUserDetails,
  type UserDetails,
} from '@/server/user/userSlice';
import { useHomeStartUp } from './useHomeStartUp';

jest.mock('@/equipment/bluetooth/moduleSetup');
jest.mock('@/server/connectedSystems/client', () => ({ graphqlClient: { query: jest.fn() } }));
const query = jest.mocked(graphqlClient.query);
const prepareModule = jest.mocked(initBluetoothSetup);

/**
 * Both users have the same company. Changing from one to the other therefore starts a new
 * Bluetooth set-up, which follows the user, but no new dealer query, which follows the company id.
 */
const dana = { userId: 'DANA', company: { id: '104233' } } as UserDetails;
const lee = { userId: 'LEE', company: { id: '104233' } } as UserDetails;
const dealer = { queryDealerById: { data: { id: 'TDH-1', ecobeePin: '7788' } } };

const showHome = (store: ReturnType<typeof makeStore>) =>
  renderHook(() => useHomeStartUp(), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  });

/**
 * Fills the store before the hook is mounted, since its effects read the state at once. The expiry
 * is in seconds and lies a minute ahead; a guest has null for both values.
 */
async function openHome(userDetails: UserDetails | null) {
  const store = makeStore();
  const refreshTokenExpire = userDetails && Date.now() / 1000 + 60;
  store.dispatch(restoreState({ user: { ...initialState, userDetails, refreshTokenExpire } }));
  await showHome(store);
  return store;
}

// A reset also removes the implementations, so each test has to set up its own.
beforeEach(() => jest.resetAllMocks());

test('a guest starts nothing before signing in', async () => {
  query.mockRejectedValue(new Error('No network'));
  prepareModule.mockResolvedValue();
  const store = await openHome(null);
  expect(query).not.toHaveBeenCalled();
  expect(prepareModule).not.toHaveBeenCalled();

  // Both values go in within one `act`, so the expiry is in the store as well by the time the
  // effects run.
  await act(async () => {
    store.dispatch(setUserDetails(dana));
    store.dispatch(setRefreshTokenExpire(Date.now() / 1000 + 60));
  });
  expect(query).toHaveBeenCalledTimes(1);
  expect(prepareModule.mock.calls).toEqual([['DANA']]);
});

test("a dealer's numbers belong to the company that is signed in when they arrive", async () => {
  // Each query puts its own `resolve` here, so `arrive` answers the latest one.
  let answer = (_: unknown) => {};
  query.mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }) as never,
  );
  prepareModule.mockResolvedValue();
  const store = await openHome(dana);
  const numbers = () => [store.getState().user.tdhId, store.getState().user.ecobeeId];
  const signIn = (user: UserDetails | null) => act(async () => store.dispatch(setUserDetails(user)));
  const arrive = () => act(async () => answer({ data: dealer }));

  // The query for company 104233 is still open when the user leaves. Its answer then finds no
  // company signed in and is dropped.
  await signIn(null);
  await arrive();
  expect(numbers()).toEqual([null, null]);

  await signIn(dana);
  await arrive();
  expect(numbers()).toEqual(['TDH-1', '7788']);

  // Signing out clears them, and the next sign-in brings them back.
  await act(async () => {
    store.dispatch(setTdhId(null));
    store.dispatch(setEcobeeId(null));
    store.dispatch(setUserDetails(null));
  });
  // The company id went from undefined back to 104233, and that change is what runs the query
  // again.
  await signIn(dana);
  await arrive();
  expect(numbers()).toEqual(['TDH-1', '7788']);
});

test('a new home screen leaves a running Bluetooth set-up alone, and repeats one that has failed', async () => {
  query.mockRejectedValue(new Error('No network'));
  let fail = (_: Error) => {};
  prepareModule.mockImplementation(
    () =>
      new Promise((_, reject) => {
        fail = reject;
      }),
  );
  const store = await openHome(dana);
  // The second screen finds the set-up in progress for the same user and returns before calling
  // the module.
  await showHome(store);
  expect(prepareModule).toHaveBeenCalledTimes(1);

  // The failure lowers the progress flag but leaves the module not set up, so the next screen
  // calls it once more.
  await act(async () => fail(new Error('No key')));
  await showHome(store);
  expect(prepareModule).toHaveBeenCalledTimes(2);
});

// The last three columns are the user signed in at the end, whether the module then counts as set
// up, and whether a set-up is still running. In the last row DANA's success doesn't count for LEE,
// and the progress flag stays up because LEE's own set-up hasn't ended.
test.each([
  ['succeeds', undefined, dana, true, false],
  ['fails', new Error('No key'), dana, false, false],
  ['succeeds for a user who has gone', undefined, null, false, false],
  ['succeeds when the next user’s has begun', undefined, lee, false, true],
])('the Bluetooth module counts as set up: when its set-up %s', async (_, failure, userAtEnd, isSetUp, isRunning) => {
  query.mockRejectedValue(new Error('No network'));
  let end = () => {};
  prepareModule.mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        end = () => (failure ? reject(failure) : resolve());
      }),
  );
  const store = await openHome(dana);
  expect(store.getState().user.bluetoothSyncInProgress).toBe(true);
  // Signing LEE in calls the mock again and replaces `end`, so the first one is kept; otherwise
  // LEE's set-up would be ended instead of DANA's.
  const endFirst = end;
  await act(async () => store.dispatch(setUserDetails(userAtEnd)));
  await act(async () => endFirst());
  expect(store.getState().user).toMatchObject({ bluetoothSetupStatus: isSetUp, bluetoothSyncInProgress: isRunning });
});
