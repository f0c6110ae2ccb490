/** Keeps the screen on. The choice is also written under KEEP_AWAKE, for the next start. */
export interface KeepAwakeBridge {
  setKeepScreenOn(on: boolean): void;
  /** "true" when the screen stays on. */
  getKeepScreenOn(): Promise<'true' | 'false'>;
}
