/*
 * Pins how employees are searched and how their initials are made.
 */
import { coincide, inicialesDe } from './personal';

const ANDRES = { full_name: 'Andrés de la Vega', dni: '48291736Q' };

// Empty text is found in any string, but not in two nulls.
test.each([
  [ANDRES, '', true],
  [ANDRES, 'VEG', true],
  [ANDRES, '736q', true],
  [ANDRES, 'la ', true],
  [ANDRES, 'vega ', false],
  [ANDRES, 'Vega 48', false],
  [{ full_name: null, dni: '48291736Q' }, '', true],
  [{ full_name: null, dni: null }, '', false],
])('%j is found by %j: %s', (persona, busqueda, sale) => {
  expect(coincide(persona, busqueda)).toBe(sale);
});

// Only the first two pieces between single blanks count, so a double blank leaves the second one
// empty.
test.each([
  ['ángel', 'Á'],
  ['maría del carmen ruiz', 'MD'],
  ['Ana  Gil', 'A'],
  [' Ana Gil', 'A'],
  ['', '??'],
  [null, '??'],
])('the initials of %j are %s', (nombre, iniciales) => {
  expect(inicialesDe(nombre)).toBe(iniciales);
});
