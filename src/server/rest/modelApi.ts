import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';

export const modelAPI = createApi({ reducerPath: 'modelAPI', baseQuery: fakeBaseQuery(), endpoints: () => ({}) });
