import type { ArchivoSubida } from '@/shared/api/subir';
import { showToast } from '@/shared/ui/feedback/showToast';

import {
  esCarasNoDistinguidas,
  esDniYaEscaneado,
  MENSAJE_CARAS_NO_DISTINGUIDAS,
} from '../rules/carasDocumento';
import type { CarasSubidas } from '../services/subidaDocumentos';
import type { useOrigenDni } from './useOrigenDni';

interface Envio {
  subir: (caras: ArchivoSubida[], reemplazar: boolean) => Promise<CarasSubidas>;
  /** The document's word in titles. */
  etiqueta: string;
  /** Where the faces came from: it takes them again. */
  origen: Pick<ReturnType<typeof useOrigenDni>, 'camara' | 'descartar'>;
  /** Replacing has been agreed already. */
  reemplazar?: boolean;
  confirmarReemplazo: () => Promise<boolean>;
  estaDelante: () => boolean;
}

/**
 * Sends the faces of a document until the platform takes them: with new photos when it cannot tell them apart, and
 * over former ones once that is agreed. Null when the person gives up. Rejects with any other failure, and with these
 * two as well once the screen has gone: another person's may be in front by then.
 */
export async function enviarCaras(
  elegidas: ArchivoSubida[] | null,
  envio: Envio,
): Promise<CarasSubidas | null> {
  const { subir, etiqueta, origen, confirmarReemplazo, estaDelante } = envio;
  let { reemplazar = false } = envio;
  let caras = elegidas;
  while (caras) {
    try {
      return await subir(caras, reemplazar);
    } catch (fallo) {
      if (!estaDelante()) throw fallo;
      if (esCarasNoDistinguidas(fallo)) {
        showToast(MENSAJE_CARAS_NO_DISTINGUIDAS, 'warning', etiqueta);
        origen.descartar();
        caras = await origen.camara(etiqueta);
      } else if (esDniYaEscaneado(fallo) && !reemplazar) {
        if (!(await confirmarReemplazo())) return null;
        reemplazar = true;
      } else throw fallo;
    }
  }
  return null;
}
