import { serializePromise } from '@/lib/async/serializePromise';
import { forgiving } from './forgiving';
import type { KeyValue } from './types';

export const fakeKeyValue = {
  entries: new Map<string, string>(),
  /** Calls that fail from now on, each with its error. */
  failing: {} as { [Call in keyof KeyValue]?: Error },
  /** How many milliseconds each call takes. */
  delay: 0,
  /** The calls in the order in which they were made, writes with their value. */
  asked: [] as [call: keyof KeyValue, ...args: string[]][],
  reset() {
    this.entries.clear();
    this.failing = {};
    this.delay = 0;
    this.asked = [];
  },
};

const inOrder = serializePromise(<Result>(work: () => Promise<Result>) => work());

function simulate<Result>(call: keyof KeyValue, args: string[], work: () => Result): Promise<Result> {
  fakeKeyValue.asked.push([call, ...args]);
  return inOrder(async () => {
    if (fakeKeyValue.delay) await new Promise(resolve => setTimeout(resolve, fakeKeyValue.delay));
    const error = fakeKeyValue.failing[call];
    if (error) throw error;
    return work();
  });
}

export const keyValue: KeyValue = {
  getItem: key => simulate('getItem', [key], () => fakeKeyValue.entries.get(key) ?? null),
  setItem(key, value) {
    const text = [value].flat().join('');
    return simulate('setItem', [key, text], () => void fakeKeyValue.entries.set(key, text));
  },
  removeItem: key => simulate('removeItem', [key], () => void fakeKeyValue.entries.delete(key)),
  keys: () => simulate('keys', [], () => [...fakeKeyValue.entries.keys()]),
  clear: () => simulate('clear', [], () => fakeKeyValue.entries.clear()),
};

export const { getItemFromStorage, setItemInStorage, removeItemFromStorage } = forgiving(keyValue);
