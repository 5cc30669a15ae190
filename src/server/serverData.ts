import { createAction } from '@reduxjs/toolkit';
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
type ServerApi = { reducerPath: CacheName; endpoints: object; util: { getMiddlewareState: () => Question } };

let serverApis: readonly ServerApi[] = [];

/** Called by whoever makes the store: some of the caches belong to areas above this one. */
export const provideServerApis = (apis: readonly ServerApi[]) => {
  serverApis = apis;
};

/** The state learns only half a second later which screens ask. */
const askersOf = ({ util }: ServerApi) => dispatch(util.getMiddlewareState()) as Askers;

/** Whether an open screen still wants the answer that the cache keeps under this key. */
export const isWanted = (key: string) => serverApis.some((api) => askersOf(api)?.getSubscriptionCount(key));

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
