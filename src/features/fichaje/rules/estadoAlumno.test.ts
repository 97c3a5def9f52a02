/*
 * Checks the state and text that a student's marks of one day give, and the order of names. The
 * marks come from small builders that fix the type first and take the time after.
 */
import type { MarcaFichaje, TipoFichaje } from '../types';
import { estadoFichajeAlumno, ordenarPorNombre } from './estadoAlumno';

const marca =
  (tipo: TipoFichaje) =>
  (horaLocal: string): MarcaFichaje => ({ tipo, horaLocal, hora: `2026-03-10T${horaLocal}:00+01:00` });
const [entrada, salida] = [marca('entrada'), marca('salida')];

test.each([
  [[], 'sin_fichar', 'Sin fichar'],
  [[entrada('09:02')], 'dentro', 'Dentro desde 09:02'],
  [[entrada('09:02'), entrada('09:40')], 'dentro', 'Dentro desde 09:02'],
  [[entrada('09:02'), salida('13:58')], 'completo', 'E 09:02 · S 13:58'],
  [[salida('13:58'), salida('14:10'), entrada('09:02')], 'completo', 'E 09:02 · S 13:58'],
  [[salida('13:58')], 'completo', 'S 13:58'],
])("a student's state of the day, case %#", (fichajes, estado, texto) => {
  // Repeated marks do not move the times: of entries at 09:02 and 09:40 the first in the list
  // counts.
  expect(estadoFichajeAlumno(fichajes)).toEqual({ estado, texto });
});

test('names stand in the order of the Spanish alphabet', () => {
  // Frozen, so that a sort in place would throw instead of reordering the caller's rows.
  const filas = Object.freeze(
    ['Ortiz', 'Ñíguez', 'Zapata', 'Álvarez', 'Nuño', 'de la Rosa'].map((nombre) => ({ nombre })),
  );
  // By character codes, Álvarez and the lower-case "de la Rosa" would land after Zapata.
  expect(ordenarPorNombre(filas).map(({ nombre }) => nombre)).toEqual([
    'Álvarez',
    'de la Rosa',
    'Nuño',
    'Ñíguez',
    'Ortiz',
    'Zapata',
  ]);
});
