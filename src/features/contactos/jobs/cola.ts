import { isApiError } from '@/shared/api/ApiError';
import { random } from '@/shared/native-safe/random';
import { createQueue } from '@/shared/offline/createQueue';
import type { Attempt } from '@/shared/offline/queueConfig';
import { concernsAll, type Result, resultOf } from '@/shared/offline/result';

import { invalidarContactos } from '../queries';
import { type ContactoPendiente, partesDe, porEnviar, RECHAZADO, trasIntento } from '../rules/pendiente';
import { type ContactoNuevo, patchContacto, postContacto } from '../services/contactos';
import { syncContactos } from '../services/syncContactos';
import { cambiarPendiente, guardados, useContactosStore } from './store';

/** How long the green check of a sent contact stays in the list. */
const DESPEDIDA_MS = 2000;

/** A created entry is another one to the engine, which then tries its update in the same pass. */
const id = ({ localId, serverContactoId }: ContactoPendiente) => `${localId} ${serverContactoId ?? ''}`;

const rechazo = (motivo: string | null): Result<number> => ({
  type: 'refused',
  error: new Error(motivo ?? RECHAZADO),
});

async function crear(
  nuevas: ContactoPendiente[],
  veredictos: Map<string, Result<number>>,
  { checkOwner }: Attempt,
) {
  checkOwner();
  const { results, duplicates } = await syncContactos(nuevas.map((una) => partesDe(una).creacion));
  for (const entrada of nuevas) {
    const suya = ({ localId }: { localId: string }) => localId === entrada.localId;
    const fila = results.find(suya);
    const negativa = duplicates.find(suya) ?? fila;
    if (fila?.status === 'created')
      veredictos.set(id(entrada), { type: 'sent', answer: fila.id_contacto ?? undefined });
    else if (negativa) veredictos.set(id(entrada), rechazo(negativa.message));
  }
  useContactosStore.setState({ lastSyncTimestamp: Date.now() });
  invalidarContactos();
}

async function completar(contactoId: number, entrada: ContactoPendiente, { checkOwner }: Attempt) {
  try {
    checkOwner();
    await patchContacto(contactoId, partesDe(entrada).resto);
    invalidarContactos(contactoId);
    return { type: 'sent' } as const;
  } catch (error) {
    return resultOf(error);
  }
}

/**
 * Creations go last: nothing may stand between their answer and the storing of the new ids. What has no verdict by the
 * time that nothing gets through, or that another person has signed in, waits.
 */
async function enviar(entradas: ContactoPendiente[], attempt: Attempt) {
  const veredictos = new Map<string, Result<number>>();
  for (const entrada of entradas) {
    if (entrada.serverContactoId === undefined) continue;
    const veredicto = await completar(entrada.serverContactoId, entrada, attempt);
    veredictos.set(id(entrada), veredicto);
    if (veredicto.type !== 'sent' && concernsAll(veredicto.error)) return veredictos;
  }
  const nuevas = entradas.filter(({ serverContactoId }) => serverContactoId === undefined);
  if (nuevas.length > 0) await crear(nuevas, veredictos, attempt);
  return veredictos;
}

/** A session that cannot be renewed has kept the platform from seeing the contact, too. */
export const sinRespuesta = (error: unknown) =>
  isApiError(error) && (error.noConnection || error.sessionFailed);

/** The platform's answer to the screen that creates a contact is that screen's to tell. */
function trasCrear(error: unknown): Result<number> | undefined {
  if (sinRespuesta(error)) return { type: 'waiting', error };
  return resultOf(error).type === 'sent' ? undefined : { type: 'refused', error };
}

export const descartarPendiente = (localId: string) => cambiarPendiente(localId, () => null);

const cola = createQueue<ReturnType<typeof useContactosStore.getState>, ContactoPendiente, number>({
  store: useContactosStore,
  stored: guardados,
  read: (state) => state.pendingContacts,
  write: (pendingContacts) => ({ pendingContacts }),
  id,
  mine: porEnviar,
  needs: 'internet',
  delay: 3000,
  sendAll(entradas, attempt) {
    for (const { localId } of entradas)
      cambiarPendiente(localId, (una) => ({ ...una, syncStatus: 'syncing' }));
    return enviar(entradas, attempt).catch((error: unknown) => {
      // The engine settles no entry of a refused request for many.
      for (const entrada of entradas) cambiarPendiente(entrada.localId, () => entrada);
      throw error;
    });
  },
  judge: (error, _entrada, first) => (first ? trasCrear(error) : undefined),
  settle(entrada, result, first) {
    if (first) return result.type === 'waiting' ? entrada : null;
    const ahora = trasIntento(entrada, result);
    if (ahora.syncStatus === 'synced') setTimeout(() => descartarPendiente(ahora.localId), DESPEDIDA_MS);
    return ahora;
  },
});

/**
 * Creates a contact, which is on the phone before the platform is asked. Offline it answers as soon as that is so. One
 * that can be neither saved nor sent is the screen's to keep.
 */
export async function crearContacto(payload: ContactoNuevo, isOnline: boolean) {
  const localId = random.uuid();
  const entrada: ContactoPendiente = {
    localId,
    type: 'CREATE_CONTACTO',
    payload,
    timestamp: Date.now(),
    syncStatus: 'pending',
    retries: 0,
  };
  const outcome = isOnline
    ? await cola.submit(entrada, async () => (await postContacto(payload)).id_contacto ?? undefined)
    : await cola.add(entrada);
  if (outcome.type === 'refused') descartarPendiente(localId);
  return outcome;
}

/** The count of its refusals begins anew. */
export function reintentarPendiente(localId: string) {
  cambiarPendiente(localId, (una) =>
    una.syncStatus === 'error' ? { ...una, syncStatus: 'pending', retries: 0, errorMessage: undefined } : una,
  );
  return cola.flush();
}

/** For the office's layout: sends what waits, whichever screen is open. */
export const useContactosSync = cola.useFlusher;

export const useContactosPendientes = cola.useWaiting;
