import { createSlice } from '@reduxjs/toolkit';

export const partsAvailabilitySlice = createSlice({
  name: 'partsAvailability',
  initialState: { isFetching: false, partsAvailability: null },
  reducers: {},
});
