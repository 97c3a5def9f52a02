import { useRef, useState } from 'react';

import { isApiError } from '@/shared/api/ApiError';
import { useSinGuardar } from '@/shared/hooks/sinGuardar';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useResponder } from '../queries';
import { type Envio, envioDe, MAX_TEXTO, uuid } from '../rules/envio';
import type { MensajeHilo } from '../services/mensajes';

/** Whether the platform may hold the reply in spite of the failure. */
const puedeHaberLlegado = (error: unknown) =>
  isApiError(error) && (error.status === null || error.status >= 500 || error.sessionFailed);

function avisarEntrega(estado: string | null) {
  if (estado === 'pendiente')
    showToast('Se enviará cuando el alumno reabra la conversación.', 'info', 'Pendiente');
  if (estado === 'fallido') showToast('No se pudo entregar el mensaje.', 'error', 'Fallido');
}

/** The reply that is being written to a student. Its text stays until the platform has taken it. */
export function useRespuesta(alumnoId: number, mensajes: MensajeHilo[], onEnviada: () => void) {
  const responder = useResponder(alumnoId);
  const [texto, setTexto] = useState('');
  useSinGuardar(texto.trim() !== '');
  const sinConfirmar = useRef<Envio | null>(null);

  function enviarRespuesta() {
    if (!texto.trim() || responder.isPending) return;
    const envio = envioDe(texto.trim(), mensajes, sinConfirmar.current, uuid(Date.now(), Math.random()));
    if (!envio) return showToast('No hay clase de contexto para responder.', 'warning', 'Sin clase');
    sinConfirmar.current = null;
    // Not the callbacks of `mutate`: those say nothing once the screen has been left.
    responder.mutateAsync(envio).then(
      ({ mensaje }) => {
        setTexto('');
        avisarEntrega(mensaje.entrega_estado);
        onEnviada();
      },
      (error) => {
        if (puedeHaberLlegado(error)) sinConfirmar.current = envio;
        showToast('No se pudo enviar. Inténtalo de nuevo.', 'error', 'Error');
      },
    );
  }

  return {
    texto,
    enviando: responder.isPending,
    onTexto: (escrito: string) => setTexto(escrito.slice(0, MAX_TEXTO)),
    onEnviar: enviarRespuesta,
  };
}
