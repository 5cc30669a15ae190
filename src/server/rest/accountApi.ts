/**
 * Requests of the sign-up and of the sign-in help. They need no app token and show no alert: an answer without `error`
 * is a success, and the screens say what a failure means.
 */
import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { encodePathSegment } from './encodeForUrl';
import type { AccountDetails } from './pendingSignUp';
import { answerTimeout } from './sendRequest';

export type Company = {
  companyName: string;
  address1?: string;
  city?: string;
  state?: string;
  postalCode?: string;
  brands?: { catalogValue: string }[];
};

export type CompanyDetails = {
  companyName: string;
  companyAddress?: string;
  city?: string;
  state?: string;
  postalCode?: string;
  brands?: { brandName: string }[];
  HVACCompanyID?: string;
};

const paths = config.API_ENDPOINTS;
const account = `${config.API_HOST}${paths.CREATE_ACCOUNT}${config.ACCOUNT_CREATE_API_ENV ?? ''}`;
const company = `${config.API_HOST}${paths.COMPANY_CODE}${config.ACCOUNT_CREATE_API_ENV ?? ''}`;

const json = { 'Content-Type': 'application/json' };
const headers = { ...json, appid: config.OKTA_PRIVATE_APPID };

/** The identity provider mails a link to the user. */
const recovery = (path: string, username: string) => ({
  url: `${config.OKTA_DOMAIN}${path}`,
  method: 'POST',
  headers: json,
  body: { factorType: 'EMAIL', username },
});

export const createAccountApi = createApi({
  reducerPath: 'createAccountApi',
  baseQuery: fetchBaseQuery({ timeout: answerTimeout, responseHandler: 'content-type' }),
  endpoints: (build) => ({
    /** Succeeds when the name is free. */
    usernameAvailable: build.query<unknown, string>({
      query: (username) => ({ url: `${account}/${encodePathSegment(username)}`, headers }),
    }),
    /** Succeeds when nobody uses the address. */
    emailAvailable: build.query<unknown, string>({
      query: (email) => ({ url: `${account}/mail/${encodePathSegment(email)}`, headers }),
    }),
    // The back-end expects the two slashes before "mail".
    sendVerfication: build.mutation<unknown, { userId: string; email: string }>({
      query: (body) => ({ url: `${account}/${paths.EMAIL_VERIFICATION_CODE}`, method: 'POST', headers, body }),
    }),
    verifyCode: build.mutation<unknown, { userId: string; email: string; code: string }>({
      query: (body) => ({ url: `${account}/${paths.EMAIL_VERIFY}`, method: 'POST', headers, body }),
    }),
    accountCreate: build.mutation<unknown, AccountDetails>({
      query: ({ hvacCompanyId, username, password, firstName, lastName, phoneNumber, emailAddress }) => ({
        url: account,
        method: 'POST',
        headers,
        body: { hvacCompanyId, username, password, firstName, lastName, phoneNumber, emailAddress },
      }),
    }),
    getCompanyDetails: build.query<Company, string>({
      query: (companyId) => ({ url: `${company}?companyId=${encodeURIComponent(companyId)}`, headers }),
    }),
    getCompanyListByZipCode: build.query<{ CompanyDetails?: CompanyDetails[] }, string>({
      query: (zipcode) => ({ url: `${company}?zipcode=${encodeURIComponent(zipcode)}`, headers }),
    }),
    forgotPassword: build.mutation<unknown, string>({
      query: (username) => recovery(paths.FORGOT_PASSWORD, username),
    }),
    unlockAccount: build.mutation<unknown, string>({
      query: (username) => recovery(paths.UNLOCK_ACCOUNT, username),
    }),
  }),
});

export const createAccountApiReducer = createAccountApi.reducer;
export const {
  useLazyUsernameAvailableQuery,
  useLazyEmailAvailableQuery,
  useSendVerficationMutation,
  useVerifyCodeMutation,
  useAccountCreateMutation,
  useLazyGetCompanyDetailsQuery,
  useLazyGetCompanyListByZipCodeQuery,
  useForgotPasswordMutation,
  useUnlockAccountMutation,
} = createAccountApi;
