import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from './rootState';

/** What a screen saves into a job: a part (from a list, a supersession or an availability result) or a document. */
export type JobItem = {
  name?: string;
  itemNumber?: string;
  partNumber?: string;
  partNo?: string;
  partDesc?: string;
  modelNumber?: string;
  productName?: string;
  title?: string;
  assetUrl?: string;
  /** The document's file extension. */
  assetType?: string;
  type?: 'literature' | 'sigchart';
};

export type Job = { name: string; archived: boolean; items: JobItem[] };

type JobsState = {
  /** Open and archived jobs in the order of creation. Jobs are never removed, so a position names a job for good. */
  jobs: Job[];
  newJobModalVisible: boolean;
  myJobsModalVisible: boolean;
  itemToBeAdded: JobItem | null;
};

const initialState: JobsState = {
  jobs: [],
  newJobModalVisible: false,
  myJobsModalVisible: false,
  itemToBeAdded: null,
};

const setArchived = (state: JobsState, position: number, archived: boolean) => {
  const job = state.jobs[position];
  if (job) job.archived = archived;
};

export const jobsSlice = createSlice({
  name: 'jobs',
  initialState,
  reducers: {
    addJob: (state, { payload }: PayloadAction<{ name: string }>) => {
      state.jobs.push({ name: payload.name, archived: false, items: [] });
    },
    archiveJob: (state, { payload }: PayloadAction<number>) => setArchived(state, payload, true),
    reopenJob: (state, { payload }: PayloadAction<number>) => setArchived(state, payload, false),
    addItemToJob: (state, { payload }: PayloadAction<{ jobIndex: number; jobItem: JobItem }>) => {
      state.jobs[payload.jobIndex]?.items.push(payload.jobItem);
    },
    removeItemFromJob: (state, { payload }: PayloadAction<{ jobIndex: number; jobItemIndex: number }>) => {
      const job = state.jobs[payload.jobIndex];
      if (job) job.items = job.items.filter((_, index) => index !== payload.jobItemIndex);
    },
    toggleNewJobModal: (state) => {
      state.newJobModalVisible = !state.newJobModalVisible;
    },
    /** Without an item the pending one stays, so that closing the dialog doesn't lose it. */
    toggleMyJobsModal: (state, { payload }: PayloadAction<JobItem | null | undefined>) => {
      if (payload) state.itemToBeAdded = payload;
      state.myJobsModalVisible = !state.myJobsModalVisible;
    },
  },
});

export const { addJob, archiveJob, reopenJob, addItemToJob, removeItemFromJob, toggleNewJobModal, toggleMyJobsModal } =
  jobsSlice.actions;

export const allJobsSelector = (state: RootState) => state.jobs.jobs;
export const activeJobsSelector = createSelector(allJobsSelector, (jobs) => jobs.filter((job) => !job.archived));
export const inactiveJobsSelector = createSelector(allJobsSelector, (jobs) => jobs.filter((job) => job.archived));
