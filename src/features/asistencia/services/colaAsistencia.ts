/*
 * Sends queued attendance to the platform and tells the queue what became of each action. A pass
 * of colaAsistencia goes through porTurno into `enviar`, which sends all rolls in one request and
 * then the evidence photos one by one. Direct saves use the same porTurno, so `turno` is the one
 * chain that orders both. The outcomes are gathered in a map by localId, and the store supplies
 * the pending actions and the mark of the last exchange.
 */
import { fotoJpeg } from '@/shared/api/fotoJpeg';
import { formatDate } from '@/shared/format/calendario';
import { horaLocal } from '@/shared/format/horas';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { createQueue } from '@/shared/offline/createQueue';
import { ownerIsSignedIn } from '@/shared/offline/ownership';
import { type Result, resultOf } from '@/shared/offline/result';

import { anotarEnviados, invalidarAsistencia } from '../queries';
import { type AccionAsistencia, asistenciaGuardada, type ListaEnCola, useAsistenciaStore } from '../store';
import type { IdsSesion } from '../types';
import { uploadEvidencia } from './fotos';
import { syncAsistencia } from './listas';

export const ESPERA_MS = 3_000;

const { getState, setState } = useAsistenciaStore;

const esLista = (accion: AccionAsistencia) => accion.type === 'REGISTER_ASISTENCIA';

/** The signed-in account's queued rolls of one session, oldest first. */
export const listasDe = (acciones: AccionAsistencia[], { cursoId, sesionId }: IdsSesion) =>
  acciones
    .filter(esLista)
    .filter(ownerIsSignedIn)
    .filter(({ payload }) => payload.cursoId === cursoId && payload.sesionId === sesionId);

/**
 * The tail of the chain: it settles when the last task that was handed in has finished.
 */
let turno: Promise<unknown> = Promise.resolve();

/** Saves and passes take turns: side by side, an old roll could reach the platform after a newer one. */
export function porTurno<T>(envio: () => Promise<T>): Promise<T> {
  // The task starts only when the one before has settled. A task that awaited another porTurno
  // call would wait for itself forever, so nothing that needs a turn may be awaited inside one.
  const hecho = turno.then(envio);
  // The chain keeps a copy with its failure swallowed, so that one failed task does not stop those
  // after it. The caller gets `hecho` itself and still sees the error.
  turno = hecho.catch(() => {});
  return hecho;
}

/**
 * Fills `resultados` for the rolls that the answer names. A roll with no entry in processedActions
 * gets no result here, and any status other than "success" becomes the error of a failed one. If
 * the request itself throws, the error leaves through `enviar` before any photo is sent, and the
 * queue's `judge` keeps the actions waiting.
 */
async function enviarListas(listas: ListaEnCola[], resultados: Map<string, Result>) {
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

async function enviarEvidencia({ payload }: Exclude<AccionAsistencia, ListaEnCola>): Promise<Result> {
  const { photoUri, cursoId, sesionId, inscripcionId, verificacion_pct } = payload;
  const file = fotoJpeg(photoUri, 'evidence');
  try {
    await uploadEvidencia(file, cursoId, sesionId, inscripcionId, verificacion_pct);
    deleteTemporary(photoUri);
    return { type: 'sent' };
  } catch (error) {
    // The photo file is deleted only after its upload, so a later attempt still finds it. A
    // refusal is turned into a failure of this one action; other outcomes pass unchanged.
    const resultado = resultOf(error);
    return resultado.type === 'refused' ? { type: 'failed', error } : resultado;
  }
}

async function enviar(elegidas: AccionAsistencia[]) {
  // While the pass waited for its turn, a save may have taken the place of some.
  const siguen = new Set(getState().pendingActions.map(({ localId }) => localId));
  // The owner is checked here, after the wait, because the account may have changed since the pass
  // chose its actions.
  const acciones = elegidas.filter((accion) => siguen.has(accion.localId) && ownerIsSignedIn(accion));
  const listas = acciones.filter(esLista);
  const resultados = new Map<string, Result>();
  if (listas.length > 0) await enviarListas(listas, resultados);
  for (const accion of acciones)
    if (!esLista(accion)) resultados.set(accion.localId, await enviarEvidencia(accion));
  return resultados;
}

function rechazo(accion: AccionAsistencia) {
  const cuando = `${formatDate(accion.timestamp)} a las ${horaLocal(new Date(accion.timestamp))}`;
  return esLista(accion)
    ? `No se pudo registrar la lista que pasaste el ${cuando}. Vuelve a pasarla.`
    : `No se pudo enviar la foto de verificación del ${cuando}.`;
}

/**
 * Rolls of one session share a lane, such as "12-3" for course 12 and session 3, and `same`
 * compares these lanes to tell when two actions stand for the same thing. A photo has its localId
 * as lane, so it matches only itself.
 */
const carril = (accion: AccionAsistencia) =>
  esLista(accion) ? `${accion.payload.cursoId}-${accion.payload.sesionId}` : accion.localId;

/** The rolls that could not go out when they were saved. */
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
  sendAll: (acciones) => porTurno(() => enviar(acciones)),
  // A refusal of the whole request says nothing of any roll in it.
  judge: (error) => ({ type: 'waiting', error }),
  refusal: rechazo,
  onSent: invalidarAsistencia,
});
