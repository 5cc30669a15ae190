import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@/core/store/rootState';

export type AccountDetails = {
  username: string;
  password: string;
  firstName: string;
  lastName: string;
  phoneNumber: string;
  emailAddress: string;
  /** Comes last, at the company step. */
  hvacCompanyId?: string;
};

type AccountState = { isFetching: boolean; accountDetails: AccountDetails | null };

const initialState: AccountState = { isFetching: false, accountDetails: null };

/** The account that the sign-up screens are putting together. It holds a password, so it never leaves the memory. */
export const accountSlice = createSlice({
  name: 'createAccountApi',
  initialState,
  reducers: {
    setAccountDetails: (state, { payload }: PayloadAction<AccountDetails | null>) => {
      state.accountDetails = payload;
    },
  },
});

export const { setAccountDetails } = accountSlice.actions;
export const selectAccount = (state: RootState) => state.account;
