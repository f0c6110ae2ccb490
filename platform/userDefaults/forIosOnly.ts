// Restricts UserDefaults to iOS: on Android each call only logs a warning.
import type { UserDefaultsBridge } from './types';

const warn = () => console.warn('UserDefault functionality not available on Android');

const missing: UserDefaultsBridge = {
  setObjectForKey: warn,
  removeObjectForKey: warn,
  stringForKey: async () => {
    warn();
    return undefined;
  },
};

export const forIosOnly = (os: string, defaults: UserDefaultsBridge): UserDefaultsBridge =>
  os === 'ios' ? defaults : missing;
