/*
 * Carries one student's signature from the pad to its delivery and then moves the screen on.
 * enviarFirma drives fase from 'libre' through 'enviando' to 'guardada', or back to 'libre' when
 * the signature was refused or could not be stored.
 */
import { useState } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { NO_SE_PUDO_GUARDAR } from '@/shared/offline/result';
import { showToast } from '@/shared/ui/feedback/showToast';

import { textoFalloAsistencia } from '../rules/fallos';
import { avisarSaldo, entregarFirmaClase } from '../jobs/firmas/colaClases';

/** Long enough to see that the signature was taken. */
const VOLVER_MS = 800;

interface Salidas {
  volver(): void;
  firmarProfesor(): void;
}

/** Sends a student's signature, tells what became of it and leads on. */
export function useRegistrarAsistencia(claseId: number, alumnoNombre: string | null, salidas: Salidas) {
  const estaDelante = useEstaDelante();
  const [fase, setFase] = useState<'libre' | 'enviando' | 'guardada'>('libre');

  async function enviarFirma(firma: string) {
    setFase('enviando');
    const entrega = await entregarFirmaClase(claseId, alumnoNombre, firma);
    if (entrega.tipo === 'rechazada' || entrega.tipo === 'sin-guardar') {
      setFase('libre');
      const texto = entrega.tipo === 'rechazada' ? textoFalloAsistencia(entrega.error) : NO_SE_PUDO_GUARDAR;
      return showToast(texto, 'error', 'Error');
    }

    // A queued signature counts as stored too; from here on this call does not put fase back to
    // 'libre'.
    setFase('guardada');
    const respuesta = entrega.tipo === 'enviada' ? entrega.respuesta : undefined;
    if (entrega.tipo === 'en-cola')
      showToast(
        'Sin conexión — la firma se enviará automáticamente al recuperar red',
        'warning',
        'Firma guardada en el dispositivo',
      );
    else if (respuesta?.warning) avisarSaldo();
    else showToast('La firma quedó guardada.', 'success', 'Asistencia firmada');

    // A queued signature has no answer, so it takes this branch and goes back after the delay.
    // estaDelante is asked when the timer fires, since the screen may have been left in those 800
    // ms.
    if (respuesta?.siguiente_paso !== 'firma_profesor')
      setTimeout(() => estaDelante() && salidas.volver(), VOLVER_MS);
    else if (estaDelante()) salidas.firmarProfesor();
  }

  return { fase, enviarFirma };
}
