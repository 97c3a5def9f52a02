import type { LegacyStorage } from './types';

/** No earlier version ever ran in a browser. */
export const legacyStorage: LegacyStorage = { read: async () => null, remove: async () => {} };
