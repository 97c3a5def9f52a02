/*
 * Wraps the sending of a signature in a mutation whose state the signing screen reads, and tells
 * the receiver how it went.
 */
import { useMutation } from '@tanstack/react-query';

import { errorField } from '@/shared/api/ApiError';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import { firmarRecibo } from '../services/firma';

/** Sends the receiver's signature. It speaks in dialogs alone: outside the signed-in screens nobody draws toasts. */
export function useFirmarRecibo(token: string, onCerrar: () => void) {
  const estaDelante = useEstaDelante();

  async function agradecer() {
    if (!estaDelante()) return;
    await avisarDialogo('Firma registrada', 'El recibo ha sido firmado correctamente. Gracias.', 'Cerrar');
    // Asked again because the dialog may stay open for long, and the screen can change meanwhile.
    if (estaDelante()) onCerrar();
  }

  return useMutation({
    mutationFn: (firma: string) => firmarRecibo(token, firma),
    // Not returned, so the mutation turns successful without waiting for the dialog to be closed.
    onSuccess: () => void agradecer(),
    onError: (error) =>
      void avisarDialogo('Error', errorField(error, 'message') ?? 'No se pudo registrar la firma'),
  });
}
