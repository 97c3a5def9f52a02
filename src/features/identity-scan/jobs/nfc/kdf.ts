import { sha1 } from '@noble/hashes/legacy.js';

import { concat } from './bytes';

export { sha1 };

export const KEY_ENCRYPTION = 1;
export const KEY_MAC = 2;
const KEY_PASSWORD = 3;

/** ICAO Doc 9303 part 11, AES-128: always SHA-1 and 16 bytes, whatever cipher suite the card names. */
export const kdf = (secret: Uint8Array, counter: number): Uint8Array =>
  sha1(concat(secret, Uint8Array.of(0, 0, 0, counter))).slice(0, 16);

/** The key that stands for the access number printed on the card. */
export const deriveKcan = (can: string): Uint8Array => kdf(new TextEncoder().encode(can), KEY_PASSWORD);
