/*
 * Keeps in the store the tokens that `openSession` dispatches before the claims and the profile
 * are checked.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@/core/store/rootState';
import type { SignIn } from './identityProvider';

type OktaAuthState = { authenticated: boolean } & { [Value in keyof SignIn]?: SignIn[Value] | '' };

const initialState: OktaAuthState = {
  authenticated: false,
  oktaIdToken: '',
  refreshTokenExpiration: '',
  idTokenExpiration: '',
};

/** The last sign-in of this run. */
export const oktaAuthSlice = createSlice({
  name: 'oktaAuth',
  initialState,
  reducers: {
    // Replaces the former state whole, so a field that the payload lacks doesn't survive from an
    // earlier sign-in.
    signInSuccess: (_, { payload }: PayloadAction<Partial<SignIn>>) => ({ authenticated: true, ...payload }),
  },
});

export const { signInSuccess } = oktaAuthSlice.actions;
export const selectOktaAuth = (state: RootState) => state.oktaAuth;
