import { graphqlClient } from '../../server/connectedSystems/client';
import { setCancelConnectionTimer } from '../../server/connectedSystems/connectedSystemsSlice';
import { forgetServerData, serverApis } from './rootReducer';
import { setDealerControlStatus } from './slices/thermostatSlice';
import { type AppDispatch, dispatch, getState } from './storeAccess';

type Question = Parameters<AppDispatch>[0];
type Endpoints = Record<string, { initiate: (sent: unknown, options: object) => Question }>;

/** What open screens have asked the servers. */
function openQuestions() {
  const state = getState();
  return serverApis.flatMap(({ reducerPath, endpoints, util }) => {
    // The state learns only half a second later which screens ask.
    const askers = dispatch(util.getMiddlewareState());
    return Object.entries(state[reducerPath].queries).flatMap(([key, query]) => {
      const isOpen = askers?.getSubscriptionCount(key);
      const endpoint = (endpoints as Endpoints)[query?.endpointName ?? ''];
      return isOpen && endpoint
        ? [endpoint.initiate(query?.originalArgs, { subscribe: false, forceRefetch: true })]
        : [];
    });
  });
}

let unanswered: Question[] = [];

/** Called at every sign-in, so that nobody sees the customers of the user before. Jobs and histories stay. */
export async function clearServerData() {
  unanswered = openQuestions();
  dispatch(setCancelConnectionTimer(undefined));
  dispatch(forgetServerData());
  dispatch(setDealerControlStatus(''));
  await graphqlClient.clearStore();
}

/** Once it is clear who is signed in: open screens would wait for ever for the answers that were cleared. */
export function askAgain() {
  for (const question of unanswered) dispatch(question);
  unanswered = [];
}
