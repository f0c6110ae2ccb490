export interface CrashDetails {
  customData?: Record<string, unknown>;
  tags?: string[];
}

export interface Crash {
  /** Sent and forgotten: a failure to report never reaches the caller. */
  send(error: unknown, details?: CrashDetails): void;
}
