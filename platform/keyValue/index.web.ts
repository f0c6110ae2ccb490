// The browser runs the calls of one store in the order in which they were made.
import { browserStore } from './browserStore';
import { forgiving } from './forgiving';
import type { KeyValue } from './types';

const entries = browserStore<string>('keyValue', { durability: 'relaxed' });

export const keyValue: KeyValue = {
  getItem: async key => (await entries.get(key)) ?? null,
  setItem: entries.set,
  removeItem: entries.remove,
  keys: entries.keys,
  clear: entries.clear,
};

export const { getItemFromStorage, setItemInStorage, removeItemFromStorage } = forgiving(keyValue);
