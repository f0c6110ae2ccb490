export type OrientationName = 'PORTRAIT' | 'LANDSCAPE';

export interface Orientation {
  lockPortrait(): Promise<void>;
  lockLandscape(): Promise<void>;
  /** Lets the screen follow the device. */
  unlock(): Promise<void>;
  /** Calls back when the screen has turned, by the device or by a lock. Returns the unsubscribe function. */
  subscribe(listener: (orientation: OrientationName) => void): () => void;
}
