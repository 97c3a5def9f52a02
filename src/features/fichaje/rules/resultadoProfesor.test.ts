/*
 * Checks the overlay for each way in which an event can end: recorded, duplicate, queued, refused,
 * failed or not saved. The same name and event serve all cases, so the differences come from the
 * outcome alone.
 */
import type { Desenlace, EventoFichaje } from '../types';
import { resultadoProfesor } from './resultadoProfesor';

const NOMBRE = 'Marín Soto, Lucía';
/**
 * An entry on purpose: where the platform answers "salida", the text must follow the answer and
 * not the event. The 92.5 is shown as 93.
 */
const EVENTO = { tipo: 'entrada', hora: '2026-03-10T09:02:41+01:00', verificacionPct: 92.5 } as EventoFichaje;

test.each<[Desenlace, string, string, string]>([
  [
    { type: 'registrado', tipo: 'salida', duplicado: false },
    'ok',
    'Hola Lucía',
    'Salida 09:02 ✅ · coincidencia 93%',
  ],
  [{ type: 'registrado', tipo: 'salida', duplicado: true }, 'info', 'Lucía', 'Ya tiene la salida registrada'],
  [
    { type: 'encolado' },
    'ok',
    'Hola Lucía',
    'Entrada 09:02 ✅ · coincidencia 93% (se enviará al volver la red)',
  ],
  [{ type: 'rechazado', codigo: null }, 'aviso', NOMBRE, 'No se pudo registrar el fichaje'],
  [{ type: 'fallido' }, 'aviso', 'No se pudo fichar', 'Inténtalo de nuevo'],
  [
    { type: 'sinGuardar' },
    'aviso',
    'No se pudo fichar',
    'No se pudo guardar en el teléfono. Inténtalo de nuevo.',
  ],
])('an entry that ends as %j', (desenlace, variante, titulo, subtitulo) => {
  expect(resultadoProfesor(NOMBRE, EVENTO, desenlace)).toEqual({ variante, titulo, subtitulo });
});
