import { numero } from './numero';

test.each([
  [0, 0, '0'],
  [999, 0, '999'],
  [1234567, 0, '1.234.567'],
  [-48210, 0, '-48.210'],
  [0.125, 2, '0,13'],
  [1234.5, 2, '1.234,50'],
  [999.999, 2, '1.000,00'],
])('%d with %i decimals is written %s', (value, decimales, expected) => {
  expect(numero(value, decimales)).toBe(expected);
});
