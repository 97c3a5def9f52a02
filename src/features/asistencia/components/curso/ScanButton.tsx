/*
 * Runs one scan and upload from a single button and reports how it ended. The hook does both
 * steps, and its two flags choose the label and the loading icon. The upload flag is tested first,
 * and it can be true as soon as the button mounts if an upload for the same course and type is
 * still running.
 */
import { Button } from '@/shared/ui/basics/Button';
import { useDecir } from '@/shared/ui/feedback/useDecir';

import { useDocumentScanner } from '../../hooks/useDocumentScanner';
import { INFORME, type TipoDocumento } from '../../services/documentos';

interface ScanButtonProps {
  cursoId: number;
  tipo?: TipoDocumento;
  /** The pages are added to the document; otherwise they take its place. */
  append?: boolean;
  disabled?: boolean;
  onSuccess?: (pageCount: number) => void;
}

export function ScanButton({
  cursoId,
  tipo = INFORME,
  append = false,
  disabled,
  onSuccess,
}: ScanButtonProps) {
  const { scanning, uploading, scan } = useDocumentScanner(cursoId, tipo);
  const decir = useDecir();

  // scan resolves with an error object instead of rejecting, so one await covers every outcome. A
  // null result means nothing was scanned and ends without a message; onSuccess is reached only
  // with a page count.
  async function escanear() {
    const resultado = await scan(append);
    if (!resultado) return;
    if ('error' in resultado) return decir('error', 'Error', resultado.error);
    decir('info', 'Informe escaneado', `Documento subido correctamente (${resultado.pageCount} pag.)`, 'OK');
    onSuccess?.(resultado.pageCount);
  }

  const enReposo = append ? 'Escanear mas paginas' : 'Escanear informe';
  return (
    <Button
      size="lg"
      icon="camera"
      fullWidth
      loading={scanning || uploading ? 'icon' : false}
      disabled={disabled}
      onPress={() => void escanear()}
    >
      {uploading ? 'Subiendo informe...' : scanning ? 'Escaneando...' : enReposo}
    </Button>
  );
}
