import * as SecureStore from 'expo-secure-store';
import type { Secrets } from './types';

// A notification may wake the app while the phone is locked.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

export const secrets: Secrets = {
  get: name => SecureStore.getItemAsync(name, options),
  set: (name, value) => SecureStore.setItemAsync(name, value, options),
  remove: name => SecureStore.deleteItemAsync(name, options),
};
