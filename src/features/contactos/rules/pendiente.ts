import { errorField } from '@/shared/api/ApiError';
import type { Queued } from '@/shared/offline/queueConfig';
import type { Result } from '@/shared/offline/result';

import type { ContactoNuevo } from '../services/contactos';
import type { ContactoSync } from '../services/syncContactos';
import { sinVacios } from './sinVacios';

export type SyncStatus = 'pending' | 'syncing' | 'synced' | 'error';

/** A creation that waits for coverage. */
export interface ContactoPendiente extends Queued {
  localId: string;
  type: 'CREATE_CONTACTO';
  payload: ContactoNuevo;
  timestamp: number;
  syncStatus: SyncStatus;
  /** Refusals so far. */
  retries: number;
  /** The contact exists: only its remaining fields are still to be sent. */
  serverContactoId?: number;
  errorMessage?: string;
}

/** After so many refusals an entry waits for the user. */
const INTENTOS = 3;

export const RECHAZADO = 'La plataforma no ha aceptado el contacto.';

export const porEnviar = ({ syncStatus, retries }: ContactoPendiente) =>
  syncStatus !== 'synced' && retries < INTENTOS;

/** The platform creates a queued contact from a few of its fields; the rest has to follow as an update. */
export function partesDe({ localId, timestamp, payload }: ContactoPendiente) {
  const { nombre_completo, dni_nie, tipo_documento, telefono, vertical, franquicia_id, notas, ...demas } =
    payload;
  const { force: _, ...resto } = demas;
  const creacion: ContactoSync = {
    localId,
    ...{ nombre_completo, dni_nie, tipo_documento, telefono, vertical, franquicia_id, notas },
    created_at: new Date(timestamp).toISOString(),
  };
  return { creacion, resto: sinVacios(resto) };
}

const motivoDe = (error: unknown) =>
  errorField(error, 'mensaje', 'message') ?? (error instanceof Error ? error.message : RECHAZADO);

/** What an attempt makes of an entry. The answer of one that was sent is the contact's id. */
export function trasIntento(entrada: ContactoPendiente, result: Result<number>): ContactoPendiente {
  if (result.type === 'waiting') return entrada;
  if (result.type !== 'sent')
    return {
      ...entrada,
      syncStatus: 'error',
      retries: entrada.retries + 1,
      errorMessage: motivoDe(result.error),
    };

  const { errorMessage: _, ...enviada } = {
    ...entrada,
    serverContactoId: entrada.serverContactoId ?? result.answer,
  };
  const falta = entrada.serverContactoId === undefined && Object.keys(partesDe(entrada).resto).length > 0;
  if (!falta) return { ...enviada, syncStatus: 'synced' };
  if (enviada.serverContactoId !== undefined) return { ...enviada, syncStatus: 'pending', retries: 0 };
  // Without its id the rest has nowhere to go, and sending it again by itself could make the contact twice.
  const errorMessage = 'El contacto se ha creado, pero sin todos sus datos. Revisa su ficha.';
  return { ...enviada, syncStatus: 'error', retries: INTENTOS, errorMessage };
}
