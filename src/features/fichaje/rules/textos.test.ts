/*
 * Checks the first name taken from both name orders, with stray spaces, and the fallback to the
 * whole trimmed text when nothing follows the comma.
 */
import { nombreDePila } from './textos';

it.each([
  ['Fernández de la Torre, María José', 'María'],
  ['  Lucía  Marín Soto', 'Lucía'],
  [' Popescu,  ', 'Popescu,'],
])('greets "%s" as "%s"', (nombre, pila) => expect(nombreDePila(nombre)).toBe(pila));
