// Slice of the device's last known position. Persisted.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { geolocationActionTypes } from '@/app/core/store/actionTypes';
import type { RootState, Thunk } from '@/app/core/store/state';
import type { Coords, Position } from '@/platform/position/types';
import { locationService } from './locationService';

interface GeolocationState {
  coords: Partial<Coords>;
  /** When the phone was there, in milliseconds. */
  dateUpdate: number | null;
}

declare module '@/app/core/store/state' {
  interface RootState {
    geolocation: GeolocationState;
  }
}

const requestCurrentPosition = createAction(geolocationActionTypes.REQUEST_CURRENT_POSITION);
const receivePosition = createAction<Partial<Position>>(geolocationActionTypes.RECEIVE_POSITION);

export const geolocation = createReducer<GeolocationState>({ coords: {}, dateUpdate: null }, on => {
  on.addCase(receivePosition, (state, { payload: { coords, timestamp } }) =>
    coords ? { coords, dateUpdate: timestamp ?? null } : state,
  );
});

const noCoords: Partial<Coords> = {};

export const getCoords = (state: Partial<RootState>) => state.geolocation?.coords ?? noCoords;

/** Keeps the position when there is one; else the last known one stays. */
export const getCurrentPosition = (): Thunk<void> => dispatch => {
  dispatch(requestCurrentPosition());
  locationService.getCurrentPosition(found => dispatch(receivePosition(found)));
};
