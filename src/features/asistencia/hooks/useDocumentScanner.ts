import { useIsMutating, useMutation } from '@tanstack/react-query';

import { fotoJpeg } from '@/shared/api/fotoJpeg';
import { scanDocument } from '@/shared/native-safe/document-scanner';
import { queryClient } from '@/shared/query/queryClient';

import { asistenciaKeys } from '../queries';
import { type TipoDocumento, uploadDocumentosCurso } from '../services/documentos';

const FALLO = 'Error al escanear';

/** None when it was cancelled. */
async function escanear() {
  const scan = await scanDocument({ quality: 90 });
  if (scan.status === 'cancelled') return [];
  if (scan.status === 'unavailable') throw new Error('Este dispositivo no tiene escáner de documentos');
  // The scanner's own message is in English.
  if (scan.status === 'failed') throw new Error(FALLO);
  return scan.uris.map((uri, i) => fotoJpeg(uri, 'scan', i));
}

/** Scans pages and uploads them as a document of a course. */
export function useDocumentScanner(cursoId: number, tipo: TipoDocumento) {
  const key = asistenciaKeys.documento(cursoId, tipo);
  const escaneo = useMutation({ mutationFn: escanear });
  const subida = useMutation({
    mutationKey: key,
    async mutationFn({
      paginas,
      append,
    }: {
      paginas: Awaited<ReturnType<typeof escanear>>;
      append: boolean;
    }) {
      const { page_count } = await uploadDocumentosCurso(cursoId, paginas, tipo, append);
      const pageCount = page_count || paginas.length;
      // The next scan must add to these pages, also when the status cannot be read again.
      queryClient.setQueryData(key, { exists: true, pageCount });
      return pageCount;
    },
    // After a failure too: the pages may have arrived, and only the answer not.
    onSettled: () => void queryClient.invalidateQueries({ queryKey: key }),
  });

  return {
    scanning: escaneo.isPending,
    /** Also an upload that began before the screen was left and opened again. */
    uploading: useIsMutating({ mutationKey: key }) > 0,
    /** The document's page count, or what went wrong; null when nothing was scanned. */
    scan: (append: boolean): Promise<{ pageCount: number } | { error: string } | null> =>
      escaneo
        .mutateAsync()
        .then(async (paginas) =>
          paginas.length > 0 ? { pageCount: await subida.mutateAsync({ paginas, append }) } : null,
        )
        .catch((error: Error) => ({ error: error.message || FALLO })),
  };
}
