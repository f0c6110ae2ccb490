import { nameMirror } from '@/app/core/store/nameMirror';

/** What an item's audio or video is doing. */
export const MediaStatus = nameMirror('INITIAL', 'LOADING', 'READY', 'PLAYING', 'PAUSED', 'ERROR');

export type MediaStatus = keyof typeof MediaStatus;
