/** Secure store for short strings, encrypted at rest. Keys consist of letters, digits, '.', '-' and '_'. */
export interface Secrets {
  /** The text, or null when there is none (any more). Rejects when it is there but can't be read. */
  get(name: string): Promise<string | null>;
  /** Keep each text below 2 KB: a phone may refuse longer ones. */
  set(name: string, value: string): Promise<void>;
  remove(name: string): Promise<void>;
}
