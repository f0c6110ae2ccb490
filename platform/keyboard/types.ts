export interface KeyboardWatcher {
  /** How much of the screen it covers, in points. An iPhone reports before it moves, Android afterwards. */
  willShow(height: number): void;
  willHide(): void;
}

/** The keyboard on the screen. */
export interface ScreenKeyboard {
  dismiss(): void;
  /**
   * Reports until the returned function is called. Phones don't shrink the app's window for the keyboard; a browser
   * makes room for it itself, and reports nothing.
   */
  subscribe(watcher: KeyboardWatcher): () => void;
  /** Reports after it has appeared or disappeared, on both systems, until the returned function is called. */
  subscribeToVisibility(listener: (isVisible: boolean) => void): () => void;
}
