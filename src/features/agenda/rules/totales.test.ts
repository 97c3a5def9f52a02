/*
 * Runs one table of small agendas through both the worked totals and the list of pending
 * signatures, with the clock fixed at 13:00. A row gives just the list it is about; the test body
 * adds the other lists as empty, and both functions then see the same period.
 */
import type { Agenda, Clase } from '../services/agenda';
import { a, FIRMADA, RETIRADA, unaClase, unaSesion, unEvento } from './ejemplos';
import { pendientesDeFirma, totalesDe } from './totales';

const DADA = { estado: 'finalizada', estado_alumno: 'asistio' };
const clase = (datos: Partial<Clase>, franja?: string) => ({ clases: [unaClase(datos, franja)] });

// The last two columns measure different things. A no-show gives 1 and 0, since it counts as given
// without a signature but nobody has to sign it; a class over but never closed gives 0 and 1.
it.each<
  [caso: string, datos: Partial<Agenda>, dadas: number, horas: number, sinFirma: number, porFirmar: number]
>([
  ['a signed class', clase({ ...DADA, notas: FIRMADA }, '10:00-10:45'), 1, 0.75, 0, 0],
  ['a class given without signature', clase(DADA), 1, 1, 1, 1],
  ['a no-show', clase({ ...DADA, estado_alumno: 'no_show' }), 1, 1, 1, 0],
  ['a class that nobody closed', clase({}), 0, 0, 0, 1],
  ['a running one', clase({}, '12:30-13:30'), 0, 0, 0, 0],
  ['a cancelled one', clase({ estado: 'cancelada' }), 0, 0, 0, 0],
  ['a withdrawn signature', clase({ ...DADA, firma_retirada: RETIRADA }), 0, 0, 0, 0],
  ['a class whose end can’t be read', clase({ fecha_hora_fin: '' }), 0, 0, 0, 0],
  [
    'two signed sessions that overlap',
    { sesiones: [unaSesion({ firmada: true }), unaSesion({ firmada: true }, '11:00-12:30')] },
    1,
    2,
    0,
    0,
  ],
  [
    'unsigned sessions, one of them over',
    { sesiones: [unaSesion(), unaSesion({}, '12:00-14:00')] },
    0,
    0,
    0,
    1,
  ],
  ['a workshop visit that is over', { eventos: [unEvento({}, '10:00-11:30')] }, 1, 1.5, 0, 0],
  ['one that is not', { eventos: [unEvento({}, '12:00-14:00')] }, 0, 0, 0, 0],
  ['one that awaits approval', { eventos: [unEvento({ pendiente: true })] }, 0, 0, 0, 0],
  ['office work', { eventos: [unEvento({ conceptoSlug: 'oficina' })] }, 0, 0, 0, 0],
])('at one o’clock, %s', (_caso, datos, dadas, horas, sinFirma, porFirmar) => {
  // The row's data is spread last so that its list replaces the empty one.
  const periodo = { clases: [], sesiones: [], eventos: [], ...datos };
  expect(totalesDe(periodo, a('13:00'))).toEqual({ dadas, horas, sinFirma });
  // Classes and sessions come back as separate lists, so they are flattened and their joint number
  // is compared.
  expect(Object.values(pendientesDeFirma(periodo, a('13:00'))).flat()).toHaveLength(porFirmar);
});
