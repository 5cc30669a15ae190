/*
 * Creates two RTK Query APIs without endpoints; the fake base query suits only endpoints with
 * their own `queryFn`.
 */
import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';

export const shopifyAdminApi = createApi({
  reducerPath: 'shopifyAdminApi',
  baseQuery: fakeBaseQuery(),
  endpoints: () => ({}),
});

export const shopifyStorefrontApi = createApi({
  reducerPath: 'shopifyStorefrontApi',
  baseQuery: fakeBaseQuery(),
  endpoints: () => ({}),
});
