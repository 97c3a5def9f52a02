import { ApiError, isRefusal } from '@/shared/api/ApiError';
import { NO_SE_PUDO_GUARDAR } from '@/shared/offline/result';

import { invalidarContactos } from '../queries';
import {
  type ContactoNuevo,
  duplicadoDe,
  patchContacto,
  type RespuestaDuplicado,
} from '../services/contactos';
import { crearContacto, sinRespuesta } from './cola';

/** What became of a person who was to be stored; any other end is a failure. */
export type Guardado =
  /** The id is null when the platform's answer does not name it. */
  { id: number | null } | { duplicado: RespuestaDuplicado } | 'en cola';

/** The queue only creates: an update that went into it would make a second contact. */
async function actualizar(destino: number, payload: ContactoNuevo, isOnline: boolean): Promise<Guardado> {
  try {
    if (isOnline) return { id: (await patchContacto(destino, payload)).id_contacto };
  } catch (error) {
    if (!sinRespuesta(error) || isRefusal(error)) throw error;
  }
  throw new ApiError('No hay conexión con la plataforma', null);
}

async function crear(payload: ContactoNuevo, isOnline: boolean): Promise<Guardado> {
  const outcome = await crearContacto(payload, isOnline);
  if (outcome.type === 'unsaved') throw new Error(NO_SE_PUDO_GUARDAR);
  if (outcome.type === 'refused') throw outcome.error;
  return outcome.type === 'sent' ? { id: outcome.answer ?? null } : 'en cola';
}

/** Stores a person as a new contact, also without coverage; with `destino`, as a change of that contact. */
export async function guardarContacto(
  payload: ContactoNuevo,
  isOnline = true,
  destino?: number | null,
): Promise<Guardado> {
  try {
    const guardado = await (destino ? actualizar(destino, payload, isOnline) : crear(payload, isOnline));
    if (guardado !== 'en cola') invalidarContactos(destino ?? undefined);
    return guardado;
  } catch (error) {
    const duplicado = duplicadoDe(error);
    if (duplicado) return { duplicado };
    throw error;
  }
}
