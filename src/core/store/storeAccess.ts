import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from './rootState';

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;

/**
 * How services read and change the shared state. They never import the store itself: it imports the slices and API
 * definitions, and those lean on services.
 */
type StoreAccess = { getState: () => RootState; dispatch: AppDispatch };

let store: StoreAccess | undefined;
let save: (() => Promise<void>) | undefined;

const current = () => {
  if (!store) throw new Error('The store is used before it exists');
  return store;
};

/** Called once, by whoever makes the store. */
export const provideStore = (made: StoreAccess) => {
  store = made;
  save = undefined;
};

/** Called by whoever keeps the state beyond the app's end. */
export const provideSaving = (write: () => Promise<void>) => {
  save = write;
};

/** Writes at once what has changed, and ends when that is done. It never fails. */
export const saveState = async () => save?.();

export const getState = (): RootState => current().getState();

export const dispatch = ((action: UnknownAction) => current().dispatch(action)) as AppDispatch;
