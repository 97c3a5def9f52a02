/*
 * Downloads a student's photo with the session's token into the lists' cache folder, under a name
 * made from the enrolment, so each download of a student uses the same file name.
 */
import { getFotoUrl } from '@/features/asistencia';
import { files } from '@/shared/native-safe/files';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { CARPETA_LISTAS } from './fotosProfesor';

/** The address of a student's photo, downloaded anew; null when there is none to be had. */
export async function fetchFotoAlumno(inscripcionId: number): Promise<string | null> {
  const token = useAuthStore.getState().accessToken;
  if (!token) return null;
  const nombre = `${CARPETA_LISTAS}/${inscripcionId}.jpg`;
  const descarga = await files.download(getFotoUrl(inscripcionId), 'cache', nombre, {
    headers: { Authorization: `Bearer ${token}` },
  });
  // A refusal also removes the copy of an earlier download; other failures leave it in place,
  // though the caller still gets null.
  if (descarga.status === 'refused') deleteTemporary(await files.find('cache', nombre).catch(() => null));
  return descarga.status === 'done' ? descarga.uri : null;
}
