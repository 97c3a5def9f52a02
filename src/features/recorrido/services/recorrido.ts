import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { pngSource, toBase64 } from '@/shared/format/base64';

import type { Tramo } from '../types';

const Recorrido = v.object({
  traza: read.rows(v.tuple([read.number, read.number])),
  estado: read.textOr(''),
  inicio_at: read.textOrNull,
  fin_at: read.textOrNull,
  distancia_m: read.numberOrNull,
});

/** The route of a class as the platform has joined it. "parcial" without `fin_at` is still being recorded. */
export type Recorrido = v.InferOutput<typeof Recorrido>;

export async function postTramo({ claseId, seq, puntos, cerrar }: Tramo) {
  await api.post(path`/mobile/profesor/clases/${claseId}/recorrido`, {
    seq,
    puntos,
    ...(cerrar && { cerrar }),
  });
}

export const getRecorridoClase = (claseId: number) =>
  api.get(Recorrido, path`/mobile/profesor/clases/${claseId}/recorrido`);

/** The route on a map, as a data URL. */
export async function fetchRecorridoMapa(claseId: number) {
  const { data } = await api.get(path`/mobile/profesor/clases/${claseId}/recorrido/mapa`, { bytes: true });
  return pngSource(toBase64(new Uint8Array(data as ArrayBuffer))).uri;
}
