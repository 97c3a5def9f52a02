/**
 * Joins, combines, compares and pads byte arrays for the chip code, leaving its inputs unchanged.
 */
export function concat(...parts: Uint8Array[]): Uint8Array {
  const all = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let at = 0;
  for (const part of parts) {
    all.set(part, at);
    at += part.length;
  }
  return all;
}

/**
 * The result is as long as a, so b must not be shorter.
 */
export const xorBytes = (a: Uint8Array, b: Uint8Array): Uint8Array => a.map((byte, i) => byte ^ b[i]!);

export { bytesToHex } from '@/shared/format/hex';

export const equalBytes = (a: Uint8Array, b: Uint8Array): boolean =>
  a.length === b.length && a.every((byte, i) => byte === b[i]);

/** ISO/IEC 9797-1 padding method 2: always at least one byte. */
export function padIso9797M2(data: Uint8Array, blockSize = 16): Uint8Array {
  // Whole blocks plus one: 5 bytes become 16, and 16 become 32.
  const padded = new Uint8Array((Math.floor(data.length / blockSize) + 1) * blockSize);
  padded.set(data);
  padded[data.length] = 0x80;
  return padded;
}
