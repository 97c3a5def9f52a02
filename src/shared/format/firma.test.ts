import { hashPng } from './firma';

// The first two are examples of FIPS 180; the third is the one byte 0xbd of NIST's test vectors, which is no text.
it.each([
  ['', 'e3b0c44298fc1c149afbf4c8996fb92427ae41e4649b934ca495991b7852b855'],
  ['data:image/png;base64,YWJj', 'ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad'],
  ['data:image/svg+xml;base64,vQ==', '68325720aabd7c82f30f554b313d0570c95accbb7dc4b5aae11204c08ffe732b'],
])('hashes the bytes of "%s"', (text, hash) => expect(hashPng(text)).toBe(hash));
