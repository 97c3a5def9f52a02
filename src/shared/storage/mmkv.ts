import { openKeyValue } from '@/shared/native-safe/key-value';

import { parseStored } from './values';

/** Preferences and caches: whole values, in the clear, there as soon as the script runs. */
export function createMmkvStorage(name = 'kovri-mobile') {
  const store = openKeyValue(name);
  return {
    getItem: (key: string) => parseStored(store.read(key)),
    setItem: (key: string, value: unknown) => store.write(key, JSON.stringify(value)),
    removeItem: (key: string) => store.remove(key),
  };
}

/** The finance area keeps the answers it has seen here, under a key of its own. */
export const rqMmkvStorage = openKeyValue('kovri-mobile-rq-cache');
