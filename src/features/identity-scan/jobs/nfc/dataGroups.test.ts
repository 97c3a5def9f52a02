/*
 * Checks how the parsers pick the zone, the picture and the address out of a file's bytes. Files
 * come from `cardFiles`, indexed by data group number, or from short hex strings that lack the
 * element sought.
 */
import { hexToBytes as hex } from '@noble/hashes/utils.js';

import { cardFiles } from '@/shared/native-safe/nfc-manager/cardFiles.e2e';

import { parseDg1, parseDg2, parseDg11 } from './dataGroups';

const MRZ = 'IDESPABC123456712345678Z<<<<<<9002153F2908152ESP<<<<<<<<<<<4MARTIN<SANZ<<ELENA<ROSA<<<<<<<';

it('takes the machine readable zone', () => {
  expect(parseDg1(cardFiles({ mrz: MRZ })[1]!)).toEqual({ mrz: MRZ });
  expect(parseDg1(hex('6103020105'))).toBeNull();
});

// Only a JPEG is cut at its end marker. The last picture holds ffd8ff too, but its JPEG 2000
// signature comes earlier and wins.
it.each([
  ['a JPEG to its first end', 'ffd8ffe00102ffd90304ffd9', 'ffd8ffe00102ffd9'],
  ['a JPEG without an end', 'ffd8ffe001020304', 'ffd8ffe001020304'],
  ['a JPEG 2000 to the end', '0000000c6a5020200d0affd8ffffd9', '0000000c6a5020200d0affd8ffffd9'],
])('takes %s', (_, photo, picture) => {
  expect(parseDg2(cardFiles({ mrz: MRZ, photo: hex(photo) })[2]!)).toEqual(hex(picture));
});

it('finds no face where there is none', () => expect(parseDg2(hex('75030201ff'))).toBeNull());

// Blank parts are dropped before the rest are counted.
it.each([
  ['C/ MAYOR 1', { direccion: 'C/ MAYOR 1' }],
  ['C/ MAYOR 1<<MÓSTOLES', { direccion: 'C/ MAYOR 1', localidad: 'MÓSTOLES' }],
  ['A< B <C<D', { direccion: 'A', localidad: 'B, C', provincia: 'D' }],
  ['<', {}],
  [undefined, {}],
])('reads the address %s', (address, expected) => {
  expect(parseDg11(cardFiles({ mrz: MRZ, address })[11]!)).toEqual(expected);
});
