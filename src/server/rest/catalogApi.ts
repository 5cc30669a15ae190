import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';

export const catalogAuthAPI = createApi({
  reducerPath: 'catalogAuthAPI',
  baseQuery: fakeBaseQuery(),
  endpoints: () => ({}),
});

export const catalogPublicAPI = createApi({
  reducerPath: 'catalogPublicAPI',
  baseQuery: fakeBaseQuery(),
  endpoints: () => ({}),
});
