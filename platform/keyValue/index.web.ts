// The browser keeps a text in pieces and writes those that changed: the saved state is long, and a change small.
import { browserStore } from './browserStore';
import { forgiving } from './forgiving';
import { type CutText, cut, cutLike, pieceOf } from './pieces';
import type { KeyValue } from './types';

/**
 * The long text last asked to be written under each key. Only one that is written can be changed in part, and
 * only a long one is: the page around the app writes short ones too.
 */
const latest = new Map<string, CutText & { isWritten: boolean }>();

const store = browserStore('keyValue', 'relaxed', () => latest.clear());

/** The keys of a text's pieces are `[key, 0]`, `[key, 1]` and so on; a list sorts after every number. */
const piecesOf = (key: string) => IDBKeyRange.bound([key], [key, []]);

export const keyValue: KeyValue = {
  async getItem(key) {
    const pieces: string[] = await store.read(entries => entries.getAll(piecesOf(key)));
    return pieces.length > 0 ? pieces.join('') : null;
  },
  async setItem(key, value) {
    const written = { isWritten: false, ...cut(value) };
    await store.write(entries => {
      const before = latest.get(key);
      if (written.cuts.length > 2) latest.set(key, written);
      else latest.delete(key);
      const changed = before?.isWritten ? cutLike(before, value) : undefined;
      if (changed) written.cuts = changed.cuts;
      else entries.delete(piecesOf(key));
      const { first, end } = changed ?? { first: 0, end: written.cuts.length - 1 };
      for (let index = first; index < end; index += 1) entries.put(pieceOf(written, index), [key, index]);
    });
    written.isWritten = true;
  },
  removeItem: key =>
    store.write(entries => {
      latest.delete(key);
      entries.delete(piecesOf(key));
    }),
  async keys() {
    const keys = (await store.read(entries => entries.getAllKeys())) as [key: string, piece: number][];
    return keys.filter(([, piece]) => piece === 0).map(([key]) => key);
  },
  clear: () =>
    store.write(entries => {
      latest.clear();
      entries.clear();
    }),
};

export const { getItemFromStorage, setItemInStorage, removeItemFromStorage } = forgiving(keyValue);
