/*
 * Sends the form through `useContactoCreate` and decides how each outcome is told. What is told
 * depends on whether the user is still at the form: a success closes it and opens a dialog, while
 * a failure is told in either case. A duplicate is kept in state for the form to deal with.
 */
import { useState } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useSyncStore } from '@/shared/offline/useSyncStore';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';

import { motivoDuplicado } from '../rules/motivoDuplicado';
import type { ContactoNuevo, RespuestaDuplicado } from '../services/contactos';
import { useContactoCreate } from './useContactoCreate';

const NO_GUARDADO = 'No se pudo guardar el contacto';

/** Saves the new contact's form and tells what became of it. */
export function useGuardarContacto(destino: number | null, salir: () => void) {
  const estaDelante = useEstaDelante();
  const isOnline = useSyncStore((state) => state.isOnline);
  const [duplicado, setDuplicado] = useState<RespuestaDuplicado | null>(null);

  function terminar(titulo: string, texto: string) {
    // After the user has left, `salir` could close some other screen, so nothing is done.
    if (!estaDelante()) return;
    salir();
    void avisarDialogo(titulo, texto);
  }

  function fallar(motivo: string) {
    // An empty reason falls back on the general text. The toast names the failure in full, as the
    // form is no longer there to explain it.
    if (estaDelante()) void avisarDialogo('Error', motivo || NO_GUARDADO);
    else showToast(motivo ? `${NO_GUARDADO}. ${motivo}` : NO_GUARDADO, 'error');
  }

  const { createContacto, isLoading } = useContactoCreate(destino, {
    onSuccess: (_id, actualizaba) =>
      actualizaba
        ? terminar('Contacto actualizado', 'El contacto se ha actualizado correctamente')
        : terminar('Contacto creado', 'El contacto se ha guardado correctamente'),
    onOfflineQueued: () => terminar('Guardado offline', 'El contacto se sincronizara cuando haya conexion'),
    // Only a creation with the form in front can offer the duplicate. For an update, or once the
    // form is gone, it is told as a failure.
    onDuplicate: (respuesta, actualizaba) =>
      actualizaba || !estaDelante() ? fallar(motivoDuplicado(respuesta.message)) : setDuplicado(respuesta),
    onError: ({ message }) => fallar(message),
  });

  return {
    guardando: isLoading,
    duplicado,
    olvidarDuplicado: () => setDuplicado(null),
    guardar(cuerpo: ContactoNuevo) {
      // The duplicate of an earlier try must not stand beside the new one.
      setDuplicado(null);
      createContacto(cuerpo, isOnline);
    },
  };
}
