/*
 * Checks how sessions merge into shifts, which shift applies at a given time, and how sessions are
 * gathered by course. Shifts are written as text such as 09:00-11:00 and go through agruparTurnos,
 * so the cases also depend on its sorting and numbering.
 */
import { agruparTurnos, cursosUnicos, textoTurnos, turnoQueManda } from './turnos';

const turnosDe = (texto: string) =>
  agruparTurnos(
    texto.split(' ').map((franja) => ({ horaInicio: franja.slice(0, 5), horaFin: franja.slice(6) })),
  );

// A pause of 29 minutes is bridged and one of 30 splits. In the third case the session inside
// another must not pull the end back to 11:00, or the 75 minutes to 12:15 would split the shift.
it.each([
  ['09:00-11:00 11:29-13:00', '09:00–13:00'],
  ['09:00-11:00 11:30-13:00', '09:00–11:00 · 11:30–13:00'],
  ['09:00-12:00 10:00-11:00 12:15-13:00', '09:00–13:00'],
  ['16:00-18:00 09:00-11:00 09:00-10:00', '09:00–11:00 · 16:00–18:00'],
])('the sessions %s are the shifts %s', (franjas, turnos) => {
  expect(textoTurnos(turnosDe(franjas))).toBe(turnos);
});

// Both ends belong to a shift, so 11:00 is still the first; after the last one has ended, it goes
// on applying.
it.each([
  ['08:00', 1],
  ['11:00', 1],
  ['11:01', 2],
  ['17:00', 2],
  ['19:00', 2],
])('at %s shift %i applies', (ahora, numero) => {
  expect(turnoQueManda(turnosDe('16:00-18:00 09:00-11:00'), ahora)?.numero).toBe(numero);
});

it('makes one course of its sessions, also of those without times', () => {
  const sesion = (id_curso: number, hora_inicio = '', hora_fin = '') => ({
    id_curso,
    curso_nombre: `Curso ${id_curso}`,
    hora_inicio,
    hora_fin,
  });
  // The session with a start but no end counts among the two of course 9, yet adds no shift.
  expect(cursosUnicos([sesion(9, '09:00:00', '11:00:00'), sesion(2), sesion(9, '16:00'), sesion(2)])).toEqual(
    [
      {
        cursoId: 9,
        nombre: 'Curso 9',
        sesiones: 2,
        turnos: [{ numero: 1, horaInicio: '09:00', horaFin: '11:00' }],
      },
      { cursoId: 2, nombre: 'Curso 2', sesiones: 2, turnos: [] },
    ],
  );
});
