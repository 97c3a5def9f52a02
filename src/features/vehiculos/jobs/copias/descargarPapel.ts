/*
 * Downloads one paper to the phone and records it in the store. `descargarPapel` works out the
 * file's name and joins calls for the same version; `descargar` fetches the file, checks that no
 * logout has come in between, writes the entry and only then removes a former file. Failures
 * become sentences for the user through `motivo`.
 */
import { ENV } from '@/shared/api/env';
import type { Download } from '@/shared/native-safe/files';
import { descargarConSesion } from '@/shared/session/descargarConSesion';

import { clavePapelLocal, nombreFicheroPapel } from '../../rules/papeles';
import { fetchPapelesVehiculo, type PapelVehiculo, urlDescargaPapel } from '../../services/papeles';
import { borrarFichero, DIRECTORIO_PAPELES, hastaElCierre } from './limpieza';
import { type PapelLocal, usePapelesVehiculoStore } from './store';

export const SIN_COPIA = 'Sin conexión y sin copia guardada';
export const NO_SE_ABRE = 'No se pudo abrir el documento';

function motivo(descarga: Download) {
  if (descarga.status !== 'refused') return descarga.status === 'no-answer' ? SIN_COPIA : NO_SE_ABRE;
  return descarga.httpStatus === 404 ? 'El documento ya no está disponible' : `Error ${descarga.httpStatus}`;
}

async function descargar(vehiculoId: number, papel: PapelVehiculo, nombre: string): Promise<PapelLocal> {
  const signal = hastaElCierre();
  const url = urlDescargaPapel(ENV.API_BASE_URL, vehiculoId, papel);
  const renovar = () => fetchPapelesVehiculo(vehiculoId);
  // `renovar` asks the platform for the papers, a request through which the session can get a new
  // token when the download is refused with 401.
  const descarga = await descargarConSesion(url, 'documents', nombre, { signal, renovar });
  if (descarga.status !== 'done') throw new Error(motivo(descarga));
  // The logout's cleanup may have run before this file landed, so it is removed here and no entry
  // is written.
  if (signal.aborted) {
    await borrarFichero(nombre);
    throw new Error(NO_SE_ABRE);
  }

  const clave = clavePapelLocal(vehiculoId, papel.tipo);
  const { entradas, guardar } = usePapelesVehiculoStore.getState();
  const anterior = entradas[clave];
  // A header such as `image/png; x=1` is stored as `image/png`; an absent or empty one gives way
  // to the paper's own type.
  const entrada = {
    vehiculoId,
    tipo: papel.tipo,
    fileId: papel.file_id,
    actualizadoAt: papel.actualizado_at,
    mime: descarga.headers['content-type']?.split(';')[0]?.trim() || papel.mime_type,
    uri: nombre,
    descargadoAt: Date.now(),
  };
  guardar(clave, entrada);
  // The same name means that the new download took the former file's place, and deleting it would
  // destroy the new copy.
  if (anterior && anterior.uri !== nombre) await borrarFichero(anterior.uri);
  return entrada;
}

const enCurso = new Map<string, Promise<PapelLocal>>();

/**
 * Puts a copy of the paper on the phone; a former one stays until a whole new one has come. Rejects with a sentence for
 * the user. Whoever taps a paper that is on its way already waits for that same download.
 */
export function descargarPapel(vehiculoId: number, papel: PapelVehiculo) {
  const fichero = nombreFicheroPapel(papel.tipo, papel.file_id, papel.mime_type);
  const nombre = `${DIRECTORIO_PAPELES}/${vehiculoId}/${fichero}`;
  // The date is part of the key because a changed paper may keep its file name, and a caller who
  // wants the new version must not get the old download.
  const version = `${nombre} ${papel.actualizado_at}`;
  const descarga =
    enCurso.get(version) ?? descargar(vehiculoId, papel, nombre).finally(() => enCurso.delete(version));
  enCurso.set(version, descarga);
  return descarga;
}
