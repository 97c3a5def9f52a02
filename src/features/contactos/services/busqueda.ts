import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const Fila = v.object({
  id_contacto: read.id,
  nombre_completo: read.textOr(''),
  dni_nie: read.textOrNull,
  telefono: read.textOrNull,
  email: read.textOrNull,
  vertical: read.textOrNull,
  estado: read.textOrNull,
  foto_path: read.textOrNull,
  franquicia_id: read.idOrNull,
  created_at: read.textOrNull,
  /** The row was found by the plate of a vehicle, as its "comprador", "vendedor" or "cliente". */
  coincidencia: read.orNull(v.object({ matricula: read.text, rol: read.textOrNull })),
});

const Resultados = v.object({ results: read.rows(Fila), total: read.numberOrNull });
const Recientes = v.object({ contacts: read.rows(Fila) });

export type ContactoBusqueda = v.InferOutput<typeof Fila>;

/** `total` counts every match, also those beyond `limit`. */
export async function searchContactos(q: string, limit = 20, centro: number | null = null) {
  const { results, total } = await api.get(Resultados, '/mobile/contactos/search', {
    params: { q, limit, centro },
  });
  return { results, total: total ?? results.length };
}

export const getRecientes = (limit = 20) =>
  api.get(Recientes, '/mobile/contactos/recientes', { params: { limit } });
