export interface Network {
  /** Reports whether the phone is connected as soon as that is known, then each change, until the returned function is called. */
  subscribe(listener: (isConnected: boolean) => void): () => void;
}
