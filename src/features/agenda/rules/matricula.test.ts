/*
 * Checks which enrolment a class is charged to by default, which of a student's classes is the one
 * of reference, and how an enrolment is labelled. Short rows of permit, balance and sign-up date
 * are turned into full enrolments whose ids are their places in the row list, so an expected id of
 * 2 means the second row.
 */
import type { MatriculaAlumno } from '../services/alumnos';
import { a, unaClase } from './ejemplos';
import { claseDeReferencia, etiquetaMatricula, matriculaPorDefecto } from './matricula';

type Fila = [permiso: string | null, saldo?: number, alta?: string];

/**
 * The index that map passes sets the id, counted from 1; a direct call gives id 1. A balance or
 * date left out becomes null, while a balance of 0 stays 0.
 */
const matricula = ([permiso, saldo, alta]: Fila, i = 0): MatriculaAlumno => ({
  id_matricula: i + 1,
  permiso_codigo: permiso,
  numero_matricula: null,
  saldo_clases: saldo ?? null,
  fecha_alta: alta ?? null,
});

// prettier-ignore
it.each<[string, Fila[], string[] | null, string | null, number | null]>([
  ['none of none', [], ['B'], 'B', null],
  ['the only one, whatever the vehicle', [['C']], ['B'], null, 1],
  ['the one that the vehicle serves, without balance too', [['A', 3], ['B', 0]], [' b '], 'A', 2],
  ['none when the vehicle serves neither', [['B', 1], ['C', 1]], ['A2'], 'B', null],
  ['any with a vehicle without categories', [['B', 1], ['C', 2]], [' '], null, 2],
  ['the first of the last class’s category', [['B', 2], ['B', 5]], null, ' b ', 1],
  ['not one without a category for a class without one', [[null, 0], ['B', 5]], null, null, 2],
  ['the first with most classes left', [['B', 2], ['B', 5], ['B', 5]], ['B'], 'C', 2],
  ['the newest when none has any', [['B'], ['B', 0, '2024-01-01'], ['B', -1, '2025-01-01']], null, null, 3],
])('the default enrolment is %s', (_caso, filas, permisos, categoria, id) => {
  expect(matriculaPorDefecto(filas.map(matricula), permisos, categoria)).toBe(id);
});

it.each([
  ['07:00', 1],
  ['12:00', 2],
  ['20:00', 3],
])('at %s the class of reference is %i', (ahora, id) => {
  const de = (persona_id: number) => [
    { persona_id, nombre_completo: null, telefono: null, inscripcion_id: null, estado_alumno: null },
  ];
  // Out of order on purpose, as the function sorts them itself. Class 4 belongs to another
  // student: at 20:00 it would win by time alone, yet class 3 is expected. At 12:00 class 2 is
  // just beginning and already counts.
  const clases = [
    unaClase({ id: 3, alumnos: de(7) }, '16:00-17:00'),
    unaClase({ id: 1, alumnos: de(7) }, '08:00-09:00'),
    unaClase({ id: 2, alumnos: de(7) }, '12:00-13:00'),
    unaClase({ id: 4, alumnos: de(8) }, '18:00-19:00'),
    unaClase({ id: 5, alumnos: de(7), fecha_hora_inicio: '' }),
  ];
  expect(claseDeReferencia(clases, 7, a(ahora))?.id).toBe(id);
});

it('names an enrolment by what it has', () => {
  // A balance of 0 is written out; only null drops it.
  expect(etiquetaMatricula({ ...matricula(['B', 0]), numero_matricula: '12' })).toBe('B · nº 12 · saldo 0');
  expect(etiquetaMatricula(matricula([null]))).toBe('Sin permiso');
});
