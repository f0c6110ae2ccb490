// What the user writes into an item: notes and the answers to blanks. All views of a text share one copy, since tabs and
// covered screens stay mounted: with copies of their own they would show old text, or write it back.
import { serializePromise } from '@/lib/async/serializePromise';
import { memoizeByKey } from '@/lib/memoizeByKey';
import { whenLeaving } from '@/platform/appState/whenLeaving';

/** In milliseconds. */
const saveDelay = 1000;

export type Texts = Readonly<Record<string, string>>;

export interface TextStorage {
  /** Gives nothing if the texts can't be read. */
  read(): Promise<Texts | undefined>;
  /** Gives true once the text is stored. */
  write(key: string, text: string): Promise<unknown>;
}

export interface TextsState {
  /** As the user sees them, saved or not. Absent until they have been read. */
  texts?: Texts;
  status: 'reading' | 'unreadable' | 'ready' | 'unsaved';
}

const unread: TextsState = { status: 'reading' };

const warn = (error: unknown) => console.warn('A text could not be read or saved', error);

export class SavedTexts {
  private state = unread;
  /** Texts that aren't stored yet. They outlive the views if a save fails. */
  private readonly edits = new Map<string, string>();
  private hasSaveFailed = false;
  private readonly views = new Set<() => void>();
  private timer: ReturnType<typeof setTimeout> | undefined;
  private readonly enqueue = serializePromise((task: () => Promise<boolean>) => task());
  private readonly storage: TextStorage;

  constructor(storage: TextStorage) {
    this.storage = storage;
  }

  readonly getState = () => this.state;

  /** The first view reads the texts. Leaving a view or the app saves them. */
  readonly subscribe = (render: () => void) => {
    if (this.views.size === 0) void this.read();
    this.views.add(render);
    const leave = whenLeaving(() => void this.save());
    return () => {
      this.views.delete(render);
      leave();
    };
  };

  readonly read = () =>
    this.enqueue(async () => {
      const stored = await this.storage.read().catch(warn);
      if (stored) this.show({ ...stored, ...Object.fromEntries(this.edits) });
      else this.update({ status: 'unreadable' });
      return !!stored;
    });

  /** Shows the text in all views at once, and saves it when the user pauses. */
  edit(key: string, text: string) {
    const { texts } = this.state;
    if (texts?.[key] === text) return;
    this.edits.set(key, text);
    if (texts) this.show({ ...texts, [key]: text });
    clearTimeout(this.timer);
    this.timer = setTimeout(this.save, saveDelay);
  }

  /** Resolves with whether everything is stored. */
  readonly save = () =>
    this.enqueue(async () => {
      clearTimeout(this.timer);
      let hasFailed = false;
      for (const [key, text] of [...this.edits]) {
        const isStored = (await this.storage.write(key, text).catch(warn)) === true;
        if (!isStored) hasFailed = true;
        // The user may have typed on meanwhile.
        else if (this.edits.get(key) === text) this.edits.delete(key);
      }
      this.hasSaveFailed = hasFailed;
      if (this.views.size === 0) this.state = unread;
      else if (this.state.texts) this.show(this.state.texts);
      return this.edits.size === 0;
    });

  private show(texts: Texts) {
    this.update({ texts, status: this.hasSaveFailed ? 'unsaved' : 'ready' });
  }

  private update(state: TextsState) {
    this.state = state;
    for (const render of [...this.views]) render();
  }
}

const getTextsOf = memoizeByKey((_table: object) => new Map<string, SavedTexts>());

/** Gives all views of a record the same object. `table` is the data-access object that `storage` reads. */
export function getSavedTexts(table: object, id: string, storage: TextStorage): SavedTexts {
  const all = getTextsOf(table);
  const texts = all.get(id) ?? new SavedTexts(storage);
  all.set(id, texts);
  return texts;
}
