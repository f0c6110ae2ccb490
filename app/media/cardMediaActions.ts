// The actions of the home cards that both the `dhs` and the `audio_player` slice handle.
import { createAction } from '@reduxjs/toolkit';
import type { MediaStatus } from './kinds';

export const updateVideoStatus = createAction(
  'dhs/UPDATE_VIDEO_STATUS',
  (uuid: string, status: MediaStatus) => ({ payload: { uuid, status } }),
);

/** Dispatched before a new source starts. */
export const resetAllMedia = createAction('dhs/RESET_ALL_MEDIA');
