import { useRef, useState } from 'react';

import { errorField } from '@/shared/api/ApiError';
import { fotoJpeg } from '@/shared/api/fotoJpeg';
import type { ArchivoSubida } from '@/shared/api/subir';
import { scanDocument } from '@/shared/native-safe/document-scanner';

import {
  type DocumentoSubido,
  MAX_PAGINAS_ESCANEO,
  type OpcionesPaginas,
  uploadDocumentoContacto,
} from '../services/subidaDocumentos';
import { type Temporales, useTemporales } from './useTemporales';

interface EstadoEscaneo {
  /** The scanner is open. */
  scanning: boolean;
  uploading: boolean;
  /** The last failure, for the screen to show. */
  error: string | null;
  /** The pages of the last capture, waiting to be sent. */
  paginas: ArchivoSubida[];
  /** The last document that was stored. */
  ultimo: DocumentoSubido | null;
}

const SIN_ESCANEAR: EstadoEscaneo = {
  scanning: false,
  uploading: false,
  error: null,
  paginas: [],
  ultimo: null,
};

async function escanear(maxPages: number): Promise<string[]> {
  const scan = await scanDocument({ maxPages, quality: 90 });
  if (scan.status === 'done') return scan.uris;
  if (scan.status === 'cancelled') return [];
  if (scan.status === 'unavailable' || /module|native|null/i.test(scan.message))
    throw new Error('Escáner no disponible en este dispositivo');
  throw new Error(scan.message || 'Error al escanear');
}

/** Scans pages with the phone's scanner and keeps them until they are sent or dropped. */
export function useEscaneo(temporales: Temporales, alFallar?: (mensaje: string) => void) {
  const [estado, setEstado] = useState(SIN_ESCANEAR);
  /** As `estado` has them, but at once: a capture and an upload may follow each other in one go. */
  const paginas = useRef<ArchivoSubida[]>([]);
  const subiendo = useRef(false);
  const cambiar = (cambio: Partial<EstadoEscaneo>) => setEstado((antes) => ({ ...antes, ...cambio }));

  function retener(nuevas: ArchivoSubida[]) {
    paginas.current = nuevas;
    cambiar({ paginas: nuevas });
  }

  async function capturar(maxPaginas = MAX_PAGINAS_ESCANEO): Promise<ArchivoSubida[]> {
    cambiar({ error: null, scanning: true });
    const uris = await escanear(maxPaginas).catch(({ message }: Error) => {
      cambiar({ error: message });
      alFallar?.(message);
      return [];
    });
    cambiar({ scanning: false });
    temporales.guardar(...uris);
    const nuevas = uris.map((uri, i) => fotoJpeg(uri, 'scan', i));
    if (nuevas.length > 0) retener(nuevas);
    return nuevas;
  }

  /** Null when there was nothing to send, or when it failed: then the pages are kept for another try. */
  async function subir(contactoId: number, opciones?: OpcionesPaginas): Promise<DocumentoSubido | null> {
    const enviadas = paginas.current;
    if (enviadas.length === 0 || subiendo.current) return null;
    subiendo.current = true;
    cambiar({ error: null, uploading: true });
    let ultimo: DocumentoSubido | null = null;
    try {
      ultimo = await temporales.mientras(() => uploadDocumentoContacto(contactoId, enviadas, opciones));
      cambiar({ ultimo });
      retener([]);
      temporales.borrar();
    } catch (fallo) {
      const motivo = errorField(fallo, 'mensaje', 'message') || (fallo as Error).message;
      cambiar({ error: motivo || 'Error al subir el documento' });
    }
    subiendo.current = false;
    cambiar({ uploading: false });
    return ultimo;
  }

  function descartar() {
    retener([]);
    cambiar({ error: null });
    temporales.borrar();
  }

  return { ...estado, capturar, subir, descartar };
}

export const useEscaneoContacto = () => useEscaneo(useTemporales());
