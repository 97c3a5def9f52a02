/*
 * Sends the photos of a DNI for one identity and tells the user how it ended. subirCarasDni has
 * origen pick the files, enviar hands them to enviarCaras, and fallar words both a refused answer
 * and a thrown error. estaDelante is asked once the answer is in, since the screen may go while
 * the upload runs.
 */
import { useState } from 'react';

import type { ArchivoSubida } from '@/shared/api/subir';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { avisarDialogo, confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';

import { motivoRechazo } from '../rules/motivoRechazo';
import { type CarasSubidas, uploadDni } from '../services/subidaDocumentos';
import { enviarCaras } from './enviarCaras';
import { useOrigenDni } from './useOrigenDni';

const confirmarReemplazo = () =>
  confirmar({
    title: 'Documento ya escaneado',
    text: 'Este DNI ya tiene caras escaneadas. ¿Reemplazar AMBAS caras?',
    yes: 'Reemplazar',
    danger: true,
  });

const ERROR = 'No se pudieron subir las fotos del DNI. Inténtalo de nuevo.';

/**
 * An id of null marks a face that was not stored: anverso_id 7 with reverso_id null gives the
 * second text.
 */
const textoGuardado = ({ anverso_id, reverso_id }: CarasSubidas) =>
  anverso_id !== null && reverso_id !== null
    ? 'Anverso y reverso subidos. Ya aparecen en la ficha de la web.'
    : 'Solo se ha guardado una cara; la otra queda pendiente. Ya aparece en la ficha de la web.';

/**
 * Stores the two faces of a document with an identity, from the choice of their source to the last answer. Once the
 * screen has gone, another person's may be in front: then it asks nothing and scans nothing, and only tells a failure.
 */
export function useSubirCarasDni(identidadId: number | null, nombre: string | null, alTerminar: () => void) {
  const origen = useOrigenDni();
  const estaDelante = useEstaDelante();
  const [subiendo, setSubiendo] = useState(false);

  async function fallar(fallo?: unknown) {
    const motivo = motivoRechazo(fallo);
    // The promise goes back to the caller, so the clean-up in subirCarasDni waits for the dialog.
    if (estaDelante()) return avisarDialogo('Error', motivo ?? ERROR);
    if (motivo) return showToast(motivo, 'error', nombre ?? undefined);
    showToast(nombre ? `No se pudieron subir las fotos del DNI de ${nombre}.` : ERROR, 'error');
  }

  async function enviar(identidadId: number, caras: ArchivoSubida[] | null) {
    const respuesta = await enviarCaras(caras, {
      subir: (archivos, reemplazar) =>
        uploadDni('', archivos, { identidadId, documentoTipo: 'DNI', reemplazar }),
      etiqueta: 'DNI',
      origen,
      confirmarReemplazo,
      estaDelante,
    });
    // Without an answer nothing is told and alTerminar does not run.
    if (!respuesta) return;
    if (!respuesta.ok) return fallar();
    // A success for a screen that has gone stays silent and skips alTerminar.
    if (!estaDelante()) return;
    await avisarDialogo('✅ DNI guardado', textoGuardado(respuesta), 'OK');
    alTerminar();
  }

  async function subirCarasDni() {
    if (!identidadId) return;
    setSubiendo(true);
    // The choice runs inside the same work as the upload, and catch comes before finally, so the
    // copies are discarded only after a failure has been told.
    await origen
      .mientrasSeEnvian(async () => enviar(identidadId, await origen.elegir('DNI')))
      .catch(fallar)
      .finally(() => {
        origen.descartar();
        setSubiendo(false);
      });
  }

  return { subirCarasDni, subiendo };
}
