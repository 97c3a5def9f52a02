/*
 * Queries course enrolments with optional filters, checks the rows and returns them without
 * repeats, in the order they came.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const inscripcionSchema = v.object({
  id_inscripcion: read.id,
  contacto_nombre: read.textOr(''),
  contacto_telefono: read.textOrNull,
  curso_nombre: read.textOrNull,
  estado_inscripcion: read.textOrNull,
  precio_total: read.numberOr(0),
  deuda: read.numberOr(0),
  centro_nombre: read.textOrNull,
});

export type InscripcionFormacion = v.InferOutput<typeof inscripcionSchema>;

export interface FiltrosInscripciones {
  query?: string;
  estado?: string;
  curso?: number;
  con_deuda?: boolean;
  page?: number;
  limit?: number;
}

/** A filter that is empty, zero or false is not sent. The platform may name an enrolment twice: its first row stays. */
export async function fetchInscripciones(filtros: FiltrosInscripciones = {}) {
  // Picked out by name, so that an extra property on the object passed in never reaches the query
  // string.
  const { query, estado, curso, con_deuda, page, limit } = filtros;
  const puestos = Object.entries({ query, estado, curso, con_deuda, page, limit }).filter(
    ([, valor]) => valor,
  );
  const { data } = await api.get(
    v.object({ data: read.rows(inscripcionSchema) }),
    '/mobile/formacion/inscripciones',
    {
      params: Object.fromEntries(puestos),
    },
  );
  // Set.add returns the set, which is truthy, so the filter below records an id and keeps its row
  // in one expression. Ids 7, 9, 7 give the rows of 7 and 9. Repeats are only caught within one
  // answer, not across pages.
  const vistas = new Set<number>();
  return data.filter(({ id_inscripcion: id }) => !vistas.has(id) && vistas.add(id));
}
