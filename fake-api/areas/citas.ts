/*
 * Builds a small agenda around the current day and serves it by date range. The list is made once,
 * when the area is set up, from fixed rows whose day offsets are added to today; the route only
 * filters it, and the area returns the same array as its data.
 */
import type { Area } from '../area';
import { ok, refuse } from '../http';
import { diaDe, diaSemana, masDias } from '../madrid';
import { deModulo } from './gestion/conModulo';

/** Days from today, start, end, service, client and state. */
const AGENDA = [
  [0, '12:30', '13:00', 'iva_trimestral', 'Talleres Ochoa, S.L.', 'programada'],
  [0, '09:30', '10:00', 'transferencia', 'Julián Pardo Esteban', 'confirmada'],
  [0, '17:00', '17:45', 'renta', 'Carmen Lozano Vidal', 'programada'],
  [-1, '10:00', '10:30', 'renta_online', 'Óscar Bermejo Sanz', 'completada'],
  [-1, '16:30', '17:00', 'transferencia', 'Nuria Calvo Rey', 'no_show'],
  [1, '11:00', '11:30', 'otro', 'Transportes Arganda', 'confirmada'],
  [3, '09:00', '09:30', 'renta', 'Teresa Aguilar Mena', 'cancelada'],
  [3, '13:00', '13:30', 'transferencia', 'Samuel Ortiz León', 'programada'],
  [7, '10:30', '11:00', 'renta', 'Beatriz Roldán Paz', 'programada'],
  [-7, '12:00', '12:30', 'iva_trimestral', 'Panadería La Espiga', 'completada'],
] as const;

function demo(hoy: string) {
  return AGENDA.map(([dias, inicio, fin, tipo, nombre, estado], i) => {
    // A day that falls on Sunday moves one further in its own direction: seen from a Monday, -1 is
    // Sunday and becomes Saturday; seen from a Thursday, 3 is Sunday and becomes Monday.
    const dia = masDias(hoy, dias);
    // True for rows 1, 4 and 7 (ids 702, 705 and 708), so the list holds both filled and null
    // contact data and notes.
    const conFicha = i % 3 === 1;
    return {
      id: 701 + i,
      // The office closes on Sundays; today has its appointments whatever day it is.
      fecha: dias !== 0 && diaSemana(dia) === 0 ? masDias(dia, Math.sign(dias)) : dia,
      hora_inicio: `${inicio}:00`,
      hora_fin: `${fin}:00`,
      estado: estado as string,
      tipo_servicio: tipo as string,
      tipo_servicio_otro: tipo === 'otro' ? 'Tarjeta de transporte' : null,
      contacto_nombre: nombre as string | null,
      contacto_dni: conFicha ? '50318264T' : null,
      contacto_email: conFicha ? `cliente${701 + i}@correo.test` : null,
      contacto_telefono: `611 27 40 5${i}`,
      notas: conFicha ? 'Trae el permiso de circulación y la ficha técnica.' : null,
      notas_internas: conFicha ? 'Falta cobrar la tasa.' : null,
      gcal_event_id: conFicha ? `cita ${701 + i}` : null,
    };
  });
}

/** The appointments of the gestoría's desk. */
export const citas = ((on, context) => {
  const lista = demo(diaDe(context.now()));
  const gestoria = deModulo(on, context, 'gestoria');

  // Dates are compared as strings, which matches calendar order for year-month-day text, and both
  // ends are included. A missing or empty bound is refused.
  gestoria('GET', '/mobile/gestoria/citas', ({ query: { from, to } }) =>
    from && to
      ? ok({ citas: lista.filter(({ fecha }) => fecha >= from && fecha <= to) })
      : refuse(400, 'Faltan from y to'),
  );

  return lista;
}) satisfies Area;
