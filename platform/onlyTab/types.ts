export interface OnlyTab {
  /**
   * Resolves once no other tab uses the app's data, and holds it for the life of this page.
   * `onWaiting` is called when another tab has it now.
   */
  wait(onWaiting?: () => void): Promise<void>;
}
