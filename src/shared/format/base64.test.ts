/*
 * Checks which texts `base64ToBytes` reads and which it refuses.
 */
import { base64ToBytes } from './base64';

it.each([
  // RFC 4648, section 10.
  ['', ''],
  ['Zg==', 'f'],
  ['Zm8=', 'fo'],
  ['Zm9v', 'foo'],
  ['Zm9vYg==', 'foob'],
  ['Zm9vYmE=', 'fooba'],
  ['Zm9vYmFy', 'foobar'],
  ['Zm9v\r\n Ym\tFy', 'foobar'],
  ['Zg==-whatever', 'f'],
  ['Zm9vY', 'foo'],
  ['+/+/', '\xfb\xff\xbf'],
])('reads %j', (text, bytes) => {
  // Each byte becomes the character of the same code, so bytes above 0x7f compare as well.
  expect(String.fromCharCode(...base64ToBytes(text))).toBe(bytes);
});

// Positions count after blanks are dropped: "Zm\n9-" is read as "Zm9-", with the hyphen at 3.
it.each([
  ['Zm\n9-', '"-" en posición 3'],
  ['_m9v', '"_" en posición 0'],
  ['Zñ', '"ñ" en posición 1'],
])('refuses %j', (text, where) => {
  expect(() => base64ToBytes(text)).toThrow(`base64ToBytes: carácter inválido ${where}`);
});
