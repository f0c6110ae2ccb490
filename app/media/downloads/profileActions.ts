// What the download screens ask of the profile feature, which they can't import.
import { createAction } from '@reduxjs/toolkit';
import type { AudioDownloadRequest } from './audioDownloads';

/** A signed-out user has pressed the player's cue, to sign in and download this audio. */
export const audioDownloadSignIn = createAction<AudioDownloadRequest>('downloads/SIGN_IN');

/** The user has left the downloads screen by its back button. */
export const downloadsScreenLeft = createAction('downloads/SCREEN_LEFT');
