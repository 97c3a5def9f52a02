import * as v from 'valibot';

import { api } from '@/shared/api';
import { badAnswer } from '@/shared/api/ApiError';

const idOrNone = v.optional(v.nullable(v.number()), null);
const textOrNone = v.optional(v.nullable(v.string()), null);

const identidadSchema = v.object({
  id: v.number(),
  /** What the person is there: "profesor", "alumno", "admin"... Others pass through unchanged. */
  tipo: v.string(),
  tenant_id: idOrNone,
  franquicia_id: idOrNone,
  centro_id: idOrNone,
  label: v.string(),
  descripcion: v.optional(v.string(), ''),
  alcance_nombre: textOrNone,
  franquicia_nombre: textOrNone,
});

const answerSchema = v.object({ identidades: v.array(identidadSchema) });

/** One of the profiles that a person may work as. */
export type Identidad = v.InferOutput<typeof identidadSchema>;

export async function fetchMisIdentidades(): Promise<Identidad[]> {
  const { data } = await api.get('/mobile/identidades/mis');
  const answer = v.safeParse(answerSchema, data);
  if (!answer.success) throw badAnswer('Invalid list of identities');
  return answer.output.identidades;
}
