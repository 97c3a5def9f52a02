/*
 * Each download's outcome is filed under its document. Success replaces that document's gap text
 * and clears its error, while failure replaces only the error, so earlier gaps and an already open
 * viewer stay as they were. The merges start from the latest state, which keeps the other
 * documents' entries.
 */
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';

import type { DocRevision } from '../../rules/firma/envios';
import { textoErrorBorrador, textoHuecos } from '../../rules/firma/textos';
import { descargarBorrador } from '../../jobs/borradores';
import type { DocFirma } from '../../services/tramites';

type PorDocumento = Partial<Record<DocFirma, string | null>>;

/** Fetches the documents' drafts for the viewer, one at a time, and keeps what each lacked or why it did not come. */
export function useBorradoresFirma(tramiteId: number) {
  const [visor, setVisor] = useState<{ titulo: string; uri: string } | null>(null);
  const [huecos, setHuecos] = useState<PorDocumento>({});
  const [errores, setErrores] = useState<PorDocumento>({});
  const estaDelante = useEstaDelante();

  const descarga = useMutation({
    mutationFn: ({ doc }: DocRevision) => descargarBorrador(tramiteId, doc),
    onSuccess(borrador, { doc, titulo }) {
      setHuecos((antes) => ({ ...antes, [doc]: textoHuecos(borrador.huecos) }));
      setErrores((antes) => ({ ...antes, [doc]: null }));
      // `estaDelante` is asked when the download ends, not when it was requested. If it then says
      // no, the gaps are still recorded but the viewer does not open.
      if (estaDelante()) setVisor({ titulo, uri: borrador.uri });
    },
    onError: (error, { doc }) =>
      setErrores((antes) => ({ ...antes, [doc]: textoErrorBorrador(error.message) })),
  });

  return {
    visor,
    huecos,
    errores,
    descargando: descarga.isPending ? descarga.variables.doc : null,
    verBorrador: (documento: DocRevision) => descarga.mutate(documento),
    cerrarVisor: () => setVisor(null),
  };
}

export type BorradoresFirma = ReturnType<typeof useBorradoresFirma>;
