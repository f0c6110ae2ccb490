import { Platform, Settings } from 'react-native';
import { forIosOnly } from './forIosOnly';

export const UserDefaults = forIosOnly(Platform.OS, {
  setObjectForKey: (value, key) => Settings.set({ [key]: value }),
  removeObjectForKey: key => Settings.set({ [key]: null }),
  stringForKey: async key => Settings.get(key) ?? undefined,
});
