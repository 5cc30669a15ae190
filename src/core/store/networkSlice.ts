/*
 * Keeps one flag for the connection. It starts as true, so the app counts as online until
 * something else is dispatched.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from './rootState';

/** Follows the phone's network in both directions; see `app/App.tsx`. */
export const networkSlice = createSlice({
  name: 'network',
  initialState: { isConnectedToNetwork: true },
  reducers: {
    // The payload replaces the flag, so repeating a value changes nothing.
    setIsConnectedToNetwork: (state, { payload }: PayloadAction<boolean>) => {
      state.isConnectedToNetwork = payload;
    },
  },
});

export const { setIsConnectedToNetwork } = networkSlice.actions;

export const selectIsConnectedToNetwork = (state: RootState) => state.network.isConnectedToNetwork;
