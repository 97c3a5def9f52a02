import * as v from 'valibot';

import { api } from '@/shared/api';
import { readAnswer } from '@/shared/api/readAnswer';

const idOrNone = v.nullish(v.number(), null);
const textOrNone = v.nullish(v.string(), null);

const identidadSchema = v.object({
  id: v.number(),
  /** What the person is there: "profesor", "alumno", "admin"... Others pass through unchanged. */
  tipo: v.string(),
  tenant_id: idOrNone,
  franquicia_id: idOrNone,
  centro_id: idOrNone,
  label: v.string(),
  descripcion: v.nullish(v.string(), ''),
  alcance_nombre: textOrNone,
  franquicia_nombre: textOrNone,
});

const listSchema = v.object({ identidades: v.array(identidadSchema) });

/** One of the profiles that a person may work as. */
export type Identidad = v.InferOutput<typeof identidadSchema>;

export async function fetchMisIdentidades(): Promise<Identidad[]> {
  return readAnswer(listSchema, await api.get('/mobile/identidades/mis')).identidades;
}
