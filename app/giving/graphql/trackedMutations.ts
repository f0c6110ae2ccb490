// The `tracked_mutation` slice: changes that the server hasn't answered yet. The next client sends them again.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { createSelector } from 'reselect';
import type { RootState } from '@/app/core/store/state';

export interface TrackedMutation {
  id: string;
  /** The operation's name. */
  name: string;
  queryJSON: string;
  variablesJSON: string;
  /** Holds `optimisticResponse`, `serializationKey` and `tracked`. */
  contextJSON: string;
  /** ISO 8601 text in UTC, so that sorting the texts sorts the times. */
  createdAt: string;
}

export type TrackedMutationState = Record<string, TrackedMutation>;

declare module '@/app/core/store/state' {
  interface RootState {
    tracked_mutation: TrackedMutationState;
  }
}

export const trackedMutationAdd = createAction<TrackedMutation>('tracked_mutation/ADD');
export const trackedMutationRemove = createAction('tracked_mutation/REMOVE', (id: string) => ({
  payload: { id },
}));
export const trackedMutationClear = createAction('tracked_mutation/CLEAR');

export const trackedMutationInitialState: TrackedMutationState = {};

export const trackedMutationReducer = createReducer(trackedMutationInitialState, on =>
  on
    .addCase(trackedMutationAdd, (state, { payload }) => {
      state[payload.id] = payload;
    })
    .addCase(trackedMutationRemove, (state, { payload }) => {
      delete state[payload.id];
    })
    .addCase(trackedMutationClear, () => trackedMutationInitialState),
);

export const getTrackedMutations = (state: Partial<RootState>) =>
  state.tracked_mutation ?? trackedMutationInitialState;

/** Oldest first. */
export const getTrackedMutationsByDate = createSelector(getTrackedMutations, mutations =>
  Object.values(mutations).sort((a, b) => a.createdAt.localeCompare(b.createdAt)),
);
