import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { buildConfiguration } from '@/platform/buildConfiguration';
import type { RootState } from './rootState';

export const featureFlagsSlice = createSlice({
  name: 'featureFlags',
  // The build decides only at the first start; from then on the stored value counts.
  initialState: () => ({ betaEnabled: buildConfiguration.BETA === 'true' }),
  reducers: {
    setBetaEnabled: (state, { payload }: PayloadAction<boolean>) => {
      state.betaEnabled = payload;
    },
  },
});

export const { setBetaEnabled } = featureFlagsSlice.actions;

export const selectBetaEnabled = (state: RootState) => state.featureFlags.betaEnabled;
