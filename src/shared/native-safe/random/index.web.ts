import { bytesToHex } from '@/shared/format/hex';

import type { Random } from './types';

const bytes = (count: number) => crypto.getRandomValues(new Uint8Array(count));

// The browser's own randomUUID is missing on pages that come from another machine without encryption.
function uuid() {
  const raw = bytes(16);
  raw[6] = (raw[6]! & 0x0f) | 0x40;
  raw[8] = (raw[8]! & 0x3f) | 0x80;
  return bytesToHex(raw).replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}

export const random: Random = { uuid, bytes };
