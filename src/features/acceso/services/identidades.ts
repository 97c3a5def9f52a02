import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const identidadSchema = v.object({
  id: read.id,
  /** What the person is there: "profesor", "alumno", "admin"... Others pass through unchanged. */
  tipo: read.text,
  tenant_id: read.idOrNull,
  franquicia_id: read.idOrNull,
  centro_id: read.idOrNull,
  label: read.textOr(''),
  descripcion: read.textOr(''),
  alcance_nombre: read.textOrNull,
  franquicia_nombre: read.textOrNull,
});

// An answer without the list does not say that the person has no profile.
const listSchema = v.object({ identidades: v.nonNullish(read.rows(identidadSchema)) });

/** One of the profiles that a person may work as. */
export type Identidad = v.InferOutput<typeof identidadSchema>;

export async function fetchMisIdentidades(): Promise<Identidad[]> {
  return (await api.get(listSchema, '/mobile/identidades/mis')).identidades;
}
