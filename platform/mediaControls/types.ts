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

/** The controls of the lock screen, the notification and the headphones. */
export interface MediaControls {
  on<Name extends MediaEvent>(event: Name, listener: (...args: MediaEvents[Name]) => void): () => void;
}
