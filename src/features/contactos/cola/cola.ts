import { random } from '@/shared/native-safe/random';
import { createQueue } from '@/shared/offline/createQueue';
import { concernsAll, type Result, resultOf } from '@/shared/offline/result';

import { invalidarContactos } from '../queries';
import { type ContactoPendiente, partesDe, porEnviar, RECHAZADO, trasIntento } from '../rules/pendiente';
import { type ContactoNuevo, patchContacto } from '../services/contactos';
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

async function crear(nuevas: ContactoPendiente[], veredictos: Map<string, Result<number>>) {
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

/** Creations go last: nothing may stand between their answer and the storing of the new ids. */
async function enviar(entradas: ContactoPendiente[]) {
  const veredictos = new Map<string, Result<number>>();
  for (const entrada of entradas) {
    if (entrada.serverContactoId === undefined) continue;
    const veredicto = await patchContacto(entrada.serverContactoId, partesDe(entrada).resto).then(
      (): Result<number> => ({ type: 'sent' }),
      resultOf,
    );
    veredictos.set(id(entrada), veredicto);
    if (veredicto.type === 'sent') invalidarContactos(entrada.serverContactoId);
    else if (concernsAll(veredicto.error)) return veredictos;
  }
  const nuevas = entradas.filter(({ serverContactoId }) => serverContactoId === undefined);
  if (nuevas.length > 0) await crear(nuevas, veredictos);
  return veredictos;
}

export const descartarPendiente = (localId: string) => cambiarPendiente(localId, () => null);

const cola = createQueue<ReturnType<typeof useContactosStore.getState>, ContactoPendiente, number>({
  store: useContactosStore,
  stored: guardados,
  read: (state) => state.pendingContacts,
  write: (pendingContacts) => ({ pendingContacts }),
  id,
  mine: porEnviar,
  delay: 3000,
  sendAll(entradas) {
    for (const { localId } of entradas)
      cambiarPendiente(localId, (una) => ({ ...una, syncStatus: 'syncing' }));
    return enviar(entradas).catch((error: unknown) => {
      // The engine settles no entry of a refused request for many.
      for (const entrada of entradas) cambiarPendiente(entrada.localId, () => entrada);
      throw error;
    });
  },
  settle(entrada, result) {
    const ahora = trasIntento(entrada, result);
    if (ahora.syncStatus === 'synced') setTimeout(() => descartarPendiente(ahora.localId), DESPEDIDA_MS);
    return ahora;
  },
});

/** Answers once the contact is safe on the phone. One that can be neither saved nor sent is the screen's to keep. */
export async function encolarContacto(payload: ContactoNuevo) {
  const localId = random.uuid();
  const outcome = await cola.add({
    localId,
    type: 'CREATE_CONTACTO',
    payload,
    timestamp: Date.now(),
    syncStatus: 'pending',
    retries: 0,
  });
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
