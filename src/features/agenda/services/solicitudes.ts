import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

const Solicitud = v.object({
  id: read.id,
  etiqueta: read.textOr(''),
  /** "pendiente", "aprobada", "rechazada" or "retirada". */
  estado: read.textOr(''),
  desde: read.textOr(''),
  hasta: read.textOr(''),
  /** The days that it holds in the agenda; 0 on an approved one when they were taken out afterwards. */
  nBloques: read.numberOrNull,
  horaInicio: read.textOrNull,
  duracionMin: read.numberOrNull,
});
export type Solicitud = v.InferOutput<typeof Solicitud>;

const Solicitudes = read.objectOrEmpty({ solicitudes: read.rows(Solicitud) });

/** What the instructor has asked the office for: holidays, absences, events; all of it, or what is in one state. */
export async function fetchMisSolicitudes(estado?: string) {
  const { solicitudes } = await api.get(Solicitudes, '/mobile/profesor/solicitudes', { params: { estado } });
  return solicitudes;
}

export type NuevaSolicitud =
  | { tipo: 'vacaciones'; desde: string; hasta: string; horaInicio: string }
  | { tipo: 'incidencia'; conceptoSlug: string; fecha: string; horaInicio: string; duracionMin: number };

const SolicitudCreada = read.objectOrEmpty({
  /** "evento" when it needed no approval and is in the agenda already. */
  tipo: read.textOrNull,
  inicio: read.textOrNull,
  fin: read.textOrNull,
  creados: read.numberOrNull,
  /** A text for each day that was skipped because it had a request already. */
  diasOmitidosDetalle: read.rowsOrNone(read.text),
});
export type SolicitudCreada = v.InferOutput<typeof SolicitudCreada>;

export const crearSolicitud = (solicitud: NuevaSolicitud) =>
  api.post(SolicitudCreada, '/mobile/profesor/solicitudes', solicitud);

/** Refused with 409 once the office has resolved it. */
export async function retirarSolicitud(id: number) {
  await api.delete(path`/mobile/profesor/solicitudes/${id}`);
}
