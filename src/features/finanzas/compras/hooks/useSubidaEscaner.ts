/*
 * Uploads what the scanner captured and turns each outcome into a toast, a question or a change of
 * route. A conflict is kept in `pregunta` together with its files, so that `decidir` can send them
 * again or release them. The invoice's review opens only if this screen is still in front when the
 * upload ends.
 */
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';

import { FINANCE_BANDEJA, rutaRevision } from '@/features/finanzas/base';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { NO_SE_PUDO_GUARDAR } from '@/shared/offline/result';
import { showToast } from '@/shared/ui/feedback/showToast';

import type { Conflicto } from '../rules/captura/resultadoSubida';
import { contarConflicto, contarSubida, type Subida } from '../jobs/captura/avisos';
import { soltar } from '../jobs/captura/capturar';
import { type Envio, subirAhora } from '../jobs/captura/subirAhora';
import { useCambioDeSociedad } from './useCambioDeSociedad';

export type Decision = 'abrir' | 'alli' | 'aqui' | 'cancelar';

export interface Pregunta extends Envio {
  conflicto: Conflicto;
}

/**
 * A final full stop is cut from the message because the template adds one: "Falló." and "Falló"
 * both give "Falló. La factura se guardó...".
 */
const textoEnCola = (mensaje?: string) =>
  mensaje
    ? `${mensaje.replace(/\.$/, '')}. La factura se guardó y se reintentará sola.`
    : 'Sin conexión: la factura se guardó y se subirá sola cuando vuelva la red.';

/** The scanner's upload and where it leads. Once the screen is left, its end is only told. */
export function useSubidaEscaner() {
  const router = useRouter();
  const estaDelante = useEstaDelante();
  const { sociedadDe, cambiarA, cambiarYAvisar } = useCambioDeSociedad();
  const [subiendo, setSubiendo] = useState(false);
  const [pregunta, setPregunta] = useState<Pregunta | null>(null);
  // The question answered last. Two quick taps may both see the same `pregunta` before the next
  // render, and this ref lets only the first through. A new conflict is a new object, so it can be
  // answered again.
  const decidida = useRef<Pregunta | null>(null);

  function revisar(subida: Subida) {
    const { facturaId, empresa } = subida;
    // Without an id, with the screen left or with a company that sociedadDe does not find, the
    // upload is only told as being in the inbox.
    if (facturaId === null || !estaDelante() || !sociedadDe(empresa)) return contarSubida(subida, false);
    // The company is switched before the route changes, and what cambiarA returns serves as the
    // toast's title.
    contarSubida(subida, true, cambiarA(empresa));
    router.replace(rutaRevision(facturaId));
  }

  async function subirCaptura(envio: Envio) {
    setSubiendo(true);
    const desenlace = await subirAhora(envio, estaDelante);
    setSubiendo(false);
    switch (desenlace.tipo) {
      case 'subida':
        return revisar(desenlace);
      case 'conflicto':
        return setPregunta({ ...envio, conflicto: desenlace.conflicto });
      case 'conflictoEnCola':
        return contarConflicto();
      case 'rechazada':
        return showToast(desenlace.mensaje, 'error', 'No se pudo registrar');
      case 'sinGuardar':
        return showToast(NO_SE_PUDO_GUARDAR, 'error');
      case 'enCola':
        showToast(textoEnCola(desenlace.mensaje), 'info', 'En cola');
        // An inbox that opened the scanner is the one to come back to.
        if (estaDelante()) router.dismissTo(FINANCE_BANDEJA);
    }
  }

  function decidir(decision: Decision) {
    if (!pregunta || decidida.current === pregunta) return;
    decidida.current = pregunta;
    setPregunta(null);
    const { ficheros, empresa, conflicto } = pregunta;
    const sugerida = conflicto.empresa_sugerida?.codigo;
    if (decision === 'aqui') return void subirCaptura({ ficheros, empresa, forzar: true });
    // A move to the suggested company is sent without `forzar`. If none was suggested, this choice
    // falls through and ends like a cancel.
    if (decision === 'alli' && sugerida) return void subirCaptura({ ficheros, empresa: sugerida });
    // Both uploads return above because they still need the temporary files; from here on nobody
    // does.
    soltar(ficheros);
    if (decision !== 'abrir' || conflicto.factura_id === null) return;
    cambiarYAvisar(empresa);
    router.replace(rutaRevision(conflicto.factura_id));
  }

  return { subirCaptura, subiendo, pregunta, decidir, sociedadDe };
}
