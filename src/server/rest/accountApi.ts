import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';

export const createAccountApi = createApi({
  reducerPath: 'createAccountApi',
  baseQuery: fakeBaseQuery(),
  endpoints: () => ({}),
});
