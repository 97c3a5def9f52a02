import { files } from '@/shared/native-safe/files';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { fetchFotosReferencia, type FotoReferencia, getFotoUrl } from '../../services/fotos';
import { useAsistenciaStore } from '../../store';

/** Below the cache folder. */
const CARPETA = 'asistencia-fotos';

interface CachedPhoto {
  photoUri: string;
  alternativeUri: string | null;
}

/** By enrolment. The files outlast a restart, but none counts until it has been downloaded again. */
const cachedPhotos = new Map<number, CachedPhoto>();
/** Fires when the photos are cleared: what was on its way then is not kept. */
let hastaLimpiar = new AbortController();

export const getCachedPhotoUri = (inscripcionId: number) => cachedPhotos.get(inscripcionId)?.photoUri ?? null;
export const getCachedAlternativeUri = (inscripcionId: number) =>
  cachedPhotos.get(inscripcionId)?.alternativeUri ?? null;

async function descargarFoto({ id_inscripcion: id, has_alternative }: FotoReferencia, signal: AbortSignal) {
  const token = useAuthStore.getState().accessToken;
  const options = { signal, headers: token ? { Authorization: `Bearer ${token}` } : undefined };

  const principal = await files.download(getFotoUrl(id), 'cache', `${CARPETA}/${id}.jpg`, options);
  if (principal.status !== 'done' || signal.aborted) return;
  const foto: CachedPhoto = {
    photoUri: principal.uri,
    alternativeUri: has_alternative ? getCachedAlternativeUri(id) : null,
  };
  cachedPhotos.set(id, foto);
  if (!has_alternative) return;
  const otra = await files.download(getFotoUrl(id, true), 'cache', `${CARPETA}/${id}_alt.jpg`, options);
  if (otra.status === 'done') foto.alternativeUri = otra.uri;
}

interface Progreso {
  downloaded: number;
  total: number;
}

/** One after the other; one that does not come is skipped. Rejects when the course's list does not come. */
export async function downloadPhotosForCourse(cursoId: number, onProgress: (progreso: Progreso) => void) {
  const { signal } = hastaLimpiar;
  const fotos = (await fetchFotosReferencia(cursoId)).fotos.filter(({ foto_url }) => foto_url !== null);
  onProgress({ downloaded: 0, total: fotos.length });
  for (const [hechas, foto] of fotos.entries()) {
    await descargarFoto(foto, signal);
    onProgress({ downloaded: hechas + 1, total: fotos.length });
  }
}

/** Deletes the photos of every course. */
export async function clearCoursePhotos({ force = false } = {}) {
  const pendientes = useAsistenciaStore.getState().pendingActions.length;
  if (pendientes > 0 && !force)
    throw new Error(`Hay ${pendientes} registros sin sincronizar. Sincroniza antes de limpiar.`);
  hastaLimpiar.abort();
  hastaLimpiar = new AbortController();
  cachedPhotos.clear();
  await files.removeFolder('cache', CARPETA).catch(() => {});
}
