import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

const initialState: {
  /** When the user last put off the checklist that follows a board update: ISO 8601 with the local offset. */
  nfcDeferment: string | null;
} = { nfcDeferment: null };

export const nfcDefermentSlice = createSlice({
  name: 'nfcSuccessModalDeferment',
  initialState,
  reducers: {
    setNfcDeferment: (state, { payload }: PayloadAction<string | null>) => {
      state.nfcDeferment = payload;
    },
  },
});

export const { setNfcDeferment } = nfcDefermentSlice.actions;
