import { nameMirror } from '@/app/core/store/nameMirror';

/** The playback status of an item's audio or video. */
export const MediaStatus = nameMirror('INITIAL', 'LOADING', 'READY', 'PLAYING', 'PAUSED', 'ERROR');

export type MediaStatus = keyof typeof MediaStatus;
