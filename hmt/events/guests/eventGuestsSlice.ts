// Whom the user is about to invite to an event.
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { individualModule } from '@/hmt/core/records/individualModule';
import { getSelectedChecklistIds } from '@/hmt/core/store/checklist';
import type { Checklist } from '@/hmt/core/store/ducks';
import type { ModuleState } from '@/hmt/core/store/state';
import { memoizeByKey } from '@/lib/memoizeByKey';

declare module '@/hmt/groups/model/groupsState' {
  interface GroupsState {
    eventGuests: EventGuestsState;
  }
}

export interface EventGuestsState {
  /** Everybody who can be invited. */
  allSelected: boolean;
  /** The people who were chosen one by one. */
  individualIds: Checklist;
}

export const initialEventGuestsState: EventGuestsState = { allSelected: false, individualIds: {} };

const slice = createSlice({
  name: '@@groups/eventGuests',
  initialState: initialEventGuestsState,
  reducers: {
    reset: () => initialEventGuestsState,
    toggleSelectAll(state) {
      state.allSelected = !state.allSelected;
    },
    toggleIndividualId(state, { payload: id }: PayloadAction<number>) {
      state.allSelected = false;
      state.individualIds[id] = !state.individualIds[id];
    },
  },
});

export const { actions: eventGuestsActions, reducer: eventGuestsReducer } = slice;

const getState = (state: ModuleState) => state.groups.eventGuests;
const selectedIndividualIds = (state: ModuleState) => getSelectedChecklistIds(getState(state).individualIds);
const candidatesSelector = individualModule.groupEventIndividuals.metaSelector();

export const eventGuestSelectors = {
  allSelected: (state: ModuleState): boolean => getState(state).allSelected,
  selectedIndividualIds,
  individualIdIsSelected: memoizeByKey(
    (id: number) =>
      (state: ModuleState): boolean =>
        getState(state).individualIds[id] ?? false,
  ),
  selectedCount: (state: ModuleState): number =>
    getState(state).allSelected
      ? (candidatesSelector(state).paging.total ?? 0)
      : selectedIndividualIds(state).length,
};
