/*
 * Scans pages into temporary files, shows them for acceptance and copies the accepted ones. The
 * effect owns the scanner's files: its cleanup deletes a scan's pages when another scan replaces
 * them or the step unmounts.
 */
import { useMutation } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';

import { fotoJpeg } from '@/shared/api/fotoJpeg';
import { scanDocument } from '@/shared/native-safe/document-scanner';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';

import { guardarPaginas } from '../services/paginas';
import type { PaginaCapturada, TipoDocumentoTramite } from '../types';

const SIN_ESCANER = 'Escáner no disponible en este dispositivo';
const FALLO = 'Error al escanear';

/** None when it was cancelled. */
async function escanear(tipo: TipoDocumentoTramite, maxPages: number): Promise<PaginaCapturada[]> {
  const scan = await scanDocument({ maxPages, quality: 90 }).catch(() => ({ status: 'failed' as const }));
  if (scan.status === 'cancelled') return [];
  if (scan.status !== 'done') throw new Error(scan.status === 'unavailable' ? SIN_ESCANER : FALLO);
  return scan.uris.map((uri, i) => fotoJpeg(uri, tipo, i));
}

/** The pages of a step's last scan. Accepting hands on lasting copies; the scanner's files end with the step. */
export function useEscaneo(
  tipo: TipoDocumentoTramite,
  maxPaginas: number,
  onCapturado: (tipo: TipoDocumentoTramite, paginas: PaginaCapturada[]) => void,
) {
  const [paginas, setPaginas] = useState<PaginaCapturada[]>([]);
  // The latest copy, already settled when there is none. The cleanup waits for it, or the files
  // could vanish while they are being copied.
  const copiando = useRef<Promise<unknown>>(Promise.resolve());
  useEffect(
    () => () => {
      void copiando.current.then(() => deleteTemporary(...paginas.map(({ uri }) => uri)));
    },
    [paginas],
  );

  const escaneo = useMutation({
    mutationFn: () => escanear(tipo, maxPaginas),
    // A cancelled scan gives no pages. Returning the same array keeps the effect from running its
    // cleanup, which would delete the pages still on show.
    onSuccess: (nuevas) => setPaginas((antes) => (nuevas.length > 0 ? nuevas : antes)),
  });
  const copia = useMutation({ mutationFn: guardarPaginas, onSuccess: (copias) => onCapturado(tipo, copias) });

  return {
    paginas,
    escaneando: escaneo.isPending,
    error: escaneo.error?.message,
    copiando: copia.isPending,
    sinCopiar: copia.isError,
    escanear() {
      copia.reset();
      escaneo.mutate();
    },
    aceptar() {
      // The rejection is swallowed here so that the cleanup's `then` runs after a failed copy too.
      // The failure still shows through `sinCopiar`.
      copiando.current = copia.mutateAsync(paginas).catch(() => {});
    },
  };
}
