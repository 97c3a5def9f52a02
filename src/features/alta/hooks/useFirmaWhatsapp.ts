import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import { enviarWhatsapp, type PreviaWhatsapp, vistaPreviaWhatsapp } from '../services/firmas';
import { useAvisarFallo } from './useAvisarFallo';

/** The link for signing from afar: its message is shown first, and then sent. */
export function useFirmaWhatsapp(matriculaId: number) {
  const [previa, setPrevia] = useState<PreviaWhatsapp | null>(null);
  const estaDelante = useEstaDelante();
  const sigueAbierta = useSigueAbierta(previa !== null);
  const falloPrevia = useAvisarFallo('WhatsApp', 'No se pudo preparar el mensaje.');
  const falloEnvio = useAvisarFallo('WhatsApp', 'No se pudo enviar.');
  const carga = useMutation({
    mutationFn: (telefono: string | undefined) => vistaPreviaWhatsapp(matriculaId, telefono),
  });
  const envio = useMutation({
    mutationFn: (telefono: string) => enviarWhatsapp(matriculaId, telefono),
    onError: falloEnvio,
  });

  const abrirWa = (telefono?: string) =>
    carga.mutate(telefono, { onSuccess: (respuesta) => setPrevia(respuesta), onError: falloPrevia });

  function cerrar() {
    // A preview on its way would open the card again.
    carga.reset();
    setPrevia(null);
  }

  function confirmarWa() {
    if (!previa) return;
    envio.mutate(previa.telefono, {
      onSuccess() {
        // The card may have been closed, and opened again for another phone.
        if (sigueAbierta()) cerrar();
        if (estaDelante()) void avisarDialogo('WhatsApp', 'Enlace de firma enviado.');
      },
    });
  }

  return { previa, cargando: carga.isPending, enviando: envio.isPending, abrirWa, confirmarWa, cerrar };
}
