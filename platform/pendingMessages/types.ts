/** Messages that arrived while the app did not run. */
export interface ReceivedMessagesBridge {
  /** The host answers later, with the event "fetch_pending_messages". */
  checkForPending(): void;
  resetPending(): void;
}
