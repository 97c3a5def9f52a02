import { useMutation } from '@tanstack/react-query';

import { guardarContacto } from '../jobs/guardarContacto';
import type { ContactoNuevo, RespuestaDuplicado } from '../services/contactos';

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

/** `guardarContacto` for a screen that tells each end in its own words. */
export function useContactoCreate(destino?: number | null, desenlaces: Desenlaces = {}) {
  const { mutate, isPending, error, reset } = useMutation({
    mutationFn: (peticion: Peticion) =>
      guardarContacto(peticion.payload, peticion.isOnline, peticion.destino),
    onSuccess(guardado, peticion) {
      const actualizaba = Boolean(peticion.destino);
      if (guardado === 'en cola') desenlaces.onOfflineQueued?.();
      else if ('duplicado' in guardado) desenlaces.onDuplicate?.(guardado.duplicado, actualizaba);
      else desenlaces.onSuccess?.(guardado.id, actualizaba);
    },
    onError: (fallo) => desenlaces.onError?.(fallo),
  });
  return {
    createContacto: (payload: ContactoNuevo, isOnline = true) => mutate({ payload, isOnline, destino }),
    isLoading: isPending,
    error,
    reset,
  };
}
