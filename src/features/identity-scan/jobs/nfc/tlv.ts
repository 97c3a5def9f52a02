import { concat } from './bytes';

export interface TlvElement {
  /** All bytes of the tag, joined: 0x30, 0x5F1F, 0x7F49. */
  tag: number;
  length: number;
  value: Uint8Array;
  /** Only of a constructed element that is not empty. */
  children?: TlvElement[];
}

interface TlvHeader {
  tag: number;
  constructed: boolean;
  length: number;
  /** Where the value begins. */
  start: number;
}

/** Reads tag and length at a position; nothing when the input ends within them. */
export function readHeader(bytes: Uint8Array, position: number): TlvHeader | null {
  const first = bytes[position];
  if (first === undefined) return null;
  let at = position + 1;
  let tag = first;
  if ((first & 0x1f) === 0x1f) {
    do tag = tag * 256 + (bytes[at++] ?? 0);
    while (bytes[at - 1]! & 0x80);
  }
  let length = bytes[at++] ?? 0;
  if (length & 0x80) {
    const end = at + (length & 0x7f);
    for (length = 0; at < end && at < bytes.length; at++) length = length * 256 + bytes[at]!;
    if (at < end) return null;
  }
  return at > bytes.length ? null : { tag, constructed: (first & 0x20) !== 0, length, start: at };
}

/** The complete elements one after another, each with all its bytes as they came. */
export function* tlvElements(bytes: Uint8Array, start = 0) {
  for (let at = start; at < bytes.length;) {
    if (bytes[at] === 0x00 || bytes[at] === 0xff) {
      at += 1;
      continue;
    }
    const header = readHeader(bytes, at);
    if (!header || header.start + header.length > bytes.length) return;
    const end = header.start + header.length;
    yield { ...header, value: bytes.subarray(header.start, end), whole: bytes.subarray(at, end) };
    at = end;
  }
}

/** Never fails: an element that the input cuts off is left out, with all that follows it. */
export function parseTlv(bytes: Uint8Array, start = 0): TlvElement[] {
  return Array.from(tlvElements(bytes, start), ({ tag, constructed, length, value }) => ({
    tag,
    length,
    value,
    ...(constructed && length > 0 && { children: parseTlv(value) }),
  }));
}

export function encodeTlv(tag: number[], value: Uint8Array): Uint8Array {
  const { length } = value;
  const size =
    length < 0x80 ? [length] : length < 0x100 ? [0x81, length] : [0x82, length >> 8, length & 0xff];
  return concat(Uint8Array.from([...tag, ...size]), value);
}
