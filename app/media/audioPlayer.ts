// The audio player's slice: control actions and playback rate.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { dispatchSagaThunk, type SagaThunkAction } from '@/app/core/routines/sagaThunk';
import { audioPlayerActionTypes as types } from '@/app/core/store/actionTypes';
import type { RootState } from '@/app/core/store/state';

interface AudioPlayerState {
  /** 1 is normal speed. */
  rate: number;
}

declare module '@/app/core/store/state' {
  interface RootState {
    audio_player: AudioPlayerState;
  }
}

const fromSource = (source: string) => ({ payload: { source } });

// `source` names the screen or control that asks.
export const audioControlPlay = createAction(types.AUDIO_CONTROL_PLAY, fromSource);
export const audioControlPause = createAction(types.AUDIO_CONTROL_PAUSE, fromSource);
export const audioControlSkipForward = createAction(types.AUDIO_CONTROL_SKIP_FORWARD, fromSource);
export const audioControlSkipBackward = createAction(types.AUDIO_CONTROL_SKIP_BACKWARD, fromSource);
export const audioControlCloseNotification = createAction(types.AUDIO_CONTROL_CLOSE_NOTIFICATION);

interface AskedOfPlayer extends SagaThunkAction<void> {
  payload: { source: string; position?: number };
}

/** Answered when nothing plays any more. */
export const audioControlStop = dispatchSagaThunk(
  (source: string): AskedOfPlayer => ({
    type: types.AUDIO_CONTROL_STOP,
    payload: { source },
    meta: { thunk: true },
  }),
);

/** Answered when the player is at that second. */
export const audioControlUpdatePlaybackPosition = dispatchSagaThunk(
  (position: number, source: string): AskedOfPlayer => ({
    type: types.AUDIO_CONTROL_UPDATE_PLAYBACK_POSITION,
    payload: { position, source },
    meta: { thunk: true },
  }),
);

export const audioControlSetRate = createAction(
  types.AUDIO_CONTROL_SET_RATE,
  (rate: number, source: string) => ({ payload: { rate, source } }),
);

/** What is played may have changed with the church's content. */
export const audioContentDatabaseReloaded = createAction(types.AUDIO_CONTENT_DATABASE_RELOADED);

export const audioPlayerReducer = createReducer<AudioPlayerState>({ rate: 1 }, on => {
  on.addCase(audioControlSetRate, (state, { payload }) => {
    state.rate = payload.rate;
  });
});

export const getRate = (state: RootState) => state.audio_player.rate;
