interface MediaEvents {
  play: [];
  pause: [];
  skipForward: [];
  skipBackward: [];
  nextTrack: [];
  previousTrack: [];
  closeNotification: [];
  /** To that second. */
  seek: [position: number];
}

export type MediaEvent = keyof MediaEvents;

export type MediaControl =
  'play' | 'pause' | 'seek' | 'nextTrack' | 'previousTrack' | 'skipForward' | 'skipBackward';

/** What the lock screen shows. */
export interface NowPlaying {
  title: string;
  description?: string | null;
  artwork?: string | null;
  /** In seconds, once the player has reported it. */
  duration?: number;
}

export interface Playback {
  state: 'playing' | 'paused' | 'buffering';
  /** In seconds. */
  elapsedTime: number;
  speed: number;
}

/** Everything that the app has told the controls. */
export interface LockScreen {
  isBackgroundModeOn: boolean;
  /** `interval` is a skip control's step in seconds. */
  controls: Partial<Record<MediaControl, { isEnabled: boolean; interval?: number }>>;
  nowPlaying: NowPlaying | null;
  /** `elapsedTime` was true at the timestamp `updatedAt`. */
  playback: Playback & { updatedAt: number };
}

/** The controls of the lock screen, the notification and the headphones. */
export interface MediaControls {
  on<Name extends MediaEvent>(event: Name, listener: (...args: MediaEvents[Name]) => void): () => void;
  enableBackgroundMode(isOn: boolean): void;
  enableControl(control: MediaControl, isEnabled: boolean, options?: { interval: number }): void;
  setNowPlaying(record: NowPlaying): void;
  /** What is left out stays as it is. */
  updatePlayback(playback: Partial<Playback>): void;
  resetNowPlaying(): void;
}
