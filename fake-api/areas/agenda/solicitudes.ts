/*
 * Answers an instructor's calls to list, make and withdraw requests, from an in-memory list seeded
 * with days counted from today. A concept that needs approval gives an entry in that list plus one
 * event per day in the shared `modelo.eventos`, tied to it by `solicitudId`; a concept that needs
 * none becomes a plain event at once. The block counts and the check for days already asked for
 * read those events, so list and events have to change together.
 */
import type { Context } from '../../area';
import { ok, type On } from '../../http';
import { diaDe, masDias } from '../../madrid';
import { CONCEPTOS } from './conceptos';
import { type Franja, franjaDe, HORARIO_INVALIDO, horasDe, instantesDe, negativa, ocupado } from './eventos';
import type { Modelo } from './modelo';
import { ANDRES } from './personas';

const SOLICITUDES = '/mobile/profesor/solicitudes';
const VACACIONES = { slug: 'vacaciones', label: 'Vacaciones', requiereAprobacion: true };
/**
 * Length of each day's event when a request has no duration: 420 minutes, so one from 09:00 ends
 * at 16:00. The request itself keeps `null`.
 */
const MINUTOS_JORNADA = 7 * 60;

interface DemoSolicitud {
  id: number;
  /** The instructor's profile that asked. */
  identidadId: number;
  estado: 'pendiente' | 'aprobada' | 'rechazada' | 'retirada';
  etiqueta?: string;
  desde?: string;
  hasta?: string;
  horaInicio?: string;
  duracionMin?: number | null;
}

type Concepto = typeof VACACIONES;

function diasEntre(desde: string, hasta: string) {
  const dias = [];
  // Dates as YYYY-MM-DD sort as text, so `<=` compares them rightly. The limit of 31 keeps a very
  // long range from filling the agenda, and a range that ends before it starts gives no days.
  for (let dia = desde; dia <= hasta && dias.length < 31; dia = masDias(dia, 1)) dias.push(dia);
  return dias;
}

/** What instructors ask the office for. A request holds its days in the agenda, as events, until it is refused. */
export function solicitudes(on: On, { now }: Context, modelo: Modelo) {
  const lista: DemoSolicitud[] = [];

  function anotar(identidadId: number, concepto: Concepto, franja: Franja, solicitud?: DemoSolicitud) {
    // The new `claseId` is one above the highest present and at least 950. Without a request the
    // event is not pending and its `solicitudId` is null, which keeps it out of the block counts
    // and the check for repeated days.
    modelo.eventos.push({
      claseId: Math.max(949, ...modelo.eventos.map(({ claseId }) => claseId)) + 1,
      identidadId,
      fecha: diaDe(franja.inicio),
      ...horasDe(franja),
      etiqueta: concepto.label,
      conceptoSlug: concepto.slug,
      pendiente: solicitud?.estado === 'pendiente',
      solicitudId: solicitud?.id ?? null,
    });
  }

  function pedir(
    identidadId: number,
    concepto: Concepto,
    dias: string[],
    [horaInicio, duracionMin]: [string, number | null],
    estado: DemoSolicitud['estado'] = 'pendiente',
  ) {
    // Ids are never reused, because withdrawn requests stay in the list. `desde` and `hasta` are
    // only the outer days: if the 10th and 12th are new and the 11th was taken, the request reads
    // 10 to 12 but holds two events.
    const solicitud = {
      id: Math.max(0, ...lista.map(({ id }) => id)) + 1,
      identidadId,
      estado,
      etiqueta: concepto.label,
      desde: dias[0],
      hasta: dias.at(-1),
      horaInicio,
      duracionMin,
    };
    lista.unshift(solicitud);
    // A refused request is listed but holds no days, so those days can be asked for again.
    if (estado === 'rechazada') return;
    for (const dia of dias)
      anotar(identidadId, concepto, franjaDe(dia, horaInicio, duracionMin ?? MINUTOS_JORNADA)!, solicitud);
  }

  const conceptoDe = (slug: string) => CONCEPTOS.find((uno) => uno.slug === slug);
  const dentroDe = (...dias: number[]) => dias.map((n) => masDias(diaDe(now()), n));
  pedir(ANDRES, conceptoDe('curso_cap')!, dentroDe(-12), ['16:00', 240], 'rechazada');
  pedir(ANDRES, conceptoDe('festivo')!, dentroDe(17), ['09:00', 420], 'aprobada');
  pedir(ANDRES, conceptoDe('ausencia')!, dentroDe(15), ['09:00', 120]);
  pedir(ANDRES, VACACIONES, dentroDe(21, 22, 23), ['09:00', null]);

  on('GET', SOLICITUDES, ({ session, query }) =>
    ok({
      solicitudes: lista
        .filter(
          (una) => una.identidadId === session.identidadId && (!query.estado || query.estado === una.estado),
        )
        .map(({ identidadId: _de, ...una }) => ({
          ...una,
          nBloques: modelo.eventos.filter(({ solicitudId }) => solicitudId === una.id).length,
        })),
    }),
  );

  on('POST', SOLICITUDES, ({ session, body }) => {
    const identidadId = session.identidadId!;
    const concepto = body.tipo === 'vacaciones' ? VACACIONES : conceptoDe(body.conceptoSlug);
    if (!concepto) return negativa(400, 'Ese concepto no existe');
    // A single day may come as `fecha` alone, which then serves as both ends of the range.
    const { fecha, desde = fecha, hasta = fecha, horaInicio, duracionMin = null } = body;
    const franja = franjaDe(desde, horaInicio, duracionMin ?? MINUTOS_JORNADA);
    if (!franja) return HORARIO_INVALIDO;

    // Without approval only the slot on `desde` is noted, and only if `ocupado` finds no clash.
    // Requests that need approval skip that check and are compared by day instead.
    if (!concepto.requiereAprobacion) {
      const choque = ocupado(modelo, identidadId, franja);
      if (choque) return choque;
      anotar(identidadId, concepto, franja);
      return ok({ tipo: 'evento', ...instantesDe(franja) });
    }

    // Pending and approved requests both count, whatever their hours, since each still has events
    // with a `solicitudId`.
    const pedido = (dia: string) =>
      modelo.eventos.some((uno) => uno.identidadId === identidadId && uno.fecha === dia && uno.solicitudId);
    const dias = diasEntre(desde, hasta);
    const nuevos = dias.filter((dia) => !pedido(dia));
    // Skipped days are told as day and month: 2026-03-07 becomes 07/03.
    const omitidos = dias.filter(pedido).map((dia) => `${dia.slice(8)}/${dia.slice(5, 7)}`);
    if (nuevos.length === 0)
      return negativa(409, 'Ya tienes una solicitud para esos días', omitidos.join(', '));
    pedir(identidadId, concepto, nuevos, [horaInicio, duracionMin]);
    return ok({ tipo: 'solicitud', creados: nuevos.length, diasOmitidosDetalle: omitidos });
  });

  on('DELETE', `${SOLICITUDES}/:id`, ({ session, params }) => {
    const solicitud = lista.find(
      (una) => una.id === Number(params.id) && una.identidadId === session.identidadId,
    );
    if (!solicitud) return negativa(404, 'La solicitud no existe');
    if (solicitud.estado !== 'pendiente') return negativa(409, 'La solicitud ya está resuelta');
    solicitud.estado = 'retirada';
    // This puts a new array in `modelo.eventos`, so other code must read it through `modelo` each
    // time; a kept reference would still show the withdrawn days.
    modelo.eventos = modelo.eventos.filter(({ solicitudId }) => solicitudId !== solicitud.id);
    return ok({ ok: true });
  });

  return { solicitudes: lista };
}
