/** How many of a part the user's distributor has. */
import { createAsyncThunk, createSlice } from '@reduxjs/toolkit';
import { config } from '@/core/configuration/config';
import type { BranchStock } from '@/core/data/branchStock';
import { currentAppToken, noticeRefusal } from '../tokens/appToken';
import { post } from './sendRequest';
import { listOf, type Reader, record, type Sound, texts } from './soundAnswer';

type StockRequest = { userName: string; partNumber: string; processing_code: string; tradehub_id: string };

/**
 * The quantity is read as text like its neighbours, so convert it before calculating or comparing.
 */
const branch: Reader<BranchStock> = record({
  ...texts('branch', 'branch_number', 'available_quantity'),
  address: record(texts('addressLine1', 'addressLine2', 'city', 'regionCode', 'postalCode')),
});

/** Without a distributor there is no stock to speak of. */
const inventory = record({ distributor: (sent): unknown => sent || undefined, details: listOf(branch) });
/**
 * Look at `error` first: when it is set here, neither `distributor` nor `details` is there.
 */
export type InventoryAnswer = Sound<typeof inventory> & { error?: string };

/** Never rejects: a failure gives its message. */
export const getAvailableParts = createAsyncThunk(
  'parts/partsAvailable',
  async ({ userName, partNumber, ...rest }: StockRequest): Promise<InventoryAnswer> => {
    // The token is awaited inside the `try` as well, so a failure to get one also arrives as a
    // fulfilled action with `error`.
    try {
      // `noticeRefusal` hangs on the promise of `post` alone. The token is awaited before `post`
      // is called, so its failure goes straight to the `catch` block. In the body, `userName` and
      // `partNumber` are renamed, and the other two fields keep their names.
      const answer = await post<unknown>(
        config.API_HOST + config.API_ENDPOINTS.INVENTORY,
        {
          responseType: 'json',
          'Content-Type': 'application/json;charset=UTF-8',
          Authorization: `Bearer ${await currentAppToken()}`,
        },
        JSON.stringify({ username: userName, parts: partNumber, ...rest }),
      ).catch(noticeRefusal);
      return inventory(answer) ?? { error: 'The stock service gave no answer' };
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
