// The actions of the home cards that both the `dhs` and the `audio_player` slice handle.
import { createAction } from '@reduxjs/toolkit';
import type { Card } from '@/app/content/home/cardsSlice';
import type { MediaStatus } from './kinds';

export const updateCard = createAction('dhs/UPDATE_CARD', (uuid: string, newProperties: Partial<Card>) => ({
  payload: { uuid, newProperties },
}));

export const updateVideoStatus = createAction(
  'dhs/UPDATE_VIDEO_STATUS',
  (uuid: string, status: MediaStatus) => ({ payload: { uuid, status } }),
);

/** Dispatched before a new source starts. */
export const resetAllMedia = createAction('dhs/RESET_ALL_MEDIA');
