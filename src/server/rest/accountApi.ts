/**
 * Requests of the sign-up and of the sign-in help. They need no app token and show no alert: an answer without `error`
 * is a success, and the screens say what a failure means.
 */
import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { resendable } from '../serverData';
import { readAs } from './baseQueries';
import { encodePathSegment } from './encodeForUrl';
import type { AccountDetails } from './pendingSignUp';
import { answerTimeout } from './sendRequest';
import { listOf, listUnder, record, type Sound, texts } from './soundAnswer';

/**
 * The shape serves twice: `readAs` reads the answer with it, and the `Company` type is derived
 * from it, so a field added here reaches both.
 */
const company = record({
  ...texts('companyName', 'address1', 'city', 'state', 'postalCode'),
  brands: listOf(record(texts('catalogValue'), 'catalogValue')),
});
export type Company = Sound<typeof company>;

/**
 * The search by zip code brings a list under `CompanyDetails`, and names some fields differently
 * from the single company: `companyAddress` for `address1`, `brandName` for `catalogValue`.
 */
const companies = listUnder(
  'CompanyDetails',
  record({
    ...texts('companyName', 'companyAddress', 'city', 'state', 'postalCode', 'HVACCompanyID'),
    brands: listOf(record(texts('brandName'), 'brandName')),
  }),
);

const paths = config.API_ENDPOINTS;
/**
 * The suffix is appended without a separator, so it has to bring its own. A missing one must
 * become an empty text, or the address would end in "undefined".
 */
const account = `${config.API_HOST}${paths.CREATE_ACCOUNT}${config.ACCOUNT_CREATE_API_ENV ?? ''}`;
const companyPath = `${config.API_HOST}${paths.COMPANY_CODE}${config.ACCOUNT_CREATE_API_ENV ?? ''}`;

const json = { 'Content-Type': 'application/json' };
/**
 * For the account and company services only; the identity provider gets the plain `json` headers.
 */
const headers = { ...json, appid: config.OKTA_PRIVATE_APPID };

/** The identity provider mails a link to the user. */
const recovery = (path: string, username: string) => ({
  url: `${config.OKTA_DOMAIN}${path}`,
  method: 'POST',
  headers: json,
  body: { factorType: 'EMAIL', username },
});

/**
 * With `content-type` an answer is parsed as JSON only if its header says so. Anything else is
 * taken as text, so a success in plain text doesn't end as a parsing error.
 */
export const createAccountApi = createApi({
  reducerPath: 'createAccountApi',
  baseQuery: resendable(fetchBaseQuery({ timeout: answerTimeout, responseHandler: 'content-type' })),
  endpoints: (build) => ({
    /** Succeeds when the name is free. */
    usernameAvailable: build.query<unknown, string>({
      // The typed name becomes part of the path, where a slash or a question mark would otherwise
      // change which address is asked.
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
      // The fields are picked by name, so anything else the given object holds isn't sent.
      query: ({ hvacCompanyId, username, password, firstName, lastName, phoneNumber, emailAddress }) => ({
        url: account,
        method: 'POST',
        headers,
        body: { hvacCompanyId, username, password, firstName, lastName, phoneNumber, emailAddress },
      }),
    }),
    getCompanyDetails: build.query<Company | null, string>({
      // The result type includes `null`, which callers have to handle apart from an error.
      query: (companyId) => ({ url: `${companyPath}?companyId=${encodeURIComponent(companyId)}`, headers }),
      transformResponse: readAs(company),
    }),
    getCompanyListByZipCode: build.query<Sound<typeof companies> | null, string>({
      query: (zipcode) => ({ url: `${companyPath}?zipcode=${encodeURIComponent(zipcode)}`, headers }),
      transformResponse: readAs(companies),
    }),
    forgotPassword: build.mutation<unknown, string>({
      // A mutation, since each call is meant to send another mail; its result doesn't go into the
      // query cache.
      query: (username) => recovery(paths.FORGOT_PASSWORD, username),
    }),
    unlockAccount: build.mutation<unknown, string>({
      query: (username) => recovery(paths.UNLOCK_ACCOUNT, username),
    }),
  }),
});

export const createAccountApiReducer = createAccountApi.reducer;
/**
 * The look-ups are offered as lazy hooks, which send nothing until their trigger is called.
 */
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
