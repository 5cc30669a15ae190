import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/**
 * What an Apply writes, by setting path. The thermostat has the `others` only once it knows its `equipment`, so they
 * follow in a write of their own.
 */
export type Applied = Record<'equipment' | 'others', Record<string, string>>;

type HalfApplied = Record<string, Applied | undefined>;

/** By serial number, each Apply that wasn't seen to end. It outlives the app, since the thermostat keeps its half too. */
export const halfAppliedSlice = createSlice({
  name: 'halfApplied',
  initialState: {} as HalfApplied,
  reducers: {
    /** Without `applied` there is nothing left to do. */
    setHalfApplied: (state, { payload }: PayloadAction<{ serialNumber: string; applied?: Applied }>) => {
      if (payload.applied) state[payload.serialNumber] = payload.applied;
      else delete state[payload.serialNumber];
    },
  },
});

export const { setHalfApplied } = halfAppliedSlice.actions;
