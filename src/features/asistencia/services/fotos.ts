import * as v from 'valibot';

import { api } from '@/shared/api';
import { fotoJpeg } from '@/shared/api/fotoJpeg';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { ENV } from '@/shared/api/env';
import { type ArchivoSubida, subir } from '@/shared/api/subir';

import { ASISTENCIA } from './sesiones';

const FotoReferencia = v.object({
  id_inscripcion: read.id,
  nombre_completo: read.textOr(''),
  /** Only says whether there is a photo: it is fetched from `getFotoUrl`. */
  foto_url: read.orNull(read.text),
  has_alternative: read.flag,
});
export type FotoReferencia = v.InferOutput<typeof FotoReferencia>;

export const fetchFotosReferencia = (cursoId: number) =>
  api.get(v.object({ fotos: read.rows(FotoReferencia) }), ASISTENCIA + path`/fotos-referencia/${cursoId}`);

/** For a download outside the client: whoever makes it adds the bearer token. */
export const getFotoUrl = (inscripcionId: number, alternative = false) =>
  api.baseUrl + ASISTENCIA + path`/foto/${inscripcionId}` + (alternative ? '?alternative=true' : '');

async function subirEvidencia(partes: Record<string, string | number | ArchivoSubida>) {
  await subir(`${ASISTENCIA}/evidencia`, partes, { timeout: ENV.API_TIMEOUT });
}

export const uploadEvidencia = (
  file: ArchivoSubida,
  curso_id: number,
  sesion_id: number,
  inscripcion_id: number,
  verificacion_pct: number,
) => subirEvidencia({ file, curso_id, sesion_id, inscripcion_id, verificacion_pct });

/** The platform keeps the photo as the student's new reference photo. */
export const uploadDniPhoto = (
  inscripcionId: number,
  { photoUri, nombre, documento }: { photoUri: string; nombre: string; documento: string },
) =>
  subirEvidencia({
    file: fotoJpeg(photoUri, `dni_${inscripcionId}`),
    inscripcion_id: inscripcionId,
    tipo: 'referencia_dni',
    nombre,
    documento,
  });
