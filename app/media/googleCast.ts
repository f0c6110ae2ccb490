// Actions and state of a cast session.
import { createAction } from '@reduxjs/toolkit';
import { googleCastActionTypes as types } from '@/app/core/store/actionTypes';
import type { CastEvents } from '@/platform/cast/types';

export interface CastProgress {
  /** Both in seconds. */
  duration: number;
  position: number;
}

/**
 * Extends the progress, so a status update carries duration and position as well. The player state
 * and idle reason may be absent, so code that reads them must allow for undefined.
 */
export interface CastStatus extends CastProgress {
  playerState?: string;
  idleReason?: string;
  playbackRate: number;
  muted: boolean;
}

/**
 * The session actions without a type argument are plain signals and have no payload.
 */
export const googleCastSessionStarting = createAction(types.GOOGLE_CAST_SESSION_STARTING);
export const googleCastSessionStarted = createAction(types.GOOGLE_CAST_SESSION_STARTED);
/**
 * The payload type comes from the platform's event map, so a change to that event is checked here
 * too.
 */
export const googleCastSessionStartFailed = createAction<CastEvents['sessionStartFailed']>(
  types.GOOGLE_CAST_SESSION_START_FAILED,
);
export const googleCastSessionSuspended = createAction(types.GOOGLE_CAST_SESSION_SUSPENDED);
export const googleCastSessionResuming = createAction(types.GOOGLE_CAST_SESSION_RESUMING);
export const googleCastSessionResumed = createAction(types.GOOGLE_CAST_SESSION_RESUMED);
export const googleCastSessionEnding = createAction(types.GOOGLE_CAST_SESSION_ENDING);
export const googleCastSessionEnded = createAction<CastEvents['sessionEnded']>(
  types.GOOGLE_CAST_SESSION_ENDED,
);
export const googleCastMediaStatusUpdated = createAction<CastStatus>(types.GOOGLE_CAST_MEDIA_STATUS_UPDATED);
/**
 * Carries just the two times, without the playback state, rate or mute setting of a full status.
 */
export const googleCastMediaProgressUpdated = createAction<CastProgress>(
  types.GOOGLE_CAST_MEDIA_PROGRESS_UPDATED,
);
