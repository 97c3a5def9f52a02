/*
 * Fetches the papers of one vehicle, or the index of those of all assigned vehicles, builds the
 * address for downloading one, and uploads new pages. The policy has its own upload function and
 * route; the other two kinds share one route and are told apart by `tipo`. Both uploads build
 * their common parts with `formPaginas` and allow 90 seconds.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { type ArchivoSubida, subir } from '@/shared/api/subir';

export type ClavePapel = 'ficha_tecnica' | 'permiso_circulacion' | 'poliza';

const papelSchema = v.object({
  tipo: read.textOr(''),
  /** Empty when the paper is not on file. */
  file_id: read.textOr(''),
  mime_type: read.textOrNull,
  actualizado_at: read.textOrNull,
  url: read.textOrNull,
  /** "por_completar": the office has yet to fill in the policy's details. */
  estado: read.textOrNull,
});

// These lists are required. Taken for empty, a missing one would hide or purge the copies on the phone.
const papelesSchema = v.object({ documentos: v.array(papelSchema) });
const indiceSchema = v.object({
  vehiculos: v.array(read.id),
  documentos: v.array(v.object({ vehiculo_id: read.id, tipo: read.textOr(''), file_id: read.textOr('') })),
});

export type PapelVehiculo = v.InferOutput<typeof papelSchema>;
export type IndicePapelesAsignados = v.InferOutput<typeof indiceSchema>;

export const fetchPapelesVehiculo = (vehiculoId: number) =>
  api.get(papelesSchema, path`/mobile/vehiculos/${vehiculoId}/documentos`);

export const fetchIndicePapelesAsignados = () =>
  api.get(indiceSchema, '/mobile/vehiculos/asignados/documentos');

export function urlDescargaPapel(apiBase: string, vehiculoId: number, { url, file_id }: PapelVehiculo) {
  // Trailing slashes go first, since the `/api` test below looks at the very end of the base.
  const base = apiBase.replace(/\/+$/, '');
  // Such a url already starts with `/api`, so the base must lose its own: a base ending in `/api`
  // plus `/api/a/b` would otherwise give `/api/api/a/b`. A null url, or one of another form, falls
  // through to the path made from `file_id`.
  if (url?.startsWith('/api/')) return base.replace(/\/api$/, '') + url;
  return base + path`/mobile/vehiculos/${vehiculoId}/documentos/${file_id}`;
}

interface OpcionesSubida {
  /** Replaces the paper on file. */
  sustituir?: boolean;
}

const LARGA = { timeout: 90_000 };

const formPaginas = (pages: ArchivoSubida[], { sustituir }: OpcionesSubida = {}) => ({
  pages,
  sustituir: sustituir ? '1' : null,
});

export async function subirPapelVehiculo(
  vehiculoId: number,
  tipo: Exclude<ClavePapel, 'poliza'>,
  paginas: ArchivoSubida[],
  opciones?: OpcionesSubida,
) {
  // `tipo` has to be sent here, because the route does not say which paper the pages are.
  const partes = { ...formPaginas(paginas, opciones), tipo };
  await subir(path`/mobile/profesor/vehiculos/${vehiculoId}/documentos`, partes, LARGA);
}

export async function subirPolizaVehiculo(
  vehiculoId: number,
  paginas: ArchivoSubida[],
  opciones?: OpcionesSubida,
) {
  const partes = formPaginas(paginas, opciones);
  await subir(path`/mobile/profesor/vehiculos/${vehiculoId}/seguros/documento`, partes, LARGA);
}
