/*
 * Fetches the user's profile from the back-end and reads it into `UserDetails`. The caller passes
 * the ID token as the query's argument, and it goes out as the bearer token. The answer runs
 * through `profile`, then `userDetails`, before anyone gets it.
 */
import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { readAs } from '../rest/baseQueries';
import { answerTimeout } from '../rest/sendRequest';
import { flag, listOf, mapOf, type Reader, record, text, texts } from '../rest/soundAnswer';
import type { UserDetails } from './userSlice';

const profile = record({
  ...texts('userId', 'userStatus', 'firstName', 'lastname', 'email', 'phone'),
  isAdmin: flag,
  company: record(texts('id', 'name')),
  brands: listOf(record(texts('brandCode', 'brandName'))),
  companyTypes: listOf(mapOf(text)),
});
const userDetails: Reader<UserDetails> = (sent) => {
  const read = profile(sent);
  // An answer that couldn't be read passes on as it is. Otherwise the empty `userId` stands first,
  // so that one in the answer replaces it. `getFavoriteKey` treats an empty id like a guest's.
  return read && { userId: '', ...read };
};

/** The back-end's profile of the signed-in user. A failure is the caller's affair: no alert shows. */
export const userSliceApi = createApi({
  reducerPath: 'userSliceApi',
  baseQuery: fetchBaseQuery({ baseUrl: config.API_HOST, timeout: answerTimeout }),
  endpoints: (build) => ({
    fetchUserDetails: build.query<UserDetails | null, string>({
      query: (idToken) => ({
        url: config.API_ENDPOINTS.ACCOUNT,
        headers: {
          'Content-Type': 'application/json',
          Authorization: `Bearer ${idToken}`,
          appid: config.OKTA_PRIVATE_APPID,
        },
      }),
      transformResponse: readAs(userDetails),
      // The argument is a token: nothing of the request outlives it.
      keepUnusedDataFor: 0,
    }),
  }),
});
