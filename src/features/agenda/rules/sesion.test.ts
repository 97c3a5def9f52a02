/*
 * Checks how a session's course is recognised, how sessions add up to blocks and hours, when two
 * signatures are the same, and what the signing screen receives. Sessions come from a shared
 * example, 10:00 to 12:00 unless a case says otherwise.
 */
import { computoSesiones } from './computoSesiones';
import { unaSesion } from './ejemplos';
import { esCursoA, mismaFirma, paramsFirmaSesion } from './sesion';

// A type decides alone, so type 5 named "Curso A" is not one; a type given as text is compared as
// a number. Without a type, the name needs "a" as a whole word, which rules out "A2", and the code
// needs a digit after it.
test.each([
  [{ cursoTipoId: 13 }, true],
  [{ cursoTipoId: '13' }, true],
  [{ cursoTipoId: 5, cursoNombre: 'Curso A' }, false],
  [{ cursoNombre: ' CURSO A marzo' }, true],
  [{ cursoNombre: 'Curso A2' }, false],
  [{ cursoNombre: 'Cursos de verano' }, false],
  [{ cursoNombre: 'Motos', cursoCodigo: ' a 1' }, true],
])('%j is of course A: %s', (sesion, es) => expect(esCursoA(sesion)).toBe(es));

const porAlumno = (nAlumnos: number) => ({ duplicaAlumnos: true, nAlumnos });

// Overlapping sessions form one block that counts as its longest session: the chained case spans
// five hours but gives 4. By student, the hours are multiplied: 2 and 3 students in a two-hour
// block give 10. With 0 students the hours still count once.
test.each([
  ['none', [], 0, 0],
  ['overlapping, in any order', [unaSesion({}, '11:00-13:00'), unaSesion()], 1, 2],
  ['one after the other', [unaSesion(), unaSesion({}, '12:00-14:00')], 2, 4],
  [
    'chained by a long one',
    [unaSesion({}, '09:00-13:00'), unaSesion({}, '10:00-11:00'), unaSesion({}, '12:00-14:00')],
    1,
    4,
  ],
  ['on two days', [unaSesion(), unaSesion({ fecha: '2026-03-11' })], 2, 4],
  ['with hours of their own', [unaSesion({ horas: 3 })], 1, 3],
  ['counted by student', [unaSesion(porAlumno(2), '10:00-11:00'), unaSesion(porAlumno(3))], 1, 10],
  ['counted by student, without any', [unaSesion(porAlumno(0))], 1, 2],
  ['unreadable', [unaSesion({ inicio: '', fin: '' })], 0, 0],
])('sessions: %s', (_cuales, sesiones, bloques, horas) => {
  expect(computoSesiones(sesiones)).toEqual({ bloques, horas });
});

// A signature without a type is the instructor's, and then the enrolment is ignored: 5 and 6 still
// match. For students it decides.
test.each([
  [{ idSesion: 1, inscripcionId: 5 }, { idSesion: 1, tipo: 'profesor', inscripcionId: 6 }, true],
  [{ idSesion: 1 }, { idSesion: 2 }, false],
  [{ idSesion: 1 }, { idSesion: 1, tipo: 'alumno' }, false],
  [
    { idSesion: 1, tipo: 'alumno', inscripcionId: 5 },
    { idSesion: 1, tipo: 'alumno', inscripcionId: 5 },
    true,
  ],
  [
    { idSesion: 1, tipo: 'alumno', inscripcionId: 5 },
    { idSesion: 1, tipo: 'alumno', inscripcionId: 6 },
    false,
  ],
] as const)('%j and %j are the same signature: %s', (una, otra, misma) =>
  expect(mismaFirma(una, otra)).toBe(misma),
);

test('the signing screen gets the times as they are written, and empty texts for what is missing', () => {
  // The offsets, Z and -03:00, must not move the hours.
  expect(
    paramsFirmaSesion(unaSesion({ inicio: '2026-03-10T09:30:00Z', fin: '2026-03-10T11:00:00-03:00' })),
  ).toEqual({
    idSesion: '1',
    cursoNombre: 'CAP',
    franja: '09:30–11:00',
    fecha: '2026-03-10',
    cursoTipoId: '',
    cursoColor: '',
    firmada: '0',
  });
});
