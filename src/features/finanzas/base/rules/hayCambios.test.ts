/*
 * Pins which differences between two drafts count as a change: order matters in a list but not
 * among keys, and types matter too.
 */
import { hayCambios } from './hayCambios';

test.each([
  ['blanks around a text', { a: 'Luz ' }, { a: 'Luz' }, false],
  ['the order of keys, and an empty field', { a: 1, b: { c: null } }, { b: {}, a: 1 }, false],
  ['lines in another order', { lineas: [1, 2] }, { lineas: [2, 1] }, true],
  ['a number and its digits', { a: 1 }, { a: '1' }, true],
  ['an empty line more', [1, null], [1], true],
])('%s', (_name, uno, otro, cambia) => expect(hayCambios(uno, otro)).toBe(cambia));
