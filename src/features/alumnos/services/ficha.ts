import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

/** What a record card hangs on: a licence's enrolment or a course registration. */
export interface AnclaFicha {
  tipo: 'matricula' | 'inscripcion';
  id: number;
}

export interface EvaluacionFicha {
  /** The skill's `slug`. */
  apartado: string;
  bloque: number;
  valor: number;
  /** Left out, the note stays as it is; null clears it. */
  comentario_privado?: string | null;
}

const itemSchema = v.object({ slug: read.text, displayName: read.textOr('') });

const subapartadoSchema = v.object({
  slug: read.textOrNull,
  displayName: read.textOr(''),
  items: read.rows(itemSchema),
});

const bloqueSchema = v.object({
  numero: read.id,
  displayName: read.textOr(''),
  iconKey: read.textOr(''),
  subapartados: read.rows(subapartadoSchema),
});

const valorSchema = read.objectOrEmpty({ valor: read.numberOr(0), comentario_privado: read.textOrNull });

const fichaSchema = v.object({
  catalogo: read.rows(bloqueSchema),
  /** By the skill's `slug`; one that was never graded has no entry. */
  valores: read.or(v.record(v.string(), valorSchema), {} as Record<string, ValorItemFicha>),
  /** False without an active assignment. */
  puede_escribir: read.flag,
});

export type BloqueFicha = v.InferOutput<typeof bloqueSchema>;
export type ValorItemFicha = v.InferOutput<typeof valorSchema>;
export type FichaDgt = v.InferOutput<typeof fichaSchema>;

export const fetchFicha = ({ tipo, id }: AnclaFicha) =>
  api.get(fichaSchema, path`/mobile/profesor/${tipo}/${id}/ficha`);

export async function evaluarFicha({ tipo, id }: AnclaFicha, evaluacion: EvaluacionFicha) {
  await api.post(path`/mobile/profesor/${tipo}/${id}/ficha-evaluar`, evaluacion);
}
