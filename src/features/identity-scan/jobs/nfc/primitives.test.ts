/*
 * Pins the byte-level helpers of the chip reading to fixed vectors: AES-CMAC, block padding, TLV
 * reading, the choice of key agreement and object identifiers. The inputs are hex texts, turned
 * into bytes right before each call. The PACE cases build a whole EF.CardAccess from small pieces
 * and so run the TLV and identifier readers as well.
 */
import { hexToBytes as hex } from '@noble/hashes/utils.js';

import { aesCmac } from './aes';
import { bytesToHex, concat, padIso9797M2 } from './bytes';
import { encodeOid, parseOid } from './oid';
import { parsePaceInfo } from './paceInfo';
import { parseTlv } from './tlv';

/**
 * Four AES blocks; the cases below authenticate its first 0, 16, 40 or 64 bytes, so empty,
 * whole-block and broken-block inputs are all met.
 */
const MESSAGE = hex(
  '6bc1bee22e409f96e93d7e117393172aae2d8a571e03ac9c9eb76fac45af8e5130c81c46a35ce411e5fbc1191a0a52eff69f2445df4f9b17ad2b417be66c3710',
);

it.each([
  [0, 'bb1d6929e95937287fa37d129b756746'],
  [16, '070a16b46b4d4144f79bdd9dd04a287c'],
  [40, 'dfa66747de9ae63030ca32611497c827'],
  [64, '51f0bebf7e3b9d92fc49741779363cfe'],
])('authenticates %i bytes as RFC 4493 does', (length, tag) => {
  const key = hex('2b7e151628aed2a6abf7158809cf4f3c');
  expect(bytesToHex(aesCmac(key, MESSAGE.subarray(0, length)))).toBe(tag);
});

// A full block still gains a block of its own: 16 bytes become 32, while 15 bytes need the 80
// alone. Without that, unpadding could not tell filling from data.
it.each([0, 15, 16])('always pads %i bytes', (length) => {
  const padded = padIso9797M2(new Uint8Array(length).fill(0xaa));
  expect(bytesToHex(padded)).toBe('aa'.repeat(length) + '80' + '00'.repeat(length === 15 ? 0 : 15));
});

describe('TLV', () => {
  // Two 00 before the element and one ff after it are skipped; the 30 holds three bytes, which are
  // read again as one integer.
  it('passes filling bytes over and reads constructed elements into children', () => {
    const integer = { tag: 0x02, length: 1, value: hex('05') };
    expect(parseTlv(hex('00003003020105ff'))).toEqual([
      { tag: 0x30, length: 3, value: hex('020105'), children: [integer] },
    ]);
  });

  it.each([
    ['a tag of two bytes', '5f1f0141', 0x5f1f, 1],
    ['a constructed tag of two bytes', '7f4903020105', 0x7f49, 3],
    ['a length of two bytes', `04820100${'00'.repeat(256)}`, 0x04, 256],
  ])('reads %s', (_, input, tag, length) => {
    const [element] = parseTlv(hex(input));
    expect([element?.tag, element?.length, Boolean(element?.children)]).toEqual([
      tag,
      length,
      tag === 0x7f49,
    ]);
  });

  // Each rest breaks at another place: within the value, before the length, within a long length,
  // and within the tag. The integer in front must survive all of them.
  it.each(['040a01020304', '04', '0482ff', '5f', '5fff'])(
    'leaves out what the input cuts off: %s',
    (rest) => {
      expect(parseTlv(hex('020105' + rest)).map((element) => element.tag)).toEqual([0x02]);
    },
  );
});

describe('what a card tells about its key agreement', () => {
  const PACE = '060a04007f00070202040202';
  const CHIP_AUTHENTICATION = '300f060a04007f00070202030202020102';
  // Two hex digits make one byte, hence the halved length. It is written as a single byte, which
  // TLV allows only below 128.
  const sequence = (content: string) => concat(hex('30'), Uint8Array.of(content.length / 2), hex(content));
  const cardAccess = (fields: string) => {
    // The entry of another protocol comes first, so the parser has to pass it over by its
    // identifier.
    const infos = concat(hex(CHIP_AUTHENTICATION), sequence(fields));
    return concat(hex('31'), Uint8Array.of(infos.length), infos);
  };

  // The first integer is the version and the second names the curve. With the version alone, the
  // default 13 is taken; a number without a curve, such as 7, is kept and marked unknown.
  it.each([
    ['020102' + '02010d', 13, 'BrainpoolP256r1'],
    ['020102', 13, 'BrainpoolP256r1'],
    ['020102' + '02010c', 12, 'secp256r1'],
    ['020102' + '020107', 7, 'unknown(7)'],
  ])('finds the parameters among %s', (integers, parameterId, curveName) => {
    expect(parsePaceInfo(cardAccess(PACE + integers))).toEqual({
      oid: '0.4.0.127.0.7.2.2.4.2.2',
      parameterId,
      curveName,
    });
  });

  it.each([
    ['', 'nothing'],
    ['3111' + CHIP_AUTHENTICATION, 'other protocols'],
    ['31ff30', 'a torn file'],
  ])('gives nothing for "%s" (%s)', (file) => expect(parsePaceInfo(hex(file))).toBeNull());
});

// The first two arcs share a byte, 1 * 40 + 2 = 0x2a, and larger arcs take seven bits a byte: 840
// = 6 * 128 + 72 becomes 86 48.
it('writes an object identifier as it reads it', () => {
  const oid = '1.2.840.113549.1.9.16';
  expect(bytesToHex(encodeOid(oid))).toBe('2a864886f70d010910');
  expect(parseOid(encodeOid(oid))).toBe(oid);
});
