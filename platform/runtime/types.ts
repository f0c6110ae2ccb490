/** Control over the JavaScript runtime. */
export interface Runtime {
  /** Resolves when nothing moves on the screen any more; what moves for ever doesn't count. */
  afterInteractions(): Promise<void>;
  /** From now on these errors are the listener's affair alone. A fatal one may have left the screen broken. */
  onUncaughtError(listener: (error: unknown, isFatal: boolean) => void): void;
  /** Runs the script from its entry again. */
  restart(): void;
  /** Closes the app. An iPhone leaves that to its owner: there nothing happens. */
  exitApp(): void;
}
