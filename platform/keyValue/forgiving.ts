// Wrapper of the key-value store that logs failures instead of throwing, for callers that can continue
// without it.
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
