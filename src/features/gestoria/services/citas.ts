import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const Cita = v.object({
  id: read.id,
  /** 2026-03-10; a time may follow. */
  fecha: read.textOr(''),
  /** 09:30 or 09:30:00 */
  hora_inicio: read.textOrNull,
  hora_fin: read.textOrNull,
  /** "programada", "confirmada", "completada", "cancelada", "no_show", or whatever else the platform says. */
  estado: read.textOr(''),
  tipo_servicio: read.textOr(''),
  tipo_servicio_otro: read.textOrNull,
  contacto_nombre: read.textOrNull,
  contacto_dni: read.textOrNull,
  contacto_email: read.textOrNull,
  contacto_telefono: read.textOrNull,
  notas: read.textOrNull,
  notas_internas: read.textOrNull,
  gcal_event_id: read.textOrNull,
});

export type Cita = v.InferOutput<typeof Cita>;

const Citas = v.object({ citas: read.rows(Cita) });

export type Citas = v.InferOutput<typeof Citas>;

/** Both days are included. The appointments come in no order. */
export const fetchCitasSemana = (from: string, to: string) =>
  api.get(Citas, '/mobile/gestoria/citas', { params: { from, to } });
