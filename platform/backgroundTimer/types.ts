export interface BackgroundTimer {
  /** Ticks about every `interval` ms while audio plays, also in the background. Returns a function that stops it. */
  start(interval: number, onTick: () => void): () => void;
}
