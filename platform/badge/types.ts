/** The app icon's badge count. Neither call rejects; a failure logs a warning. */
export interface BadgeBridge {
  getBadgeCount(): Promise<number | undefined>;
  clearBadge(): Promise<void>;
}
