import { makeStore } from './makeStore';

/** The app's one store. Services use `storeAccess` instead. */
export const store = makeStore();
