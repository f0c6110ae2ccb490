/** What the phone shows from the press on the app's icon on. */
export interface LaunchScreen {
  /** Lets it stay until `hide` is called. */
  keep(): void;
  /** The app's first screen is drawn. Later calls do nothing. */
  hide(): void;
}
