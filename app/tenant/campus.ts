// The `campus` slice: the campuses of the active or pending church, and the user's selection for each church.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { createSelector } from 'reselect';
import { featureFlags } from '@/app/core/config/flags';
import { campusActionTypes as types } from '@/app/core/store/actionTypes';
import type { RootState } from '@/app/core/store/state';
import type { Campus } from '@/app/storage/content/rows';
import { getActiveTenantUuid, getMatchedTenantUuid } from './tenant';

export interface CampusState {
  /** By uuid. */
  campuses: Record<string, Campus>;
  /** The uuid of the chosen campus, by the church's id. */
  selectedCampuses: Record<string, string>;
  /** Chosen while a church is being set up, and not confirmed yet. */
  unfinalizedCampus: Campus | null;
}

declare module '@/app/core/store/state' {
  interface RootState {
    campus: CampusState;
  }
}

const initialState: CampusState = { campuses: {}, selectedCampuses: {}, unfinalizedCampus: null };

export const setCampuses = createAction(types.SET_CAMPUSES, (campuses?: Campus[] | null) => ({
  payload: { campuses: campuses ?? [] },
}));

export const selectCampusWithTenant = createAction(types.SELECT_CAMPUS, (uuid: string, tenantId: string) => ({
  payload: { uuid, tenantId },
}));

export const removeCampus = createAction(types.REMOVE_CAMPUS, (tenantId: string) => ({
  payload: { tenantId },
}));

/** The choices stay. */
export const clearCampuses = createAction(types.REMOVE_CAMPUSES);

export const setUnfinalizedCampus = createAction<Campus | null>(types.SET_UNFINALIZED_CAMPUS);

export const campusReducer = createReducer(initialState, on =>
  on
    .addCase(setCampuses, (state, { payload }) => {
      state.campuses = Object.fromEntries(payload.campuses.map(campus => [campus.uuid, campus]));
    })
    .addCase(selectCampusWithTenant, (state, { payload }) => {
      state.selectedCampuses[payload.tenantId] = payload.uuid;
      state.unfinalizedCampus = null;
    })
    .addCase(removeCampus, (state, { payload }) => {
      delete state.selectedCampuses[payload.tenantId];
    })
    .addCase(clearCampuses, state => {
      state.campuses = {};
    })
    .addCase(setUnfinalizedCampus, (state, { payload }) => {
      state.unfinalizedCampus = payload;
    }),
);

export const getCampus = (state: RootState) => state.campus;
export const getAllCampuses = (state: RootState) => getCampus(state).campuses;
export const getUnfinalizedCampus = (state: RootState) => getCampus(state).unfinalizedCampus;

export const getAllCampusesSorted = createSelector(getAllCampuses, campuses =>
  Object.values(campuses).sort((one, other) => one.position - other.position),
);

export const getShowCampusSelector = (state: RootState) => Object.keys(getAllCampuses(state)).length > 0;

/** A church may have given up the campus since it was chosen. */
function chosenIn(state: RootState, tenantId: string) {
  const uuid = getCampus(state).selectedCampuses[tenantId] ?? '';
  return !featureFlags.SELECTED_CAMPUS_CHECK() || getAllCampuses(state)[uuid] ? uuid : '';
}

export const getSelectedCampusUuid = (state: RootState) => chosenIn(state, getActiveTenantUuid(state));
export const getMatchedCampusUuid = (state: RootState) => chosenIn(state, getMatchedTenantUuid(state));

const campusOf = (state: RootState, uuid: string): Campus | undefined => getAllCampuses(state)[uuid];

export const getSelectedCampus = (state: RootState) => campusOf(state, getSelectedCampusUuid(state));
export const getMatchedCampus = (state: RootState) => campusOf(state, getMatchedCampusUuid(state));
export const getSelectedCampusName = (state: RootState) => getSelectedCampus(state)?.name;
export const getCampusNotSelected = (state: RootState) => !getSelectedCampus(state);
export const getCampusGivingLink = (state: RootState) => getSelectedCampus(state)?.giving_link ?? null;
