import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

import { recorridoGuardado, useRecorridoStore } from '../store';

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

/** Every try for one class carries the same key, also after a restart. An answer without `ok` is a failure. */
export async function postInicioClase(claseId: number, km_salida: number, gps_activo: boolean) {
  // A phone that cannot read or save the key must still be able to start its class.
  await recorridoGuardado.restored().catch(() => {});
  const idempotency_key = useRecorridoStore.getState().ensureInicioKey(claseId);
  await recorridoGuardado.saved().catch(() => {});
  await api.post(Empezada, inicioDe(claseId), { km_salida, gps_activo, idempotency_key });
}
