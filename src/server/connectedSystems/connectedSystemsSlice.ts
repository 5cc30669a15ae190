import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

type OrbisState = { cancelConnectionTimer?: ReturnType<typeof setTimeout> | number };

const initialState: OrbisState = {};

/** What the connected-system screens share. */
export const orbisSlice = createSlice({
  name: 'orbis',
  initialState,
  reducers: {
    setCancelConnectionTimer: (state, { payload }: PayloadAction<OrbisState['cancelConnectionTimer']>) => {
      clearTimeout(state.cancelConnectionTimer);
      state.cancelConnectionTimer = payload;
    },
  },
});

export const { setCancelConnectionTimer } = orbisSlice.actions;
