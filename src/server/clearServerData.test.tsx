/*
 * Checks what is left after `clearServerData` and what `askAgain` then asks. A real store, the
 * REST API and the GraphQL client are filled with one user's data, cleared, and looked at again.
 * Clearing and asking anew are separate steps, and the tests rely on that order: the first counts
 * the questions after each step, the second lets a new question arise between them.
 */
import { gql } from '@apollo/client';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { addJob } from '@/core/store/jobsSlice';
import { setDealerControlStatus } from '@/thermostat/thermostatSlice';
import { askAgain, clearServerData } from './clearServerData';
import { graphqlClient } from './connectedSystems/client';
import { setCancelConnectionTimer } from './connectedSystems/connectedSystemsSlice';
import { modelAPI } from './rest/modelApi';

// Time moves only when a test advances it, apart from what `waitFor` does by itself while it
// polls.
jest.useFakeTimers();

/**
 * A question answered with this stays under way for good.
 */
const never = new Promise<never>(() => {});

test.each([
  ['has been answered', { data: 'the last user' }, 'the last user'],
  ['is under way', never, undefined],
])(
  'a new user finds nothing of the last one, and a screen whose question %s asks anew when told to',
  async (_, first, seen) => {
    const store = makeStore();
    const asked = jest.fn<Promise<{ data: string }> | { data: string }, []>(() => ({ data: 'the next user' }));
    // Only the first question gets the last user's answer, or none at all; later ones get the next
    // user's.
    asked.mockReturnValueOnce(first);
    // The API object is shared by all runs, so the endpoint of the run before must be replaced for
    // this run's mock to be asked.
    const { useCustomerQuery } = modelAPI.injectEndpoints({
      endpoints: (build) => ({ customer: build.query<string, void>({ queryFn: asked }) }),
      overrideExisting: true,
    });
    const screen = await renderHook(() => useCustomerQuery(), {
      wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
    });
    // For the question under way, `seen` is undefined, so this holds without an answer.
    await waitFor(() => expect(screen.result.current.data).toBe(seen));

    const customers = gql`{ customers }`;
    // This cache lies outside the Redux store and is therefore checked on its own below.
    graphqlClient.writeQuery({ query: customers, data: { customers: ['the last user'] } });
    const disconnect = jest.fn();
    await act(async () => {
      // Due after 1 ms: the 20 ms below would fire it if clearing left it running.
      store.dispatch(setCancelConnectionTimer(setTimeout(disconnect, 1)));
      store.dispatch(setDealerControlStatus('linked'));
      store.dispatch(addJob({ name: 'stays' }));
      await clearServerData();
      await jest.advanceTimersByTimeAsync(20);
    });

    const state = store.getState();
    expect(JSON.stringify(state)).not.toContain('the last user');
    expect(graphqlClient.readQuery({ query: customers })).toBeNull();
    // The thermostat's status is reset, while the job, which isn't the server's, stays.
    expect([state.thermostat.dealerControlStatus, state.jobs.jobs.length]).toEqual(['', 1]);
    expect(disconnect).not.toHaveBeenCalled();
    // Still the first question alone: clearing by itself asks nothing, even with the screen
    // mounted.
    expect(asked).toHaveBeenCalledTimes(1);

    await act(async () => askAgain());
    await waitFor(() => expect(screen.result.current.data).toBe('the next user'));
    // With nothing cleared since, a second call must not ask again.
    askAgain();
    expect(asked).toHaveBeenCalledTimes(2);
  },
);

test('what a screen asks because its last question was given up is asked anew, too', async () => {
  const store = makeStore();
  const asked = jest.fn<Promise<{ data: string }> | { data: string }, []>(() => ({ data: 'the next user' }));
  // The first two questions never end, so data can come only from a third or later one.
  asked.mockReturnValueOnce(never).mockReturnValueOnce(never);
  const { customer } = modelAPI.injectEndpoints({
    endpoints: (build) => ({ customer: build.query<string, string>({ queryFn: asked }) }),
    overrideExisting: true,
  }).endpoints;
  // The second question is sent only once the first has ended, which here happens because clearing
  // gives it up.
  void store.dispatch(customer.initiate('by model')).then(() => store.dispatch(customer.initiate('by series')));
  await clearServerData();
  askAgain();
  await jest.advanceTimersByTimeAsync(20);
  // Had `askAgain` missed the question by series, it would still be waiting and have no data.
  expect(customer.select('by series')(store.getState()).data).toBe('the next user');
});
