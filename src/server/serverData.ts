import { createAction, isRejected, type Middleware, type PayloadAction } from '@reduxjs/toolkit';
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

type Asked = { endpointName: never; originalArgs: never; subscribe?: boolean; forceRefetch?: boolean };

/**
 * A look-up may hang, and must hold nobody back. It is given up with the last screen that waits for it. Whoever asks anew
 * (Retry, Search, a service) would join it, so another takes its place, and the open screens follow by themselves.
 */
export const endHangingLookUps: Middleware<object, RootState, AppDispatch> = (store) => (next) => (action) => {
  const result = next(action);
  for (const { reducerPath, endpoints, internalActions, util } of serverApis) {
    if (internalActions.unsubscribeQueryResult.match(action)) {
      const lookUp = store.getState()[reducerPath].queries[action.payload.queryCacheKey];
      if (lookUp?.status === 'pending') {
        store.dispatch(
          util.removeQueryData(lookUp.endpointName as never, lookUp.originalArgs as never, { onlyIfUnused: true }),
        );
      }
    } else if (isRejected(action) && action.meta.condition && action.type.startsWith(`${reducerPath}/`)) {
      const { endpointName, originalArgs, subscribe, forceRefetch } = action.meta.arg as Asked;
      const endpoint = (endpoints as Endpoints)[endpointName];
      if (!endpoint || !forceRefetch || subscribe) continue;
      store.dispatch(util.removeQueryData(endpointName, originalArgs));
      store.dispatch(endpoint.initiate(originalArgs, { subscribe: false }));
    }
  }
  return result;
};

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
