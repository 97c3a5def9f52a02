import { files } from '@/shared/native-safe/files';

import { clavePapelLocal, entradasAPurgar } from '../../rules/papeles';
import { fetchIndicePapelesAsignados } from '../../services/papeles';
import { olvidarLista } from './listaGuardada';
import { usePapelesVehiculoStore, vaciar } from './store';

/** Below the documents folder. */
export const DIRECTORIO_PAPELES = 'papeles-vehiculo';

let sesion = new AbortController();
/** A purge is running, or one has run with the platform's index. */
let purgado = false;

/** Fires at the next logout: what began before it must keep nothing. */
export const hastaElCierre = () => sesion.signal;

/** The address of a copy's file; null when it is gone. */
export const buscarFichero = (nombre: string) => files.find('documents', nombre).catch(() => null);

export async function borrarFichero(nombre: string) {
  const uri = await buscarFichero(nombre);
  if (uri) await files.remove(uri).catch(() => {});
}

async function borrarCopias(claves: string[]) {
  const { entradas, quitar } = usePapelesVehiculoStore.getState();
  for (const clave of claves) if (entradas[clave]) await borrarFichero(entradas[clave].uri);
  quitar(claves);
}

export const olvidarCopia = (vehiculoId: number, tipo: string) =>
  borrarCopias([clavePapelLocal(vehiculoId, tipo)]);

/** Deletes the copies that have expired and, once in a run of the app, those that are no longer the instructor's. */
export async function purgarPapelesLocales() {
  if (purgado) return;
  purgado = true;
  const signal = hastaElCierre();
  const indice = await fetchIndicePapelesAsignados().catch(() => null);
  if (signal.aborted) return;
  if (!indice) purgado = false;
  await borrarCopias(entradasAPurgar(usePapelesVehiculoStore.getState().entradas, indice, Date.now()));
}

/** At logout. Never rejects. */
export async function borrarPapelesLocales() {
  sesion.abort();
  sesion = new AbortController();
  purgado = false;
  await Promise.allSettled([vaciar(), olvidarLista(), files.removeFolder('documents', DIRECTORIO_PAPELES)]);
}
