// What the user opened lately, by the name of a list. It outlives a restart.
import { createReducer } from '@reduxjs/toolkit';
import { memoizeByKey } from '@/lib/memoizeByKey';
import type { ModuleState } from './state';

declare module '@/hmt/core/store/state' {
  interface ModuleState {
    viewHistory: ViewHistoryState;
  }
}

type ViewedId = number | string;

/** The newest first. */
export type ViewHistoryState = Record<string, ViewedId[]>;

const MAX_LENGTH = 10;

export const initialViewHistoryState: ViewHistoryState = { individualGroups: [] };

const none: ViewedId[] = [];

export const viewHistoryActions = {
  pushItem: (key: string, newItem: ViewedId) => ({
    type: '@@app/pushViewHistory' as const,
    payload: { key, newItem },
  }),
  clearHistory: (key: string) => ({ type: '@@app/clearViewHistory' as const, payload: { key } }),
};

type Actions = typeof viewHistoryActions;

export const viewHistoryReducer = createReducer(initialViewHistoryState, ({ addCase }) => {
  addCase<string, ReturnType<Actions['pushItem']>>('@@app/pushViewHistory', (state, { payload }) => {
    const { key, newItem } = payload;
    state[key] = [...new Set([newItem, ...(state[key] ?? none)])].slice(0, MAX_LENGTH);
  });
  addCase<string, ReturnType<Actions['clearHistory']>>('@@app/clearViewHistory', (state, { payload }) => {
    state[payload.key] = [];
  });
});

export const viewHistorySelectors = {
  getKey: memoizeByKey((key: string) => (state: ModuleState) => state.viewHistory[key] ?? none),
};
