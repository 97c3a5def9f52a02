import { hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

import { object } from './idCard.e2e';

interface Holder {
  /** The three lines of the machine readable zone, joined. */
  mrz: string;
  /** JPEG or JPEG 2000. */
  photo?: Uint8Array;
  /** The parts of the address, with "<" between them. */
  address?: string;
}

const text = (tag: string, value: string) => object(tag, utf8ToBytes(value));

/** A face as ISO/IEC 19794-5 wraps it: the record's header, one face without features, and the picture. */
function faceRecord(photo: Uint8Array) {
  const uint32 = (value: number) => hexToBytes(value.toString(16).padStart(8, '0'));
  const info = [
    uint32(photo.length + 32),
    hexToBytes('0000' + '00'.repeat(14)),
    hexToBytes('01' + '00'.repeat(11)),
  ];
  return [hexToBytes('4641430030313000'), uint32(photo.length + 46), hexToBytes('0001'), ...info, photo];
}

/** The files of a travel document by short identifier, laid out as ICAO Doc 9303 part 10 tells. */
export function cardFiles({ mrz, photo, address }: Holder): Record<number, Uint8Array> {
  const files: Record<number, Uint8Array> = { 1: object('61', text('5f1f', mrz)) };
  if (photo) {
    const header = object('a1', hexToBytes('8002010181010287020101' + '88020008'));
    const template = object('7f60', header, object('5f2e', ...faceRecord(photo)));
    files[2] = object('75', object('7f61', hexToBytes('020101'), template));
  }
  const names = hexToBytes(address === undefined ? '5c025f0e' : '5c045f0e5f42');
  const details = address === undefined ? [] : [text('5f42', address)];
  files[11] = object('6b', names, text('5f0e', 'ESPANOLA<<CARMEN'), ...details);
  return files;
}
