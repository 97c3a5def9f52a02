/*
 * Takes a photo, has it checked and keeps the result for the view. A match is handed over after a
 * pause, while any other result stays until reintentar clears it. Failures end in a dialog and
 * leave the result as it was.
 */
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';

import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import type { Camera } from '@/shared/native-safe/camera';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import { type ResultadoVerificacion, textoDeFallo } from '../rules/verificacion';

/** Long enough to read that it matched. */
const ENTREGA_MS = 1000;

export interface Verificador {
  verifyFace: (photoUri: string) => Promise<ResultadoVerificacion>;
  onVerified: (resultado: ResultadoVerificacion) => void;
}

/** From the shutter to a result. Once its view is gone it tells nothing and hands nothing over. */
export function useCapturaFacial(camara: RefObject<Camera | null>, { verifyFace, onVerified }: Verificador) {
  const sigueAbierta = useSigueAbierta(true);
  // A ref, because it changes at once: a second tap before the next render would still see the old
  // capturando.
  const enCurso = useRef(false);
  const [capturando, setCapturando] = useState(false);
  const [resultado, setResultado] = useState<ResultadoVerificacion | null>(null);

  // Lets the timer call the latest onVerified without being a dependency, so a new callback on
  // each render does not restart the wait.
  const entregar = useEffectEvent(onVerified);
  useEffect(() => {
    if (!resultado?.match) return;
    const espera = setTimeout(() => entregar(resultado), ENTREGA_MS);
    // Leaving the view or clearing the result within the pause cancels the handover.
    return () => clearTimeout(espera);
  }, [resultado]);

  function avisar(titulo: string, texto: string) {
    if (sigueAbierta()) void avisarDialogo(titulo, texto);
  }

  async function capturar() {
    if (!camara.current || enCurso.current) return;
    enCurso.current = true;
    setCapturando(true);
    // A failed shot becomes null, so the lines that release the lock are still reached.
    const foto = await camara.current.takePhoto({ quality: 0.8, quiet: true }).catch(() => null);
    if (!foto) avisar('Error', 'No se pudo capturar la foto');
    else if (sigueAbierta())
      await verifyFace(foto.uri).then(setResultado, (fallo) =>
        avisar('Error de verificacion', textoDeFallo(fallo)),
      );
    // Only after the check has settled, since verifyFace works from this file.
    deleteTemporary(foto?.uri);
    enCurso.current = false;
    setCapturando(false);
  }

  return { capturando, resultado, capturar, reintentar: () => setResultado(null) };
}
