import { isApiError } from '@/shared/api/ApiError';
import { fotoJpeg } from '@/shared/api/fotoJpeg';
import { formatDate } from '@/shared/format/calendario';
import { horaLocal } from '@/shared/format/horas';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { createQueue } from '@/shared/offline/createQueue';
import { ownerIsSignedIn } from '@/shared/offline/ownership';
import type { Attempt } from '@/shared/offline/queueConfig';
import { type Result, resultOf } from '@/shared/offline/result';

import { anotarEnviados, invalidarAsistencia } from '../queries';
import { type AccionAsistencia, asistenciaGuardada, type ListaEnCola, useAsistenciaStore } from '../store';
import type { IdsSesion } from '../types';
import { uploadEvidencia } from '../services/fotos';
import { syncAsistencia } from '../services/listas';

export const ESPERA_MS = 3_000;

const { getState, setState } = useAsistenciaStore;

const esLista = (accion: AccionAsistencia) => accion.type === 'REGISTER_ASISTENCIA';

/** The signed-in account's queued rolls of one session, oldest first. */
export const listasDe = (acciones: AccionAsistencia[], { cursoId, sesionId }: IdsSesion) =>
  acciones
    .filter(esLista)
    .filter(ownerIsSignedIn)
    .filter(({ payload }) => payload.cursoId === cursoId && payload.sesionId === sesionId);

const carril = (accion: AccionAsistencia) =>
  esLista(accion) ? `${accion.payload.cursoId}-${accion.payload.sesionId}` : accion.localId;

const turnos = new Map<string, Promise<unknown>>();

/** Saves and passes take turns with a session's rolls: side by side, an old one could arrive after a newer one. */
export function porTurno<T>(acciones: AccionAsistencia[], envio: () => Promise<T>): Promise<T> {
  const carriles = acciones.map(carril);
  const hecho = Promise.all(carriles.map((uno) => turnos.get(uno))).then(envio);
  const fin = hecho.catch(() => {});
  carriles.forEach((uno) => turnos.set(uno, fin));
  return hecho;
}

/** The answer to a roll that was sent alone is the number of rows that the platform stored. */
type Resultados = Map<string, Result<number>>;

async function enviarListas(listas: ListaEnCola[], resultados: Resultados) {
  const { serverTimestamp, processedActions } = await syncAsistencia(listas, getState().lastSyncTimestamp);
  setState({ lastSyncTimestamp: serverTimestamp });
  for (const { localId, payload } of listas) {
    const status = processedActions.find((una) => una.localId === localId)?.status;
    if (status === 'success') {
      await anotarEnviados(payload, payload.registros);
      resultados.set(localId, { type: 'sent' });
    } else if (status !== undefined) resultados.set(localId, { type: 'failed', error: status });
  }
}

async function enviarEvidencia(
  { payload }: Exclude<AccionAsistencia, ListaEnCola>,
  { checkOwner }: Attempt,
): Promise<Result<number>> {
  const { photoUri, cursoId, sesionId, inscripcionId, verificacion_pct } = payload;
  const file = fotoJpeg(photoUri, 'evidence');
  try {
    checkOwner();
    await uploadEvidencia(file, cursoId, sesionId, inscripcionId, verificacion_pct);
    deleteTemporary(photoUri);
    return { type: 'sent' };
  } catch (error) {
    const resultado = resultOf(error);
    return resultado.type === 'refused' ? { type: 'failed', error } : resultado;
  }
}

async function enviar(acciones: AccionAsistencia[], attempt: Attempt) {
  const listas = acciones.filter(esLista);
  const resultados: Resultados = new Map();
  attempt.checkOwner();
  if (listas.length > 0) await enviarListas(listas, resultados);
  for (const accion of acciones)
    if (!esLista(accion)) resultados.set(accion.localId, await enviarEvidencia(accion, attempt));
  return resultados;
}

/** What the platform answers to a roll at the moment of saving is for its screen; without an answer the roll waits. */
function trasGuardar(error: unknown): Result<number> {
  if (isApiError(error) && (error.noConnection || error.sessionFailed)) return { type: 'waiting', error };
  return resultOf(error).type === 'sent' ? { type: 'sent' } : { type: 'refused', error };
}

function rechazo(accion: AccionAsistencia) {
  const cuando = `${formatDate(accion.timestamp)} a las ${horaLocal(new Date(accion.timestamp))}`;
  return esLista(accion)
    ? `No se pudo registrar la lista que pasaste el ${cuando}. Vuelve a pasarla.`
    : `No se pudo enviar la foto de verificación del ${cuando}.`;
}

/** Each roll that is saved, until the platform has it. */
export const colaAsistencia = createQueue({
  store: useAsistenciaStore,
  stored: asistenciaGuardada,
  read: (state) => state.pendingActions,
  write: (pendingActions: AccionAsistencia[]) => ({ pendingActions }),
  id: (accion) => accion.localId,
  owner: 'account',
  lane: carril,
  same: (una, otra) => carril(una) === carril(otra),
  delay: ESPERA_MS,
  attempts: 3,
  sendAll: (acciones, attempt) => porTurno(acciones, () => enviar(acciones, attempt)),
  // A refusal of a whole request for many says nothing of any roll in it.
  judge: (error, _accion, first) => (first ? trasGuardar(error) : { type: 'waiting', error }),
  refusal: rechazo,
  onSent: invalidarAsistencia,
});
