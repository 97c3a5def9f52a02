import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

const InicioClase = v.object({
  iniciada: read.flag,
  inicio: read.orNull(v.object({ at: read.textOrNull, km_salida: read.kmOrNull })),
  /** As the platform sees it: the phone that records may be another one. */
  grabando: read.flag,
});

export type InicioClase = v.InferOutput<typeof InicioClase>;

const Empezada = v.pipe(
  v.object({ ok: read.flag }),
  v.check(({ ok }) => ok),
);

const inicioDe = (claseId: number) => path`/mobile/profesor/clases/${claseId}/inicio`;

export const getInicioEstado = (claseId: number) => api.get(InicioClase, inicioDe(claseId));

interface Inicio {
  km_salida: number;
  gps_activo: boolean;
  idempotency_key: string;
}

/** An answer without `ok` is a failure. */
export const postInicio = async (claseId: number, inicio: Inicio) =>
  void (await api.post(Empezada, inicioDe(claseId), inicio));
