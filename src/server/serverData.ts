import {
  createAction,
  isAction,
  isFulfilled,
  isPending,
  isRejected,
  type Middleware,
  type PayloadAction,
} from '@reduxjs/toolkit';
import { currentRoute } from '@/core/navigation/navigate';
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

type Asked = {
  endpointName: never;
  originalArgs: never;
  queryCacheKey: string;
  subscribe?: boolean;
  forceRefetch?: boolean;
};

/** The screen that was open when a running request was sent, under the request's id. */
const senders = new Map<string, string | undefined>();

/**
 * A look-up may hang, and must hold nobody back. It is given up with the last screen that waits for it. Whoever asks anew
 * (Retry, Search, a service, the next screen) would join it, so another takes its place, and the open screens follow by
 * themselves. The askers of one screen share theirs.
 */
export const endHangingLookUps: Middleware<object, RootState, AppDispatch> = (store) => (next) => (action) => {
  const api = isAction(action) && serverApis.find(({ reducerPath }) => action.type.startsWith(`${reducerPath}/`));
  if (!api) return next(action);
  const runningUnder = (key: string) => {
    const lookUp = store.getState()[api.reducerPath].queries[key];
    return lookUp?.status === 'pending' ? lookUp : undefined;
  };

  if (isPending(action)) senders.set(action.meta.requestId, currentRoute());
  if (isFulfilled(action) || isRejected(action)) senders.delete(action.meta.requestId);
  if (isRejected(action) && action.meta.condition) {
    const { endpointName, originalArgs, queryCacheKey, subscribe, forceRefetch } = action.meta.arg as Asked;
    const running = runningUnder(queryCacheKey);
    const isAnew = subscribe ? senders.get(running?.requestId ?? '') !== currentRoute() : forceRefetch;
    const endpoint = (api.endpoints as Endpoints)[endpointName];
    if (running && isAnew && endpoint) {
      store.dispatch(api.util.removeQueryData(endpointName, originalArgs));
      store.dispatch(endpoint.initiate(originalArgs, { subscribe: false }));
    }
  }
  const result = next(action);
  if (api.internalActions.unsubscribeQueryResult.match(action)) {
    const { endpointName, originalArgs } = runningUnder(action.payload.queryCacheKey) ?? {};
    const given = [endpointName as never, originalArgs as never] as const;
    if (endpointName) store.dispatch(api.util.removeQueryData(...given, { onlyIfUnused: true }));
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
