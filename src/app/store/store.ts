import { makeStore } from './makeStore';
import { keepState } from './persistence';

/** The app's one store. Services use `storeAccess` instead. */
export const store = makeStore();

/** Ends when jobs, histories and the signed-in user are back. It never fails. */
export const stateIsRestored = keepState(store);
