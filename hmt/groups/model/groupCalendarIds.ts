// Which events of the phone's calendar were made of which group events. It outlives a restart.
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { ModuleState } from '@/hmt/core/store/state';
import { memoizeByKey } from '@/lib/memoizeByKey';

declare module '@/hmt/core/store/state' {
  interface ModuleState {
    groupCalendarIds: GroupCalendarIds;
  }
}

/** The id in the phone's calendar by the group event's. */
export type GroupCalendarIds = Record<number, string>;

export const groupCalendarIdsActions = {
  addEventId: createAction('@@groupCalendarIds/add', (eventId: number, deviceEventId: string) => ({
    payload: { eventId, deviceEventId },
  })),
  removeEventId: createAction<number>('@@groupCalendarIds/remove'),
};

export const groupCalendarIdsReducer = createReducer<GroupCalendarIds>({}, ({ addCase }) => {
  addCase(groupCalendarIdsActions.addEventId, (state, { payload: { eventId, deviceEventId } }) => {
    state[eventId] = deviceEventId;
  });
  addCase(groupCalendarIdsActions.removeEventId, (state, { payload }) => {
    delete state[payload];
  });
});

export const groupCalendarIdsSelectors = {
  getCalendarEventId: memoizeByKey(
    (eventId: number) =>
      (state: ModuleState): string | undefined =>
        state.groupCalendarIds[eventId],
  ),
};
