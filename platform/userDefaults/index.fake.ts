import type { UserDefaultsBridge } from './types';

/** What an iPhone keeps for the app. */
export const fakeUserDefaults = {
  entries: {} as Record<string, string>,
  reset() {
    fakeUserDefaults.entries = {};
  },
};

export const UserDefaults: UserDefaultsBridge = {
  setObjectForKey(value, key) {
    fakeUserDefaults.entries[key] = value;
  },
  removeObjectForKey(key) {
    delete fakeUserDefaults.entries[key];
  },
  stringForKey: async key => fakeUserDefaults.entries[key],
};
