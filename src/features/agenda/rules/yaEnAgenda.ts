/** Whether the agenda holds what a sheet has sent and not heard of again. */
import { MADRID } from '@/shared/format/zonas';

import type { Clase, EventoAgenda } from '../services/agenda';
import type { NuevaSolicitud } from '../services/solicitudes';
import { claseInicioMs } from './clase';
import { VACACIONES } from './conceptos';
import { minutoDe } from './minutos';
import { minutoEn, ocupantesDelDia } from './ocupacion';

interface Pedida {
  alumnoPersonaId: number | null | undefined;
  /** An instant, in ISO 8601. */
  inicio: string;
}

/** Whether a class is the one that was asked for. */
export const esLaPedida = ({ alumnoPersonaId, inicio }: Pedida, clase: Clase) =>
  clase.estado !== 'cancelada' &&
  claseInicioMs(clase) === Date.parse(inicio) &&
  clase.alumnos[0]?.persona_id === alumnoPersonaId;

/** The copy of a class that begins at that minute, on Madrid's clock. */
export const copiaEnAgenda = ({ alumnos }: Clase, dia: Date, inicio: number, clases: Clase[]) =>
  ocupantesDelDia({ clases }, dia).clases.find(
    (otra) =>
      otra.estado !== 'cancelada' &&
      minutoEn(otra.fecha_hora_inicio, MADRID) === inicio &&
      otra.alumnos[0]?.persona_id === alumnos[0]?.persona_id,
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
