/*
 * Checks both ways of writing a figure, which part only at four whole digits.
 */
import { numero, numeroEs } from './numero';

test.each([
  [0, 0, '0'],
  [999, 0, '999'],
  [1234567, 0, '1.234.567'],
  [-48210, 0, '-48.210'],
  [0.125, 2, '0,13'],
  [1234.5, 2, '1.234,50'],
  [0.3 - 0.1 - 0.2, 2, '0,00'],
  [-0.006, 2, '-0,01'],
  [999.999, 2, '1.000,00'],
])('%d with %i decimals is written %s', (value, decimales, expected) => {
  expect(numero(value, decimales)).toBe(expected);
});

// Digits are counted after rounding: 9999.6 becomes 10000, which has five and so gets its point.
test.each([
  [1234.5, 2, '1234,50'],
  [-9999, 0, '-9999'],
  [9999.6, 0, '10.000'],
  [1234567, 0, '1.234.567'],
])('as "es-ES", %d with %i decimals is written %s', (value, decimales, expected) => {
  expect(numeroEs(value, decimales)).toBe(expected);
});
