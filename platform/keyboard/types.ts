export interface KeyboardWatcher {
  /** How much of the screen it is going to cover, in points. */
  willShow(height: number): void;
  willHide(): void;
}

/** The keyboard on the screen. */
export interface ScreenKeyboard {
  dismiss(): void;
  /** Reports until the returned function is called. Only an iPhone does: elsewhere the app's window shrinks. */
  subscribe(watcher: KeyboardWatcher): () => void;
  /** Reports after it has appeared or disappeared, on both systems, until the returned function is called. */
  subscribeToVisibility(listener: (isVisible: boolean) => void): () => void;
}
