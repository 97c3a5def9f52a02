import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import type { SecureOptions, SecureStore } from './types';

const native = ({ ownerOnly = false }: SecureOptions = {}) => ({ requireAuthentication: ownerOnly });

export const secureStore: SecureStore = {
  read: (key, options) => getItemAsync(key, native(options)),
  write: (key, text, options) => setItemAsync(key, text, native(options)),
  remove: (key) => deleteItemAsync(key),
};
