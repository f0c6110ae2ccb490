export interface Clipboard {
  /** Rejects when the text wasn't copied. */
  setString(text: string): Promise<void>;
}
