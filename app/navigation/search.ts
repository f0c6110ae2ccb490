// The `search` slice: the containers in which search is open, and their queries.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { Analytics } from '@/app/core/analytics/analytics';
import { searchActionTypes as types } from '@/app/core/store/actionTypes';
import type { RootState, Thunk } from '@/app/core/store/state';

export interface ContainerSearch {
  isSearching: boolean;
  input?: string;
}

/** By the container's uuid. */
export type SearchState = Record<string, ContainerSearch>;

declare module '@/app/core/store/state' {
  interface RootState {
    search: SearchState;
  }
}

/** Opens the search of a container, or closes it. */
export const toggle = createAction(types.SEARCH_TOGGLE, (uuid: string) => ({ payload: { uuid } }));

const inputChanged = createAction(types.SEARCH_SET_INPUT, (uuid: string, input: string) => ({
  payload: { uuid, input },
}));

export const setInput =
  (uuid: string, input: string): Thunk<void> =>
  (dispatch, getState) => {
    const search = getContainerSearch(getState(), uuid);
    if (search && !search.input) {
      Analytics.saveEvent({ event: 'SearchStarted', attributes: { UUID: uuid, State: input } });
    }
    dispatch(inputChanged(uuid, input));
  };

export const searchReducer = createReducer<SearchState>({}, on =>
  on
    .addCase(toggle, (state, { payload: { uuid } }) => {
      const search = state[uuid];
      state[uuid] = search?.isSearching
        ? { isSearching: false, input: '' }
        : { ...search, isSearching: true };
    })
    .addCase(inputChanged, (state, { payload: { uuid, input } }) => {
      state[uuid] = { isSearching: true, input };
    }),
);

export const getContainerSearch = (state: RootState, uuid: string): ContainerSearch | undefined =>
  state.search[uuid];
