import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query/react';
import { config } from '@/core/configuration/config';
import { answerTimeout } from '../rest/sendRequest';
import type { UserDetails } from './userSlice';

/** The back-end's profile of the signed-in user. A failure is the caller's affair: no alert shows. */
export const userSliceApi = createApi({
  reducerPath: 'userSliceApi',
  baseQuery: fetchBaseQuery({ baseUrl: config.API_HOST, timeout: answerTimeout }),
  endpoints: (build) => ({
    fetchUserDetails: build.query<UserDetails, string>({
      query: (idToken) => ({
        url: config.API_ENDPOINTS.ACCOUNT,
        headers: {
          'Content-Type': 'application/json',
          Authorization: `Bearer ${idToken}`,
          appid: config.OKTA_PRIVATE_APPID,
        },
      }),
      // The argument is a token: nothing of the request outlives it.
      keepUnusedDataFor: 0,
    }),
  }),
});
