// Whom the store's contents belong to. Never saved.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { restored } from '@/platform/savedState/restored';
import { RESET } from './reset';

declare module '@/hmt/core/store/state' {
  interface ModuleState {
    session: SessionState;
  }
}

export interface SessionState {
  /** The host's key of the church that the contents are from. */
  orgKey: string;
  /** The host's user whose data the store holds; empty for a visitor. */
  userKey: string;
  /** Tells a reply whether the store was reset since its request. */
  resets: number;
  /** Whether the saved slices have been restored. */
  isRestored: boolean;
}

const initialState: SessionState = { orgKey: '', userKey: '', resets: 0, isRestored: false };

export const setSessionOwner =
  createAction<Pick<SessionState, 'orgKey' | 'userKey'>>('@@app/setSessionOwner');

/** Unlike the other slices, it also sees what it held before a reset. */
export const sessionReducer = createReducer(initialState, ({ addCase }) => {
  addCase(RESET, ({ resets, isRestored }) => ({ ...initialState, isRestored, resets: resets + 1 }));
  addCase(setSessionOwner, (state, { payload }) => ({ ...state, ...payload }));
  addCase(restored, state => ({ ...state, isRestored: true }));
});
