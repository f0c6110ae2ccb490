export interface CastMediaStatus {
  streamDuration: number;
  streamPosition: number;
  /** Codes: `playerStates` and `idleReasons` have their names. */
  playerState: number;
  idleReason: number;
  playbackRate: number;
  muted: boolean;
}

/** What the sender reports about playing on another device. */
export interface CastEvents {
  sessionStarting: undefined;
  sessionStarted: undefined;
  sessionStartFailed: { error: string };
  sessionSuspended: undefined;
  sessionResuming: undefined;
  sessionResumed: undefined;
  sessionEnding: undefined;
  /** `error` is absent when somebody ended the session. */
  sessionEnded: { error?: string };
  mediaStatusUpdated: CastMediaStatus;
  mediaProgressUpdated: { duration: number; progress: number };
}

export interface Cast {
  on<Name extends keyof CastEvents>(name: Name, listener: (payload: CastEvents[Name]) => void): () => void;
}
