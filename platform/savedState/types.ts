// Types of the `savedState` enhancer: its options and what it adds to the store.

/** The way to a member of a slice, its names joined by dots: 'credentials.claims.expiresAt'. */
export type Path = string;

/** How one slice is kept: whole, or by the rules given. Slices without a rule start anew each time. */
export type SavedSlice =
  | 'whole'
  | {
      /** Only these members are written; without it, all are. */
      keep?: Path[];
      /** Members that hold a `Date`: written as whole Unix seconds, and dates again when restored. */
      dates?: Path[];
      /** Texts that go to the secure store, each path one text. Lost or unreadable, their top member starts anew. */
      secrets?: Path[];
      /** Members that are written, but not restored. */
      forget?: Path[];
    };

/**
 * Slices by name, as they are stored: dates are seconds, and each secret is replaced by the number of its
 * slot. An earlier version can have written any shape, so validate before you read.
 */
export type StoredSlices = Record<string, unknown>;

/** Migrates stored slices to the version that it is listed under. Returns new ones and changes none. */
export type Migration = (slices: StoredSlices) => StoredSlices;

export interface SavedStateOptions {
  /** Where the state lies in the key-value store, 'root' for the app. Its secrets' names begin with it. */
  key: string;
  /** The version that is written today. */
  version: number;
  /** The slices that are saved, by name. */
  slices: Record<string, SavedSlice>;
  /** By version. Those above the stored version run in ascending order; a state without a version has −1. */
  migrations?: Record<number, Migration>;
}

/** What the enhancer adds to the store, as `store.savedState`. */
export interface SavedState {
  /**
   * Reads what was saved and dispatches `restored`, with no slices on a first start. Call it once, when the
   * sagas are listening. It never fails, and what changes before it has settled isn't saved yet.
   */
  restore(): Promise<void>;
  /** Saves now what would be saved in a moment anyway; settles when that is done or has failed. Never rejects. */
  save(): Promise<void>;
}
