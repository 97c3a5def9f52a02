import type { SecureStore } from './types';

const own = (key: string) => `secure/${key}`;

/** A browser has no key store: on a developer's machine its ordinary storage serves, and it cannot ask for the owner. */
export const secureStore: SecureStore = {
  read: async (key) => localStorage.getItem(own(key)),
  async write(key, text, options) {
    if (options?.ownerOnly) throw new Error('A browser cannot ask for the owner of the device');
    localStorage.setItem(own(key), text);
  },
  remove: async (key) => localStorage.removeItem(own(key)),
};
