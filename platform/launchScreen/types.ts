/** The native launch screen, shown from the tap on the app's icon. */
export interface LaunchScreen {
  /** Lets it stay until `hide` is called. */
  keep(): void;
  /** Call it once the app's first screen is rendered. Later calls do nothing. */
  hide(): void;
}
