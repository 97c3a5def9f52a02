import { sha256 } from '@noble/hashes/sha2.js';

import { bytesToHex } from './hex';

/** The bytes of a picture's data URL, or of bare base64. Throws for what is neither. */
const decodePngBase64 = (text: string) =>
  Uint8Array.from(atob(text.replace(/^data:image\/[a-z+]+;base64,/, '')), (char) => char.charCodeAt(0));

/** The SHA-256 of the picture's bytes, not of its text: the platform works out the same from the file that it keeps. */
export const hashPng = (text: string) => bytesToHex(sha256(decodePngBase64(text)));

export const nowSignedAtClient = () => new Date().toISOString();

export const generateIdempotencyKey = (id: number, signedAtClient: string, hash: string) =>
  `${id}-${signedAtClient}-${hash.slice(0, 8)}`;
