import { files, type Folder } from '../native-safe/files';
import { useAuthStore } from './useAuthStore';

interface Opciones {
  /** Any call of the client's: only the client renews a session that has expired. */
  renovar: () => Promise<unknown>;
  signal?: AbortSignal;
}

/** `files.download` of what stands behind the login. After a 401 it renews the session and tries once more. */
export async function descargarConSesion(
  url: string,
  folder: Folder,
  name: string,
  { renovar, signal }: Opciones,
) {
  function pedir() {
    const token = useAuthStore.getState().accessToken;
    return files.download(url, folder, name, {
      signal,
      headers: token ? { Authorization: `Bearer ${token}` } : {},
    });
  }

  const descarga = await pedir();
  if (descarga.status !== 'refused' || descarga.httpStatus !== 401) return descarga;
  await renovar().catch(() => {});
  return pedir();
}
