/*
 * Runs the search hook in a real store against the simulator, with only the navigation mocked. It
 * follows one refused search through a retry and a second mounting, and counts how often the
 * sign-in was opened.
 */
import { simulator } from '../../../test/simulator';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { restoreState } from '@/app/store/rootReducer';
import { navigate } from '@/core/navigation/navigate';
import type { LiteratureSearchParams } from '@/server/rest/documentsApi';
import { oktaAuthApi } from '@/server/signIn/identityProvider';
import { initialState, type UserDetails } from '@/server/user/userSlice';
import { useDocumentSearch } from './useDocumentSearch';

jest.mock('@/core/navigation/navigate');
/**
 * This is the array that the mock appends to, so it grows during the test. Clearing the mock would
 * replace its array and leave this one behind.
 */
const opened = jest.mocked(navigate).mock.calls;

beforeAll(simulator.start);
afterAll(simulator.stop);

/**
 * Signs in through the real endpoint, then puts the tokens into the user's state, where two of
 * them go by other names.
 */
async function signIn(store: ReturnType<typeof makeStore>) {
  const name = { username: 'dwhitfield7', password: 'Warm-House-7' };
  const tokens = await store.dispatch(oktaAuthApi.endpoints.signin.initiate(name)).unwrap();
  const userDetails = { userId: 'DWHITFIELD7', userStatus: 'Active' } as UserDetails;
  const { oktaIdToken: idToken, idTokenExpiration, refreshTokenExpiration: refreshTokenExpire } = tokens;
  store.dispatch(
    restoreState({ user: { ...initialState, userDetails, idToken, idTokenExpiration, refreshTokenExpire } }),
  );
}

/**
 * The store comes from the caller, so two mountings can share one cache.
 */
async function openResults(store: ReturnType<typeof makeStore>, search: LiteratureSearchParams) {
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return renderHook(useDocumentSearch, { initialProps: search, wrapper });
}

test('each refusal leads to the sign-in once, and one from an earlier search leads nowhere', async () => {
  const store = makeStore();
  await signIn(store);
  // Two refusals cover the first search and the retry; the third request gets a real answer.
  await simulator.set({ faults: [{ path: '/secure/search', status: 403, times: 2 }] });
  const first = await openResults(store, { q: 'furnace' });
  await waitFor(() => expect(opened).toEqual([['Sign In', { isFromDealerSelection: false }]]));
  expect(first.result.current.hasFailed).toBe(true);
  // The retry's refusal has a later time stamp than the one already told, so it leads to the
  // sign-in again.
  await act(async () => first.result.current.retry());
  await waitFor(() => expect(opened).toHaveLength(2));
  await first.unmount();

  // The same search meets the refusal left in the cache. The new hook counts only refusals that
  // arrive after its own start, so the number of calls stays at two.
  const second = await openResults(store, { q: 'furnace' });
  await waitFor(() => expect(second.result.current.answer?.documents?.count).toBeGreaterThan(0));
  expect(opened).toHaveLength(2);
});
