/** Persistent string key-value store. Operations run in call order. */
export interface KeyValue {
  /** The stored text, or null when there is none. */
  getItem(key: string): Promise<string | null>;
  /**
   * A long text may be given in parts, to be read as one: where it pays, only those are written that changed since
   * the last time. Such a text must have no other writer.
   */
  setItem(key: string, value: string | readonly string[]): Promise<void>;
  removeItem(key: string): Promise<void>;
  keys(): Promise<string[]>;
  clear(): Promise<void>;
}
