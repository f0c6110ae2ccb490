/** The number on the app's icon. Neither call rejects: a failure is a warning. */
export interface BadgeBridge {
  getBadgeCount(): Promise<number | undefined>;
  clearBadge(): Promise<void>;
}
