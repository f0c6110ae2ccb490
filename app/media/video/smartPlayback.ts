// The `smart_playback` slice: how far each video was watched. It is persisted, so videos resume after a restart.
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/core/store/state';

/** Times are in seconds. */
export interface VideoPlaybackProgress {
  duration?: number;
  /** Where to resume; 0 after the end was reached. */
  progress?: number;
  isWatched?: boolean;
  /** When the position was last stored, as ISO 8601 text. */
  updateDate?: string;
}

/** By the video's id (YouTube, Vimeo), or else by its URL. The actions call either key `url`. */
export type SmartPlaybackState = Record<string, VideoPlaybackProgress | undefined>;

declare module '@/app/core/store/state' {
  interface RootState {
    smart_playback: SmartPlaybackState;
  }
}

export const setDuration = createAction<{ url: string; duration: number }>('smart_playback/SET_DURATION');

export const setProgress = createAction(
  'smart_playback/SET_PROGRESS',
  ({ url, progress }: { url: string; progress: number }) => ({
    payload: { url, progress, updateDate: new Date().toISOString() },
  }),
);

/** Marks the video as watched to its end. */
export const clearProgress = createAction<{ url: string }>('smart_playback/CLEAR_PROGRESS');
export const deleteVideo = createAction<{ url: string }>('smart_playback/DELETE_VIDEO');

export const smartPlaybackReducer = createReducer<SmartPlaybackState>({}, on =>
  on
    .addCase(setDuration, (state, { payload: { url, duration } }) => {
      state[url] = { ...state[url], duration };
    })
    .addCase(setProgress, (state, { payload: { url, progress, updateDate } }) => {
      state[url] = { ...state[url], progress, updateDate, isWatched: false };
    })
    .addCase(clearProgress, (state, { payload: { url } }) => {
      const { updateDate: _, ...kept } = state[url] ?? {};
      state[url] = { ...kept, progress: 0, isWatched: true };
    })
    .addCase(deleteVideo, (state, { payload: { url } }) => {
      delete state[url];
    }),
);

type State = Pick<RootState, 'smart_playback'>;

export const getVideoState = (key: string) => (state: State) => state.smart_playback[key];

/**
 * Whether a playing video's position is stored again, in case that the app ends. This goes by the video's time: below a
 * full-screen player, Android runs no timers and doesn't report the app's end.
 */
export const isSavingDue = (time: number, savedTime: number) => Math.abs(time - savedTime) >= 15;
