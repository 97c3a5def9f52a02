/*
 * Checks which links yield a token, with kovri.test given as the platform's host, and which bare
 * texts count as one.
 */
import { extraerTokenDeEnlace, tokenValido } from './enlace';

/**
 * Exactly 16 characters, the shortest length allowed: cutting one off below makes it invalid.
 */
const TOKEN = 'aB3_-cdefghijklm';

it.each([
  `teskid://id/${TOKEN}`,
  ` TESKAPP:///ID/${TOKEN}?x=1 `,
  `https://kovri.test/id/${TOKEN}`,
  `http://App.Kovri.test:8080/id/${TOKEN}/algo#x`,
  `http://localhost:4010/id/${TOKEN}`,
  `http://127.0.0.1/id/${TOKEN}`,
])('finds the token of %s', (enlace) => {
  expect(extraerTokenDeEnlace(enlace, 'https://kovri.test')).toBe(TOKEN);
});

// The host must equal the platform's or end in a dot plus it, so malkovri.test fails.
it.each([
  null,
  TOKEN,
  `otra://id/${TOKEN}`,
  `teskid://id/${TOKEN}.`,
  `teskid://id/${TOKEN.slice(1)}`,
  `teskid://id/${'a'.repeat(129)}`,
  `https://malkovri.test/id/${TOKEN}`,
  `https://kovri.test.otra.es/id/${TOKEN}`,
  `https://kovri.test:x@otra.es/id/${TOKEN}`,
  `https://kovri.test/firma/${TOKEN}`,
])('opens nothing for %s', (texto) => {
  expect(extraerTokenDeEnlace(texto, 'https://kovri.test')).toBeNull();
});

it('takes a bare token only as it is', () => {
  // The number has 16 digits but is no string.
  expect([TOKEN, ` ${TOKEN}`, `${TOKEN}\n`, 1234567890123456].map(tokenValido)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});
