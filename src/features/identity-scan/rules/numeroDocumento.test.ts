/*
 * Checks the rules for document numbers: judging them, telling their type and adding a missing
 * control letter.
 */
import { completarLetra, detectDocumentoTipo, validateDocumento } from './numeroDocumento';

// 12345678 modulo 23 is 14, the place of Z. An empty text passes as a passport, so callers must
// test for emptiness themselves.
it.each([
  ['12345678Z', { valid: true, tipo: 'DNI' }],
  ['1234 5678-z', { valid: true, tipo: 'DNI' }],
  ['12345678A', { valid: false, tipo: 'DNI', error: 'Letra del DNI incorrecta' }],
  ['X1234567L', { valid: true, tipo: 'NIE' }],
  ['Y1234567X', { valid: true, tipo: 'NIE' }],
  ['z-1234567-r', { valid: true, tipo: 'NIE' }],
  ['X1234567A', { valid: false, tipo: 'NIE', error: 'Letra del NIE incorrecta' }],
  ['AB1234567', { valid: true, tipo: 'PASAPORTE' }],
  ['', { valid: true, tipo: 'PASAPORTE' }],
])('judges the number "%s"', (numero, expected) => {
  expect(validateDocumento(numero)).toEqual(expected);
});

it('tells the type without looking past hyphens', () => {
  // Only whitespace is stripped here; validateDocumento removes hyphens before it asks for the
  // type.
  expect(['1234 5678z', '12345678-Z'].map(detectDocumentoTipo)).toEqual(['DNI', 'PASAPORTE']);
});

// What cannot be completed comes back untouched, lower case included.
it.each([
  ['12345678', '12345678Z'],
  ['1234-5678', '12345678Z'],
  ['X1234567', 'X1234567L'],
  ['z1234567', 'Z1234567R'],
  ['1234567', '1234567'],
  ['12345678a', '12345678a'],
  ['A1234567', 'A1234567'],
  [undefined, ''],
])('completes "%s" to "%s"', (numero, completo) => {
  expect(completarLetra(numero)).toBe(completo);
});
