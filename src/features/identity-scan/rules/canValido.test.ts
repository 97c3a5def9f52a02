/*
 * Checks that blanks around six digits are forgiven, but not other lengths or letters.
 */
import { canValido } from './canValido';

it('takes six digits for an access number', () => {
  expect([' 123456 ', '12345', '1234567', '12345a'].map(canValido)).toEqual([true, false, false, false]);
});
