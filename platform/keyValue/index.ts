// Native implementation of the key-value store, in a small SQLite database of its own.
import { AsyncStorage } from 'expo-sqlite/kv-store';
import { serializePromise } from '@/lib/async/serializePromise';
import { forgiving } from './forgiving';
import type { KeyValue } from './types';

// Each call is several steps for the database, and those of two calls could mix.
const inOrder = serializePromise(<Result>(work: () => Promise<Result>) => work());

export const keyValue: KeyValue = {
  getItem: key => inOrder(() => AsyncStorage.getItem(key)),
  setItem: (key, value) => inOrder(() => AsyncStorage.setItem(key, [value].flat().join(''))),
  removeItem: key => inOrder(() => AsyncStorage.removeItem(key)),
  keys: () => inOrder(() => AsyncStorage.getAllKeys()),
  clear: () => inOrder(() => AsyncStorage.clear()),
};

export const { getItemFromStorage, setItemInStorage, removeItemFromStorage } = forgiving(keyValue);
