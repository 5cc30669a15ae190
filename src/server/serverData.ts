import { createAction, isRejected, type Middleware, type PayloadAction } from '@reduxjs/toolkit';
import type { BaseQueryFn } from '@reduxjs/toolkit/query';
import { currentVisit } from '@/core/navigation/navigate';
import type { RootState } from '@/core/store/rootState';
import { type AppDispatch, dispatch, getState } from '@/core/store/storeAccess';

/**
 * Forgets what the servers said: each slice that holds some of it answers this action. Screens that are open don't ask
 * again: they may belong to another user.
 */
export const forgetServerData = createAction('root/forgetServerData');

export type Question = Parameters<AppDispatch>[0];
type Endpoints = Record<string, { initiate: (sent: unknown, options: object) => Question }>;
type Askers = { getSubscriptionCount: (key: string) => number } | undefined;
type CacheName = {
  [Name in keyof RootState]: RootState[Name] extends { queries: object } ? Name : never;
}[keyof RootState];
type ServerApi = {
  reducerPath: CacheName;
  endpoints: object;
  util: {
    getMiddlewareState: () => Question;
    getRunningQueriesThunk: () => Question;
    removeQueryData: (endpointName: never, sent: never, options?: { onlyIfUnused: boolean }) => Question;
  };
  internalActions: {
    unsubscribeQueryResult: { match: (action: unknown) => action is PayloadAction<{ queryCacheKey: string }> };
  };
};

let serverApis: readonly ServerApi[] = [];

/** Called by whoever makes the store: some of the caches belong to areas above this one. */
export const provideServerApis = (apis: readonly ServerApi[]) => {
  serverApis = apis;
};

/** The state learns only half a second later which screens ask. */
const askersOf = ({ util }: ServerApi) => dispatch(util.getMiddlewareState()) as Askers;

/** What ends a look-up's request and sends it again, under the look-up's place in the cache. */
const underWay = new Map<string, { sender?: string; sendAnew: () => void }>();

/**
 * Makes a base query whose requests can be sent anew within their look-up. So the cache goes on as if nothing had
 * happened, and everybody who waits gets the new answer. A change is never sent twice.
 */
export function resendable<Query extends BaseQueryFn>(query: Query) {
  const send: BaseQueryFn = async (request, api, options) => {
    const { queryCacheKey: key, signal } = api;
    if (!key) return query(request, api, options);
    while (!signal.aborted) {
      const attempt = new AbortController();
      signal.addEventListener('abort', () => attempt.abort());
      const { promise: askedAnew, resolve: sendAnew } = Promise.withResolvers<void>();
      const lookUp = { sender: currentVisit(), sendAnew };
      underWay.set(key, lookUp);
      const answer = await Promise.race([askedAnew, query(request, { ...api, signal: attempt.signal }, options)]);
      // The place of a look-up that was given up may be another's by now.
      if (underWay.get(key) === lookUp) underWay.delete(key);
      if (answer) return answer;
      attempt.abort();
    }
    return { error: 'Given up' };
  };
  return send as Query;
}

/**
 * A look-up may hang, and must hold nobody back. It is given up with the last screen that waits for it. Whoever asks anew
 * (Retry, Search, a service, the next screen) joins it, and has it sent again. The askers of one screen share a request.
 */
export const endHangingLookUps: Middleware<object, RootState, AppDispatch> = (store) => (next) => (action) => {
  if (isRejected(action) && action.meta.condition) {
    const { queryCacheKey, forceRefetch } = action.meta.arg as { queryCacheKey: string; forceRefetch?: boolean };
    const joined = underWay.get(queryCacheKey);
    if (forceRefetch || joined?.sender !== currentVisit()) joined?.sendAnew();
  }
  const result = next(action);
  for (const { reducerPath, internalActions, util } of serverApis) {
    if (!internalActions.unsubscribeQueryResult.match(action)) continue;
    const left = store.getState()[reducerPath].queries[action.payload.queryCacheKey];
    if (left?.status !== 'pending') continue;
    const given = [left.endpointName as never, left.originalArgs as never] as const;
    store.dispatch(util.removeQueryData(...given, { onlyIfUnused: true }));
  }
  return result;
};

type LookUp = Promise<unknown> & { abort: () => void };

/** All look-ups that are under way, also those that open screens wait for. */
export const runningLookUps = () =>
  serverApis.flatMap(({ util }) => dispatch(util.getRunningQueriesThunk()) as unknown as LookUp[]);

/** What open screens have asked the servers. */
export function openQuestions() {
  const state = getState();
  return serverApis.flatMap((api) => {
    const { reducerPath, endpoints } = api;
    const askers = askersOf(api);
    return Object.entries(state[reducerPath].queries).flatMap(([key, query]) => {
      const isOpen = askers?.getSubscriptionCount(key);
      const endpoint = (endpoints as Endpoints)[query?.endpointName ?? ''];
      return isOpen && endpoint
        ? [endpoint.initiate(query?.originalArgs, { subscribe: false, forceRefetch: true })]
        : [];
    });
  });
}
