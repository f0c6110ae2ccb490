/** The script's own life on the phone. */
export interface Runtime {
  /** Resolves when nothing moves on the screen any more; what moves for ever doesn't count. */
  afterInteractions(): Promise<void>;
}
