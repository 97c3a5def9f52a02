import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';

import type { SecureOptions, SecureStore } from './types';

// A class may be recorded in a locked phone: the session is renewed, and must be kept, there too.
const native = ({ ownerOnly = false }: SecureOptions = {}) =>
  ownerOnly ? { requireAuthentication: true } : { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const secureStore: SecureStore = {
  read: (key, options) => getItemAsync(key, native(options)),
  write: (key, text, options) => setItemAsync(key, text, native(options)),
  remove: (key) => deleteItemAsync(key),
};
