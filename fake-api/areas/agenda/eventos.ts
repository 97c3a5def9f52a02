/*
 * Serves the catalogue of concepts and lets instructors move or delete their own work events, and
 * holds the helpers for time spans. Events store a date and two clock times as text, while classes
 * and sessions hold instants, so `franjaDeEvento` converts an event before it is compared. A
 * change runs from the stored event to a new span, through the check for clashes, and back to
 * text.
 */
import type { Context } from '../../area';
import { type Answer, type Call, ok, type On, refuse } from '../../http';
import { horaDe, instante, isoLocal, masMinutos } from '../../madrid';
import { CONCEPTOS } from './conceptos';
import type { DemoEvento, Modelo } from './modelo';

const EVENTO = '/mobile/profesor/eventos/:id';

/** Requests and events are refused in words, without a code. */
export const negativa = (status: number, mensaje: string, detalle?: string) =>
  refuse(status, 'solicitud_rechazada', { mensaje, detalle });

export const HORARIO_INVALIDO = negativa(400, 'El horario no es válido');

export interface Franja {
  inicio: Date;
  fin: Date;
}

/**
 * Gives null for a date or time that cannot be read and for a length that is not above zero.
 * Writing `!(minutos > 0)` also catches undefined and NaN, which `minutos <= 0` would let through.
 */
export function franjaDe(dia: string, hora: string, minutos: number): Franja | null {
  const inicio = instante(dia, hora);
  return Number.isNaN(+inicio) || !(minutos > 0) ? null : { inicio, fin: masMinutos(inicio, minutos) };
}

export const horasDe = ({ inicio, fin }: Franja) => ({ inicio: horaDe(inicio), fin: horaDe(fin) });

export const instantesDe = ({ inicio, fin }: Franja) => ({ inicio: isoLocal(inicio), fin: isoLocal(fin) });

/**
 * Times compare as text, which works for two-digit hours. An end not later than the start belongs
 * to the next day: 22:00 to 01:00 lasts three hours, and equal times make a full day.
 */
const franjaDeEvento = ({ fecha, inicio, fin }: DemoEvento): Franja => ({
  inicio: instante(fecha, inicio),
  fin: masMinutos(instante(fecha, fin), fin > inicio ? 0 : 24 * 60),
});

/** The refusal for a time at which the instructor has something else; null when it is free. */
export function ocupado(modelo: Modelo, identidadId: number, franja: Franja, salvo?: DemoEvento) {
  // Spans that only touch do not clash: 14:00-15:00 leaves 15:00 free. The converted span is
  // spread last so that its dates replace the event's text times. `salvo` is matched by identity,
  // so pass the model's own object.
  const otro = [
    ...modelo.clases.filter(({ estado }) => estado !== 'cancelada'),
    ...modelo.sesiones,
    ...modelo.eventos.filter((uno) => uno !== salvo).map((uno) => ({ ...uno, ...franjaDeEvento(uno) })),
  ].find((uno) => uno.identidadId === identidadId && uno.inicio < franja.fin && franja.inicio < uno.fin);
  if (!otro) return null;
  return negativa(
    409,
    'Ese horario está ocupado',
    `ya tienes algo de ${horaDe(otro.inicio)} a ${horaDe(otro.fin)}`,
  );
}

/** The catalogue of concepts, and changing or deleting the events that need no approval. */
export function eventos(on: On, _context: Context, modelo: Modelo) {
  // Another instructor's event gets the same 404 as one that does not exist. An event whose slug
  // is null or not in the catalogue counts as needing approval and gets a 403.
  const conEvento = (handler: (evento: DemoEvento, call: Call) => Answer) => (call: Call) => {
    const evento = modelo.eventos.find(
      ({ claseId, identidadId }) =>
        claseId === Number(call.params.id) && identidadId === call.session.identidadId,
    );
    if (!evento) return negativa(404, 'El evento ya no existe');
    const libre = CONCEPTOS.some((uno) => uno.slug === evento.conceptoSlug && !uno.requiereAprobacion);
    return libre ? handler(evento, call) : negativa(403, 'Solo gestión puede cambiar este evento');
  };

  on('GET', '/mobile/profesor/conceptos', () => ok({ conceptos: CONCEPTOS }));

  on(
    'PATCH',
    EVENTO,
    conEvento((evento, { body }) => {
      const antes = franjaDeEvento(evento);
      // A field left out keeps its present value. Moving a 14:00-15:00 event to 16:00 with no
      // length given keeps its 60 minutes and ends it at 17:00. The date stays the same.
      const { horaInicio = evento.inicio, duracionMin = (+antes.fin - +antes.inicio) / 60_000 } = body;
      const franja = franjaDe(evento.fecha, horaInicio, duracionMin);
      if (!franja) return HORARIO_INVALIDO;
      // The event itself is left out of the search, or any move that overlaps its old time would
      // be refused.
      const choque = ocupado(modelo, evento.identidadId, franja, evento);
      if (choque) return choque;
      Object.assign(evento, horasDe(franja));
      return ok({ evento: { claseId: evento.claseId, ...instantesDe(franja) } });
    }),
  );

  on(
    'DELETE',
    EVENTO,
    conEvento((evento) => {
      modelo.eventos.splice(modelo.eventos.indexOf(evento), 1);
      return ok({ ok: true });
    }),
  );
}
