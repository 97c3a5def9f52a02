import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const Fila = v.object({
  id_centro: read.id,
  nombre: read.textOr(''),
  nombre_comercial: read.textOrNull,
  franquicia_id: read.idOrNull,
});
const Centros = v.object({ centros: read.rows(Fila) });

export type Centro = v.InferOutput<typeof Fila>;

/** The centres of the signed-in profile: all of them, or those that offer a service. */
export const getCentros = (servicio?: string) =>
  api.get(Centros, '/mobile/centros', { params: { servicio: servicio || null } });
