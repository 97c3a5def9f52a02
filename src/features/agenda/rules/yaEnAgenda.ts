/** Whether the agenda holds what a sheet has sent and not heard of again. */
import type { Clase, EventoAgenda } from '../services/agenda';
import type { NuevaClase } from '../services/reserva';
import type { NuevaSolicitud } from '../services/solicitudes';
import { claseInicioMs } from './clase';
import { VACACIONES } from './conceptos';
import { minutoDe } from './minutos';

export const reservaEnAgenda = ({ alumnoPersonaId, inicio }: NuevaClase, clases: Clase[]) =>
  clases.some(
    (clase) =>
      clase.estado !== 'cancelada' &&
      claseInicioMs(clase) === Date.parse(inicio) &&
      clase.alumnos[0]?.persona_id === alumnoPersonaId,
  );

/** What a request puts into the agenda, and where it begins. */
export const entradaDe = (solicitud: NuevaSolicitud) =>
  solicitud.tipo === 'vacaciones'
    ? { slug: VACACIONES.slug, dia: solicitud.desde, hora: solicitud.horaInicio }
    : { slug: solicitud.conceptoSlug, dia: solicitud.fecha, hora: solicitud.horaInicio };

export const entradaEnAgenda = (
  { slug, dia, hora }: ReturnType<typeof entradaDe>,
  eventos: EventoAgenda[] = [],
) =>
  eventos.some(
    ({ conceptoSlug, fecha, inicio }) =>
      conceptoSlug === slug && fecha === dia && minutoDe(inicio) === minutoDe(hora),
  );
