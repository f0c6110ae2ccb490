// The key-value store for callers who can go on without it: a failure is logged, never thrown.
import type { KeyValue } from './types';

export function forgiving(keyValue: KeyValue) {
  const log = (error: unknown) => console.error(error instanceof Error ? error.message : error);
  return {
    async getItemFromStorage(key: string): Promise<string | null> {
      try {
        return await keyValue.getItem(key);
      } catch (error) {
        log(error);
        return null;
      }
    },
    setItemInStorage: (key: string, value: string): Promise<void> => keyValue.setItem(key, value).catch(log),
    removeItemFromStorage: (key: string): Promise<void> => keyValue.removeItem(key).catch(log),
  };
}
