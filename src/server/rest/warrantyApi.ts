import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';

export const warrantyAPI = createApi({ reducerPath: 'warrantyAPI', baseQuery: fakeBaseQuery(), endpoints: () => ({}) });
