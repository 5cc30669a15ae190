import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';

export const storeLocatorAPI = createApi({
  reducerPath: 'storeLocatorAPI',
  baseQuery: fakeBaseQuery(),
  endpoints: () => ({}),
});

export type DistributorLocation = Record<string, unknown>;
