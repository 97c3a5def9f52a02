import { useMutation } from '@tanstack/react-query';

import { ApiError, isRefusal } from '@/shared/api/ApiError';
import { NO_SE_PUDO_GUARDAR } from '@/shared/offline/result';

import { crearContacto, sinRespuesta } from '../cola/cola';
import { invalidarContactos } from '../queries';
import {
  type ContactoNuevo,
  duplicadoDe,
  patchContacto,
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

/** The queue only creates: an update that went into it would make a second contact. */
async function actualizar(destino: number, { payload, isOnline }: Peticion): Promise<Guardado> {
  try {
    if (isOnline) return await patchContacto(destino, payload);
  } catch (error) {
    if (!sinRespuesta(error) || isRefusal(error)) throw error;
  }
  throw new ApiError('No hay conexión con la plataforma', null);
}

async function guardar(peticion: Peticion): Promise<Guardado> {
  if (peticion.destino) return actualizar(peticion.destino, peticion);
  const outcome = await crearContacto(peticion.payload, peticion.isOnline);
  if (outcome.type === 'unsaved') throw new Error(NO_SE_PUDO_GUARDAR);
  if (outcome.type === 'refused') throw outcome.error;
  return outcome.type === 'sent' ? { id_contacto: outcome.answer ?? null } : 'en cola';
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
