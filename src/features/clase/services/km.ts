import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

const EstadoKm = v.object({
  vehiculo: read.orNull(
    v.object({
      id: read.idOrNull,
      nombre: read.textOrNull,
      matricula: read.textOrNull,
      /** The last known reading of its odometer. */
      km_actual: read.kmOrNull,
    }),
  ),
  /** The arrival km is recorded. */
  ya_registrado: read.flag,
  inicio: read.orNull(v.object({ km_salida: read.kmOrNull })),
  registro_existente: read.orNull(
    v.object({
      /** "lectura", or "omision" for a record without a reading. */
      tipo: read.textOr('lectura'),
      kmSalida: read.kmOrNull,
      valor: read.kmOrNull,
      fotoFileId: read.textOrNull,
    }),
  ),
});

export const getKmEstado = (claseId: number) =>
  api.get(EstadoKm, path`/mobile/profesor/clases/${claseId}/km`);

export type EstadoKm = v.InferOutput<typeof EstadoKm>;
