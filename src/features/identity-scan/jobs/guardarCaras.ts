import { worksForFormerPerson } from '@/shared/api/formerPerson';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { avisarDialogo, preguntar } from '@/shared/ui/feedback/dialogos';

import { uploadIdentidadDocumento } from '../services/documentService';
import type { CarasDocumento } from './escanearDocumento';

interface Envio {
  numero: string;
  /** The kind of document, as the platform is to file it. */
  tipo: string;
  caras: CarasDocumento;
  /** Stores the identity that the faces hang on. It goes first, and again with each new try until it has succeeded. */
  antes?: () => Promise<unknown>;
  /** Whether the screen that took the photos is still there. Once it is gone, a failure is only told. */
  sigueDelante: () => boolean;
}

const TITULO = 'Fotos del documento';

const salioBien = (trabajo: Promise<unknown>) =>
  trabajo.then(
    () => true,
    () => false,
  );

async function quiereReintentar({ numero, sigueDelante }: Envio) {
  const text = `No se pudieron subir las fotos del documento ${numero}.`;
  if (!sigueDelante()) {
    if (!worksForFormerPerson()) await avisarDialogo(TITULO, text);
    return false;
  }
  const respuesta = await preguntar({
    title: TITULO,
    text,
    buttons: [
      { key: 'descartar', text: 'Descartar', style: 'destructive' },
      { key: 'reintentar', text: 'Reintentar' },
    ],
    dismissable: false,
  });
  return respuesta === 'reintentar';
}

/**
 * Uploads the photographed faces of a document, front first, and offers another try for those that failed. Gives
 * whether all were stored. The files are deleted once they are stored or given up.
 */
export async function guardarCaras(envio: Envio): Promise<boolean> {
  const { numero, tipo, caras, antes } = envio;
  const faltan = new Set(['anverso', 'reverso'] as const);
  let hayIdentidad = false;
  do {
    if (antes && !hayIdentidad) hayIdentidad = await salioBien(antes());
    for (const cara of faltan) {
      const uri = caras[cara];
      if (!uri || (await salioBien(uploadIdentidadDocumento(numero, cara, uri, tipo)))) faltan.delete(cara);
    }
  } while (faltan.size > 0 && (await quiereReintentar(envio)));
  deleteTemporary(caras.anverso, caras.reverso);
  return faltan.size === 0;
}
