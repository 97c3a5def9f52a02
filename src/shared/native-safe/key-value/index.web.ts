import type { OpenKeyValue } from './types';

export type { KeyValue } from './types';

/** A browser keeps its texts in the clear: the encryption key has no use here. */
export const openKeyValue: OpenKeyValue = (name) => {
  const own = (key: string) => `${name}/${key}`;
  return {
    read: (key) => localStorage.getItem(own(key)),
    write: (key, text) => localStorage.setItem(own(key), text),
    remove: (key) => localStorage.removeItem(own(key)),
  };
};
