import { useMutation } from '@tanstack/react-query';

import { ApiError, isApiError, isRefusal } from '@/shared/api/ApiError';
import { NO_SE_PUDO_GUARDAR } from '@/shared/offline/result';

import { encolarContacto } from '../cola/cola';
import { invalidarContactos } from '../queries';
import {
  type ContactoNuevo,
  duplicadoDe,
  patchContacto,
  postContacto,
  type RespuestaDuplicado,
} from '../services/contactos';

/** One of them runs for each call, also when the screen has gone. `actualizaba`: the call was an update. */
interface Desenlaces {
  /** The id is null when the platform's answer does not name it. */
  onSuccess?: (id: number | null, actualizaba: boolean) => void;
  onDuplicate?: (respuesta: RespuestaDuplicado, actualizaba: boolean) => void;
  onOfflineQueued?: () => void;
  onError?: (error: Error) => void;
}

interface Peticion {
  payload: ContactoNuevo;
  isOnline: boolean;
  destino: number | null | undefined;
}

type Guardado = { id_contacto: number | null } | 'en cola';

/** A session that cannot be renewed just now has kept the platform from seeing the contact, too. */
const sinRespuesta = (error: unknown) =>
  !isApiError(error) || error.noConnection || (error.sessionFailed && !isRefusal(error));

async function encolar(payload: ContactoNuevo): Promise<Guardado> {
  const outcome = await encolarContacto(payload);
  if (outcome.type === 'unsaved') throw new Error(NO_SE_PUDO_GUARDAR);
  if (outcome.type === 'refused') throw outcome.error;
  return outcome.type === 'sent' ? { id_contacto: outcome.answer ?? null } : 'en cola';
}

async function guardar({ payload, isOnline, destino }: Peticion): Promise<Guardado> {
  try {
    if (isOnline) return await (destino ? patchContacto(destino, payload) : postContacto(payload));
  } catch (error) {
    if (!sinRespuesta(error)) throw error;
  }
  // The queue only creates: an update that went into it would make a second contact.
  if (destino) throw new ApiError('No hay conexión con la plataforma', null);
  return encolar(payload);
}

/** Stores a person as a new contact, also without coverage; with `destino`, as a change of that contact. */
export function useContactoCreate(destino?: number | null, desenlaces: Desenlaces = {}) {
  const { mutate, isPending, error, reset } = useMutation({
    mutationFn: guardar,
    onSuccess(guardado, peticion) {
      if (guardado === 'en cola') return void desenlaces.onOfflineQueued?.();
      invalidarContactos(peticion.destino ?? undefined);
      desenlaces.onSuccess?.(guardado.id_contacto, Boolean(peticion.destino));
    },
    onError(fallo, peticion) {
      const duplicado = duplicadoDe(fallo);
      if (duplicado) desenlaces.onDuplicate?.(duplicado, Boolean(peticion.destino));
      else desenlaces.onError?.(fallo);
    },
  });
  return {
    createContacto: (payload: ContactoNuevo, isOnline = true) => mutate({ payload, isOnline, destino }),
    isLoading: isPending,
    error,
    reset,
  };
}
