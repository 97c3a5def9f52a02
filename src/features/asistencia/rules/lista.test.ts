/*
 * Checks the rules behind the attendance screens: the banner, the next session, the greeting, the
 * cycle of states and the path of a roll from the platform's rows to the rows sent back. The last
 * test chains `alumnosDe`, `conMarcas` and `buildRegistros`, as each works on what the one before
 * gives.
 */
import type { SesionHoy } from '../services/sesiones';
import { avisoCola } from './avisoCola';
import { proximaSesion, saludo } from './hoy';
import { alumnosDe, buildRegistros, conMarcas, puedeFirmar, siguienteEstado } from './lista';

// The first row has both flags set: syncing wins over offline.
test.each([
  [1, true, true, 'Sincronizando 1 registro...'],
  [2, true, false, 'Sincronizando 2 registros...'],
  [2, false, true, 'Sin conexion - 2 pendientes'],
  [0, false, true, 'Modo sin conexion'],
  [3, false, false, '3 registros por sincronizar'],
  [0, false, false, undefined],
])('%i waiting, syncing %s, offline %s: the banner reads %s', (pendientes, isSyncing, offline, texto) => {
  expect(avisoCola(pendientes, { isSyncing, offline })?.texto).toBe(texto);
});

// Times are compared as text. '14:00:00' is not less than '14:00', being the same text and longer,
// so session 3 still counts at 14:00; at '14:01' it is over. Session 1 ends last but is skipped
// because its roll is complete.
test.each([
  ['08:00', 2],
  ['12:00', 2],
  ['12:01', 3],
  ['14:00', 3],
  ['14:01', undefined],
])('at %s the next session is %s', (hora, id) => {
  const sesiones = [
    { id_sesion: 1, estado_lista: 'completa', hora_fin: '20:00' },
    { id_sesion: 2, estado_lista: 'parcial', hora_fin: '12:00' },
    { id_sesion: 3, estado_lista: 'pendiente', hora_fin: '14:00:00' },
  ] as SesionHoy[];
  expect(proximaSesion(sesiones, hora)).toBe(id);
});

test.each([
  ['Vega, Andrés', 'Hola, Vega'],
  ['Andrés Vega', 'Hola, Andrés Vega'],
  [', Andrés', 'Hola, Profesor'],
])('%j is greeted %j', (nombre, texto) => expect(saludo(nombre)).toBe(texto));

// The step after 'na' wraps round to the first state through the remainder.
test('five taps on a badge go through every state and back', () => {
  const vistos = (['presente', 'ausente', 'retraso', 'justificado', 'na'] as const).map(siguienteEstado);
  expect(vistos).toEqual(['ausente', 'retraso', 'justificado', 'na', 'presente']);
});

test('a mark changes only what it names, and rows without a state are neither sent nor signed', () => {
  const ficha = { nombre_completo: '', dni_nie: null, tiene_foto_referencia: false };
  const anotado = {
    hora_entrada: '10:05',
    hora_salida: null,
    observaciones: 'Tarde',
    verificacion_pct: 84.6,
  };
  // The rows come out as 3, 1, 2, the stored one first. Student 1 has no mark and keeps a null
  // state; the mark for 8 matches no row and is dropped.
  const alumnos = conMarcas(
    alumnosDe({
      sesion: null,
      registros: [{ id_inscripcion: 3, ...ficha, ...anotado, estado: 'presente', firma_file_id: 9 }],
      inscritos_sin_registro: [1, 2].map((id_inscripcion) => ({ id_inscripcion, ...ficha })),
    }),
    { 3: { estado: 'retraso' }, 2: { estado: 'retraso' }, 8: { estado: 'presente' } },
  );
  expect(buildRegistros(alumnos)).toEqual([
    { id_inscripcion: 3, estado: 'retraso', ...anotado, lat: null, lng: null },
    expect.objectContaining({ id_inscripcion: 2, estado: 'retraso', verificacion_pct: null }),
  ]);
  // Student 3 already has a signature and 1 has no row; 2 may sign because the mark made it
  // registered.
  expect(alumnos.map(puedeFirmar)).toEqual([false, false, true]);
});
