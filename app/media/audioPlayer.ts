// How fast recordings are played.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { audioPlayerActionTypes } from '../shell/actionTypes';
import type { RootState } from '../shell/state';

interface AudioPlayerState {
  /** 1 is normal speed. */
  rate: number;
}

declare module '../shell/state' {
  interface RootState {
    audio_player: AudioPlayerState;
  }
}

/** `source` names the screen or control that asks. */
export const audioControlSetRate = createAction(
  audioPlayerActionTypes.AUDIO_CONTROL_SET_RATE,
  (rate: number, source: string) => ({ payload: { rate, source } }),
);

/** What is played may have changed with the church's content. */
export const audioContentDatabaseReloaded = createAction(
  audioPlayerActionTypes.AUDIO_CONTENT_DATABASE_RELOADED,
);

export const audioPlayerReducer = createReducer<AudioPlayerState>({ rate: 1 }, on => {
  on.addCase(audioControlSetRate, (state, { payload }) => {
    state.rate = payload.rate;
  });
});

export const getRate = (state: RootState) => state.audio_player.rate;
