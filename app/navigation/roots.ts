// The `roots` slice: the church's root containers and their load status.
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { Card } from '@/app/content/home/cardsSlice';
import { rootsActionTypes as types } from '@/app/core/store/actionTypes';
import type { RootState } from '@/app/core/store/state';
import type { Settings } from '@/app/design/church/settings';
import type { ContainerChild } from '@/app/storage/content/rows';
import { clearTenant } from '@/app/tenant/tenant';
import type { FormerPlace } from './tabs';

export interface RootsState {
  collection: ContainerChild[];
  isFetching: boolean;
  initialized: boolean;
  /** The last attempt to read them failed. */
  hasFailed: boolean;
}

declare module '@/app/core/store/state' {
  interface RootState {
    roots: RootsState;
  }
}

const initialState: RootsState = { collection: [], isFetching: false, initialized: false, hasFailed: false };

export const request = createAction(types.ROOTS_REQUEST);

export const init = createAction(
  types.ROOTS_INIT,
  (
    roots: ContainerChild[],
    cards: Card[],
    settings: Settings,
    initialTabRoute: string,
    initialTabDeepRoute: string,
    navigationStack: ContainerChild[],
  ) => {
    const place: FormerPlace = { initialTabRoute, initialTabDeepRoute, navigationStack };
    return { payload: { roots, cards, settings, ...place } };
  },
);

/** Another church has taken over: the former one's tabs go, whether or not its own can be read. */
export const clearRoots = createAction('roots/CLEAR');

/** Marked as a failure, and so reported. */
export const error = createAction(types.ROOTS_ERROR, (failure: unknown) => ({
  payload: failure,
  error: true,
}));

export const rootsReducer = createReducer(initialState, on =>
  on
    .addCase(request, state => {
      state.isFetching = true;
    })
    .addCase(init, (_, { payload }) => ({
      collection: payload.roots,
      isFetching: false,
      initialized: true,
      hasFailed: false,
    }))
    .addCase(error, state => {
      state.isFetching = false;
      state.hasFailed = true;
    })
    .addCase(clearRoots, () => initialState)
    .addCase(clearTenant, state => {
      state.hasFailed = false;
    }),
);

export const getHaveRootsFailed = (state: RootState) => state.roots.hasFailed;
