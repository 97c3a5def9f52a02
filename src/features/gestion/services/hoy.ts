/*
 * Fetches what the day holds, in two calls: a summary with appointments, exams and a count of
 * classes, and the full list of the day's classes. Both take the centre as a parameter and check
 * the answer against the schemas here, from which the exported types are derived.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const CitaHoy = v.object({
  id: read.id,
  hora: read.textOrNull,
  persona: read.textOrNull,
  tipo_servicio: read.textOr(''),
});

const ExamenHoy = v.object({
  id: read.id,
  hora: read.textOrNull,
  alumno: read.textOrNull,
  tipo: read.textOrNull,
  centro: read.textOrNull,
  contacto_id: read.idOrNull,
});

/**
 * Each section may be null or absent, which differs from a section with no items, so readers need
 * optional chaining.
 */
const ResumenHoy = v.object({
  /** Those of the whole company, whatever centre was asked for. */
  citas: v.nullish(v.object({ items: read.rows(CitaHoy) })),
  examenes: v.nullish(v.object({ items: read.rows(ExamenHoy) })),
  clases: v.nullish(
    v.object({
      total: read.numberOr(0),
      /** Null once every class of the day has started. */
      proxima: read.orNull(v.object({ hora: read.textOrNull, profesor: read.textOrNull })),
    }),
  ),
});

const ClaseHoy = v.object({
  id: read.id,
  inicio: read.textOr(''),
  fin: read.textOrNull,
  alumno: read.textOrNull,
  profesor: read.textOrNull,
  vehiculo: read.textOrNull,
  tipo: read.textOrNull,
  estado: read.textOr(''),
});

const ListadoClasesHoy = v.object({ total: read.numberOrNull, clases: read.rows(ClaseHoy) });

/**
 * Type and schema share a name, which TypeScript allows because types and values live apart.
 */
export type ExamenHoy = v.InferOutput<typeof ExamenHoy>;
export type ResumenHoy = v.InferOutput<typeof ResumenHoy>;
export type ClaseHoy = v.InferOutput<typeof ClaseHoy>;

/** Without a centre, the platform answers for every centre of the identity. */
export const fetchHoy = (centro: number | null) =>
  api.get(ResumenHoy, '/mobile/inicio/hoy', { params: { centro } });

export async function fetchClasesHoy(centro: number | null) {
  const { total, clases } = await api.get(ListadoClasesHoy, '/mobile/clases/hoy', { params: { centro } });
  // Only a null total falls back to the number of rows: null with 3 rows gives 3, while a total of
  // 0 stays 0.
  return { total: total ?? clases.length, clases };
}
