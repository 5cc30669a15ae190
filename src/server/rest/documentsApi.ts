import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';

export const documentsAuthAPI = createApi({
  reducerPath: 'documentsAuthAPI',
  baseQuery: fakeBaseQuery(),
  endpoints: () => ({}),
});

export const documentsPublicAPI = createApi({
  reducerPath: 'documentsPublicAPI',
  baseQuery: fakeBaseQuery(),
  endpoints: () => ({}),
});
