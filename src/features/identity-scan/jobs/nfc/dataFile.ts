import type { Log } from './apdu';
import { concat } from './bytes';
import type { SesionSegura } from './pace';
import { sendSecureApdu } from './secureMessaging';
import { tlvElements } from './tlv';

const CHUNK = 200;
const READ_BINARY = 0xb0;

/** The size that a file's outer element declares, its header included; 0 in a form that no such file uses. */
function totalSize(bytes: Uint8Array): number {
  const [, length = 0, next = 0, last = 0] = bytes;
  if (length < 0x80) return length + 2;
  if (length === 0x81) return next + 3;
  return length === 0x82 ? next * 256 + last + 4 : 0;
}

/** Whether all the bytes that the file declares have come. */
export const isComplete = (file: Uint8Array): boolean => !tlvElements(file).next().done;

/**
 * Reads a file of the card by its short identifier. A file larger than the maximum is answered with the beginning that
 * came first: ask `isComplete` where half a file is worse than none.
 */
export async function readDataFile(
  shortFileId: number,
  session: SesionSegura,
  log: Log,
  label: string,
  maximum = 4096,
): Promise<Uint8Array> {
  const read = (p1: number, p2: number, length: number, step: string) =>
    sendSecureApdu(0x00, READ_BINARY, p1, p2, null, length, session, log, `${label} ${step}`);

  const first = await read(0x80 | (shortFileId & 0x1f), 0, 0, '(header)');
  if (first.length < 4) return first;
  const total = totalSize(first);
  if (total <= first.length || total > maximum) return first;

  const parts = [first];
  const planned = Math.ceil((total - first.length) / CHUNK);
  let held = first.length;
  for (let number = 1; held < total; number++) {
    if (number % 10 === 0 || number === planned)
      log(`${label}: ${held}/${total} bytes (${Math.round((held / total) * 100)}%)`);
    const size = Math.min(CHUNK, total - held);
    const chunk = await read((held >> 8) & 0x7f, held & 0xff, size, `@${held}`);
    if (chunk.length === 0) break;
    parts.push(chunk);
    held += chunk.length;
  }
  log(`${label}: ${total} bytes complete`);
  return concat(...parts);
}
