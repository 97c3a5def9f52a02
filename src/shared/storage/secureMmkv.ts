import { bytesToHex } from '@/shared/format/hex';
import { type KeyValue, openKeyValue } from '@/shared/native-safe/key-value';
import { legacyStorage } from '@/shared/native-safe/legacy-storage';
import { random } from '@/shared/native-safe/random';
import { secureStore } from '@/shared/native-safe/secure-store';

import { asValues } from './values';

const KEY_NAME = 'mmkv-queue-encryption-key';

/** A new key makes everything stored unreadable: one is made only when the phone says that there is none. */
async function getOrCreateEncryptionKey(): Promise<string> {
  const known = await secureStore.read(KEY_NAME);
  if (known) return known;
  const made = bytesToHex(random.bytes(16));
  await secureStore.write(KEY_NAME, made);
  return made;
}

let opening: Promise<KeyValue> | null = null;

/** Opens the encrypted set once for everybody. A failed opening is forgotten, so that the next use tries again. */
function getSecureMmkv(): Promise<KeyValue> {
  opening ??= getOrCreateEncryptionKey()
    .then((key) => openKeyValue('kovri-mobile-secure-queue', key))
    .catch((error: unknown) => {
      opening = null;
      throw error;
    });
  return opening;
}

/** Texts of queues and saved forms, which hold personal details: encrypted on the phone. */
export function createSecureMmkvStateStorage() {
  return {
    async getItem(key: string): Promise<string | null> {
      const store = await getSecureMmkv();
      const text = store.read(key);
      if (text !== null) return text;
      const old = await legacyStorage.read(key);
      if (old === null) return null;
      store.write(key, old);
      await legacyStorage.remove(key).catch(() => {});
      return old;
    },
    async setItem(key: string, text: string) {
      (await getSecureMmkv()).write(key, text);
    },
    async removeItem(key: string) {
      (await getSecureMmkv()).remove(key);
      await legacyStorage.remove(key).catch(() => {});
    },
  };
}

/** Where `persisted` keeps queues and saved forms. */
export const secureQueue = asValues(createSecureMmkvStateStorage());
