import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

type AccountState = { isFetching: boolean; accountDetails: Record<string, unknown> | null };

const initialState: AccountState = { isFetching: false, accountDetails: null };

/** The account that the sign-up screens are putting together. */
export const accountSlice = createSlice({
  name: 'createAccountApi',
  initialState,
  reducers: {
    setAccountDetails: (state, { payload }: PayloadAction<AccountState['accountDetails']>) => {
      state.accountDetails = payload;
    },
  },
});

export const { setAccountDetails } = accountSlice.actions;
