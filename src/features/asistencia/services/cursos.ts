/*
 * Reads the course list, with optional filters, and the detail of one course. Both answers pass
 * through valibot schemas that put defaults or null in place of absent fields, and the exported
 * types are inferred from those schemas.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

const CURSOS = '/mobile/formacion/cursos';

const cursoSchema = v.object({
  id_curso: read.id,
  nombre_curso: read.textOr(''),
  estado: read.textOrNull,
  fecha_inicio: read.textOrNull,
  fecha_fin: read.textOrNull,
  tipo_curso_nombre: read.textOrNull,
  tipo_curso_color: read.textOrNull,
  total_inscritos: read.numberOr(0),
  plazas_disponibles: read.numberOrNull,
  centro_nombre: read.textOrNull,
});

export type CursoFormacion = v.InferOutput<typeof cursoSchema>;

/**
 * With `{ tipo: 0, page: 2 }` only the page goes out: 0 and '' are falsy and become null, as an
 * absent filter does.
 */
export interface FiltrosCursos {
  query?: string;
  tipo?: number;
  estado?: string;
  page?: number;
  limit?: number;
}

/** A filter that is empty or zero is not sent. */
export const fetchCursos = ({ query, tipo, estado, page, limit }: FiltrosCursos = {}) =>
  api.get(v.object({ data: read.rows(cursoSchema) }), CURSOS, {
    params: {
      query: query || null,
      tipo: tipo || null,
      estado: estado || null,
      page: page || null,
      limit: limit || null,
    },
  });

/**
 * Spreading the entries makes a detail hold every field of a list row. `estadisticas` may be null
 * as a whole, so check it before reading its totals, which fall back to 0 one by one.
 */
const cursoDetalleSchema = v.object({
  ...cursoSchema.entries,
  cod_curso: read.textOrNull,
  horas_curso: read.numberOrNull,
  /** Shown as the platform writes it. */
  precio_base: read.textOrNull,
  estadisticas: read.orNull(
    v.object({
      total_inscritos: read.numberOr(0),
      total_facturado: read.numberOr(0),
      total_cobrado: read.numberOr(0),
      total_deuda: read.numberOr(0),
    }),
  ),
});

export type CursoDetalle = v.InferOutput<typeof cursoDetalleSchema>;

export const fetchCurso = (id: number) => api.get(cursoDetalleSchema, CURSOS + path`/${id}`);
