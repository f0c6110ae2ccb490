/** Opening URLs in other apps, and reading the URL that launched this one. */
export interface Links {
  /**
   * False for an address that no app on the phone knows, and for one of a kind that this app never opens. An iPhone tells
   * only about the schemes that app.json lists, and Android about none.
   */
  canOpen(url: string): Promise<boolean>;
  /** Rejects when nothing could be opened. */
  open(url: string): Promise<void>;
  /** Like `open`, for another app's own scheme, which `canOpen` can't know. Rejects when no app takes it. */
  openApp(url: string): Promise<void>;
  /** Opens this app's page in the system settings, where its permissions are changed. */
  openAppSettings(): Promise<void>;
  /** Opens the phone's display settings, where dark mode is switched on. An iPhone lets no app open them. */
  openDisplaySettings(): Promise<void>;
  /** The link that started the app, if one did. */
  launchLink(): Promise<string | null>;
}
