// The `google_cast` slice: the state of the cast session, and what the receiver last reported.
import { createAction, createReducer, isAnyOf } from '@reduxjs/toolkit';
import { googleCastActionTypes as types } from '@/app/core/store/actionTypes';
import type { RootState } from '@/app/core/store/state';
import { idleReasons, playerStates } from '@/platform/cast/stateNames';
import type { CastEvents, CastMediaStatus } from '@/platform/cast/types';

/**
 * The session and the media are tracked side by side: a change of session touches the media fields
 * only when a new session starts, and a media report never touches the session.
 */
export interface GoogleCastState {
  /**
   * "none" also covers a session that failed to start or has begun to end, so the phone's player
   * is in charge before the end is confirmed.
   */
  sessionState: 'none' | 'starting' | 'started' | 'suspended' | 'resuming';
  /**
   * Null until the receiver has reported a state with a known name.
   */
  playerState: string | null;
  /** Both in seconds. They outlive the session, so that the phone can continue where the receiver was. */
  position: number | null;
  duration: number | null;
}

/**
 * Declaration merging adds the slice's key to the shared root type, which lets the selectors below
 * be typed from here.
 */
declare module '@/app/core/store/state' {
  interface RootState {
    google_cast: GoogleCastState;
  }
}

export interface CastProgress {
  /** Both in seconds. */
  duration?: number;
  position: number;
}

export interface CastStatus extends CastProgress {
  playerState?: string;
  idleReason?: string;
  playbackRate: number;
  muted: boolean;
}

/**
 * Swaps the platform's state values for names from the lookup tables. A value without an entry
 * gives undefined, which the reducer stores as null.
 */
export const toCastStatus = (status: CastMediaStatus): CastStatus => ({
  duration: status.streamDuration,
  position: status.streamPosition,
  playerState: playerStates[status.playerState],
  idleReason: idleReasons[status.idleReason],
  playbackRate: status.playbackRate,
  muted: status.muted,
});

export const googleCastSessionStarting = createAction(types.GOOGLE_CAST_SESSION_STARTING);
export const googleCastSessionStarted = createAction(types.GOOGLE_CAST_SESSION_STARTED);
export const googleCastSessionStartFailed = createAction<CastEvents['sessionStartFailed']>(
  types.GOOGLE_CAST_SESSION_START_FAILED,
);
export const googleCastSessionSuspended = createAction(types.GOOGLE_CAST_SESSION_SUSPENDED);
export const googleCastSessionResuming = createAction(types.GOOGLE_CAST_SESSION_RESUMING);
export const googleCastSessionResumed = createAction(types.GOOGLE_CAST_SESSION_RESUMED);
export const googleCastSessionEnding = createAction(types.GOOGLE_CAST_SESSION_ENDING);
/**
 * The payload may be missing, because the saga for a returning Android app dispatches this itself,
 * without an event to pass on.
 */
export const googleCastSessionEnded = createAction<CastEvents['sessionEnded'] | undefined>(
  types.GOOGLE_CAST_SESSION_ENDED,
);
export const googleCastMediaStatusUpdated = createAction<CastStatus>(types.GOOGLE_CAST_MEDIA_STATUS_UPDATED);
/**
 * Dispatched by the sagas too: when a session starts, they put the phone's position here, so that
 * the players have one before the receiver's first report.
 */
export const googleCastMediaProgressUpdated = createAction<CastProgress>(
  types.GOOGLE_CAST_MEDIA_PROGRESS_UPDATED,
);

const initialState: GoogleCastState = {
  sessionState: 'none',
  playerState: null,
  position: null,
  duration: null,
};

/**
 * Builds a case reducer that changes the session state alone. After a report of position 30,
 * enter('suspended') leaves 30 in place, and a resumed session keeps its player state as well. The
 * assignment is fine because the toolkit hands reducers a draft.
 */
const enter = (sessionState: GoogleCastState['sessionState']) => (state: GoogleCastState) => {
  state.sessionState = sessionState;
};

export const googleCastReducer = createReducer(initialState, on =>
  on
    .addCase(googleCastMediaStatusUpdated, (state, { payload }) => {
      state.playerState = payload.playerState ?? null;
      state.position = payload.position;
      state.duration = payload.duration ?? null;
    })
    .addCase(googleCastMediaProgressUpdated, (state, { payload }) => {
      state.position = payload.position;
      // A report without a duration clears the last known one instead of keeping it.
      state.duration = payload.duration ?? null;
    })
    .addCase(googleCastSessionStarting, enter('starting'))
    .addCase(googleCastSessionSuspended, enter('suspended'))
    .addCase(googleCastSessionResuming, enter('resuming'))
    .addCase(googleCastSessionResumed, enter('started'))
    .addCase(googleCastSessionStarted, state => {
      state.sessionState = 'started';
      // The last session's "playing" would send a stop to a receiver that hasn't taken over yet.
      state.playerState = null;
    })
    .addMatcher(
      isAnyOf(googleCastSessionStartFailed, googleCastSessionEnding, googleCastSessionEnded),
      enter('none'),
    ),
);

/**
 * The selectors ask for this slice only, so a caller needs no complete root state.
 */
type State = Pick<RootState, 'google_cast'>;

export const getGoogleCastSessionState = (state: State) => state.google_cast.sessionState;
export const getGoogleCastPlayerState = (state: State) => state.google_cast.playerState;
/**
 * Null before the first report. The hand-back saga reads it with `||`, so a position of 0 falls
 * through to the phone's own position, just as null does.
 */
export const getGoogleCastPosition = (state: State) => state.google_cast.position;
export const getGoogleCastDuration = (state: State) => state.google_cast.duration;

/** Only a started session plays on the receiver; a suspended or resuming one leaves the audio to the phone. */
export const getIsCasting = (state: State) => getGoogleCastSessionState(state) === 'started';
