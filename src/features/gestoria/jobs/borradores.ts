import { ENV } from '@/shared/api/env';
import { path } from '@/shared/api/path';
import { descargarConSesion } from '@/shared/session/descargarConSesion';

import { type DocFirma, fetchTramiteDetalle } from '../services/tramites';

/** Below the cache folder. */
const DIR_BORRADORES = 'borradores-tramite/';

function codigoDe(cuerpo: string) {
  try {
    const { error } = JSON.parse(cuerpo) as { error?: unknown };
    return typeof error === 'string' ? error : null;
  } catch {
    return null;
  }
}

/**
 * The PDF of a document as it would go out to be signed, and the fields that the platform left blank in it. A refusal
 * rejects with the platform's code as its message.
 */
export async function descargarBorrador(tramiteId: number, doc: DocFirma) {
  const descarga = await descargarConSesion(
    ENV.API_BASE_URL + path`/mobile/gestoria/tramites/${tramiteId}/borrador/${doc}`,
    'cache',
    `${DIR_BORRADORES}${doc}_${tramiteId}_${Date.now()}.pdf`,
    { renovar: () => fetchTramiteDetalle(tramiteId) },
  );
  if (descarga.status === 'refused')
    throw new Error(codigoDe(descarga.text) ?? `error_${descarga.httpStatus}`);
  if (descarga.status !== 'done') throw new Error(descarga.status);
  const huecos = (descarga.headers['x-contrato-huecos'] ?? '').split(',').filter(Boolean);
  return { uri: descarga.uri, huecos };
}
