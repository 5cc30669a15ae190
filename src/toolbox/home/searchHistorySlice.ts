import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@/core/store/rootState';

export const searchHistoryLimit = 5;

/** `label` is the searched number; it tells one entry from another. */
export type SearchHistoryItem = { label: string; category: 'serial' | 'model' };

const initialState: { items: SearchHistoryItem[] } = { items: [] };

/** Recent product searches of the home screen, oldest first. */
export const searchHistorySlice = createSlice({
  name: 'searchHistory',
  initialState,
  reducers: {
    addSearchHistoryItem: (state, { payload: { label, category } }: PayloadAction<SearchHistoryItem>) => {
      if (state.items.some((item) => item.label === label)) return;
      state.items = [...state.items, { label, category }].slice(-searchHistoryLimit);
    },
  },
});

export const { addSearchHistoryItem } = searchHistorySlice.actions;

export const searchHistorySelector = (state: RootState) => state.searchHistory;
