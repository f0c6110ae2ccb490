// The contract of casting: a session with a Google Cast receiver, and the media that it plays.
import type { StyleProp, ViewStyle } from 'react-native';

export interface CastMedia {
  mediaUrl: string;
  imageUrl?: string;
  title?: string;
  subtitle?: string;
  /** Tells every sender which item the receiver plays. Media from another app's sender has none. */
  customData?: { itemUuid?: string | null; propertyUuid?: string | null };
}

export interface CastLoadRequest extends CastMedia {
  contentType: string;
  /** Both in seconds. */
  streamDuration?: number;
  startPosition?: number;
}

export type CastState = 'NoDevicesAvailable' | 'NotConnected' | 'Connecting' | 'Connected';

export interface CastMediaStatus {
  /** Both in seconds; the duration is absent until the receiver knows it. */
  streamDuration?: number;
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
  getCastState(): Promise<CastState>;
  /** Null while the receiver holds no media; so is `getCurrentMedia`. */
  getMediaStatus(): Promise<CastMediaStatus | null>;
  getCurrentMedia(): Promise<CastMedia | null>;

  /** Resolves once the request is sent. The receiver then loads and plays, and reports through the events. */
  loadMedia(request: CastLoadRequest): Promise<void>;
  play(): Promise<void>;
  pause(): Promise<void>;
  /** Unloads the media; the session goes on. */
  stop(): Promise<void>;
  seek(seconds: number): Promise<void>;
  setPlaybackRate(rate: number): Promise<void>;
}

export interface CastButtonProps {
  style?: StyleProp<ViewStyle>;
  tintColor: string;
}
