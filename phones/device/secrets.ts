// The keychain, which outlives a restart.
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Subject } from '@/phones/types';

/**
 * Keeps the app's secrets as one JSON object in the phone's folder, read when the subject starts
 * and served from memory after that. On iOS the module also offers these names as constants. A
 * name's value is its place in the list, so ALWAYS is 2, and reordering the list would change the
 * numbers.
 */
const accessible = [
  'AFTER_FIRST_UNLOCK',
  'AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY',
  'ALWAYS',
  'WHEN_PASSCODE_SET_THIS_DEVICE_ONLY',
  'ALWAYS_THIS_DEVICE_ONLY',
  'WHEN_UNLOCKED',
  'WHEN_UNLOCKED_THIS_DEVICE_ONLY',
];

export const secrets: Subject = ({ os, folder }) => {
  const file = join(folder, 'keychain.json');
  const stored: Record<string, string> = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};
  const save = () => writeFileSync(file, JSON.stringify(stored));
  // A missing key gives null, while an empty text that was stored comes back as it is.
  const get = (key: string) => stored[key] ?? null;
  // The value comes before the key, as in the module's own calls. The whole file is rewritten
  // before this returns.
  const set = (value: string, key: string) => {
    stored[key] = value;
    save();
  };
  return {
    expo: {
      ExpoSecureStore: {
        ...(os === 'ios' && Object.fromEntries(accessible.map((name, place) => [name, place]))),
        getValueWithKeySync: get,
        getValueWithKeyAsync: async (key: string) => get(key),
        setValueWithKeySync: set,
        setValueWithKeyAsync: async (value: string, key: string) => set(value, key),
        deleteValueWithKeyAsync: async (key: string) => {
          delete stored[key];
          save();
        },
        canUseBiometricAuthentication: () => false,
      },
    },
  };
};
