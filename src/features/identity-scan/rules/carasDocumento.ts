import { isApiError } from '@/shared/api/ApiError';
import type { ArchivoSubida } from '@/shared/api/subir';

export const MAX_BYTES_DNI = 10 * 1024 * 1024;
export const MENSAJE_CARAS_NO_DISTINGUIDAS = 'No he distinguido las dos caras; hazle dos fotos';

/** Where the faces of a document may come from. */
export type OrigenCaras = 'chip' | 'camara' | 'galeria' | 'pdf' | 'archivos';

/** The fields of the form that carries one picture of both faces, or one of each. */
export function camposDeEnvio(archivos: ArchivoSubida[]): Record<string, ArchivoSubida> {
  const [primero, segundo] = archivos;
  if (archivos.length === 1) return { imagen: primero! };
  if (archivos.length === 2) return { anverso: primero!, reverso: segundo! };
  throw new Error('El DNI se manda con 1 o 2 imágenes');
}

/** The platform did not find both faces in the one picture it got. */
export const esCarasNoDistinguidas = (fallo: unknown): boolean =>
  isApiError(fallo) && fallo.status === 422 && fallo.body.error === 'caras_no_distinguidas';

/** The faces of this document are stored already: the person decides whether to replace them. */
export const esDniYaEscaneado = (fallo: unknown): boolean =>
  isApiError(fallo) &&
  fallo.status === 409 &&
  [fallo.body.error, fallo.body.code].includes('dni_ya_escaneado');

interface Dispositivo {
  tipo: string;
  nfcSoportado: boolean;
  pdfEnBinario: boolean;
  android: boolean;
}

/** The sources to offer, in their order. */
export function opcionesOrigen({ tipo, nfcSoportado, pdfEnBinario, android }: Dispositivo): OrigenCaras[] {
  const chip: OrigenCaras[] = tipo === 'DNI' && nfcSoportado ? ['chip'] : [];
  const archivos: OrigenCaras[] = pdfEnBinario ? ['pdf'] : android ? ['archivos'] : [];
  return [...chip, 'camara', 'galeria', ...archivos];
}

/** Whether a probe finds what it looks for. */
export function pdfDisponible(sonda: () => unknown): boolean {
  try {
    return Boolean(sonda());
  } catch {
    return false;
  }
}
