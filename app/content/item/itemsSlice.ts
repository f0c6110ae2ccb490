// The `items` slice: the items that screens have asked for, by uuid, until the church's content changes.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { campusActionTypes, itemsActionTypes as types } from '@/app/core/store/actionTypes';
import type { RootState } from '@/app/core/store/state';
import { newDbApplied } from '@/app/tenant/contentDb';
import type { ContentItem, LoadedItem } from './contentItem';

export type ItemsState = Record<string, ContentItem | undefined>;

declare module '@/app/core/store/state' {
  interface RootState {
    items: ItemsState;
  }
}

export const requestItem = createAction(types.REQUEST_ITEM, (uuid: string) => ({ payload: { uuid } }));

/** An item's related items follow by themselves. */
export const receiveItem = createAction(types.RECEIVE_ITEM, (uuid: string, item: Partial<LoadedItem>) => ({
  payload: { uuid, item },
}));

/** The error saga sends a crash report for it. */
export const errorItem = createAction(types.ERROR_ITEM, (uuid: string, error: unknown) => ({
  payload: { uuid },
  error,
}));

export const clearItems = createAction(types.CLEAR_ITEMS);

export const itemsReducer = createReducer<ItemsState>({}, on =>
  on
    .addCase(requestItem, (state, { payload: { uuid } }) => {
      state[uuid] = { ...state[uuid], isFetching: true, isFetchFailed: false };
    })
    .addCase(receiveItem, (state, { payload: { uuid, item } }) => {
      state[uuid] = { ...state[uuid], isFetching: false, fetched: true, isFetchFailed: false, ...item };
    })
    .addCase(errorItem, (state, { payload: { uuid } }) => {
      state[uuid] = { ...state[uuid], isFetching: false, isFetchFailed: true };
    })
    .addCase(clearItems, () => ({}))
    .addCase(newDbApplied, () => ({}))
    // A change of campus also brings in content that was waiting.
    .addCase(campusActionTypes.SELECT_CAMPUS, () => ({})),
);

export const getItems = (state: Pick<RootState, 'items'>) => state.items;
export const getItem = (state: Pick<RootState, 'items'>, uuid: string) => state.items[uuid];
