/*
 * Opens a named MMKV store as plain reads, writes and removals. A missing key reads as null, and
 * without an encryption key the store stays unencrypted.
 */
import { createMMKV } from 'react-native-mmkv';

import type { OpenKeyValue } from './types';

export type { KeyValue } from './types';

export const openKeyValue: OpenKeyValue = (name, encryptionKey) => {
  const store = createMMKV(
    encryptionKey ? { id: name, encryptionKey, encryptionType: 'AES-256' } : { id: name },
  );
  return {
    read: (key) => store.getString(key) ?? null,
    write: (key, text) => store.set(key, text),
    remove: (key) => void store.remove(key),
  };
};
