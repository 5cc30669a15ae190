/*
 * Keeps a short list of opened documents in the store; openDocumentUtil adds to it.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@/core/store/rootState';

export const literatureHistoryLimit = 10;

export type LiteratureHistoryItem = {
  /** Tells one entry from another. */
  title: string;
  /**
   * As the search sent it, not formatted; empty if there was none.
   */
  printDate: string;
  category: string;
  /**
   * May be empty: openDocument then takes the ending from the address.
   */
  fileType: string;
  url: string;
};

const initialState: { items: LiteratureHistoryItem[] } = { items: [] };

/** Recently opened documents, newest first. A title that is already there keeps its place. */
export const literatureHistorySlice = createSlice({
  name: 'literatureHistory',
  initialState,
  reducers: {
    addLiteratureHistoryItem: (state, { payload }: PayloadAction<LiteratureHistoryItem>) => {
      if (state.items.some((item) => item.title === payload.title)) return;
      // The new entry goes in front before the cut, so an eleventh document pushes out the oldest.
      state.items = [payload, ...state.items].slice(0, literatureHistoryLimit);
    },
  },
});

export const { addLiteratureHistoryItem } = literatureHistorySlice.actions;

export const literatureHistorySelector = (state: RootState) => state.literatureHistory;
export const selectLiteratureHistoryItems = (state: RootState) => state.literatureHistory.items;
