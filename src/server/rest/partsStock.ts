/** How many of a part the user's distributor has. */
import { createAsyncThunk, createSlice } from '@reduxjs/toolkit';
import { config } from '@/core/configuration/config';
import type { BranchStock } from '@/core/data/branchStock';
import { currentAppToken } from '../tokens/appToken';
import { post } from './sendRequest';

type StockRequest = { userName: string; partNumber: string; processing_code: string; tradehub_id: string };

/** Without a distributor there is no stock to speak of. */
export type InventoryAnswer = { distributor?: unknown; details?: BranchStock[]; error?: string };

/** Never rejects: a failure gives its message. */
export const getAvailableParts = createAsyncThunk(
  'parts/partsAvailable',
  async ({ userName, partNumber, ...rest }: StockRequest): Promise<InventoryAnswer> => {
    try {
      return await post<InventoryAnswer>(
        config.API_HOST + config.API_ENDPOINTS.INVENTORY,
        {
          responseType: 'json',
          'Content-Type': 'application/json;charset=UTF-8',
          Authorization: `Bearer ${await currentAppToken()}`,
        },
        JSON.stringify({ username: userName, parts: partNumber, ...rest }),
      );
    } catch (error) {
      return { error: (error as Error).message };
    }
  },
);

export const partsAvailabilitySlice = createSlice({
  name: 'partsAvailability',
  initialState: { isFetching: false, partsAvailability: null },
  reducers: {},
});
