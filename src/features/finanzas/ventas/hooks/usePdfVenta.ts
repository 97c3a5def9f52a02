import { useMutation } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { type FicheroDescargado, mensajeDeError } from '@/features/finanzas/base';
import { juntar } from '@/shared/format/texto';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { sharing } from '@/shared/native-safe/sharing';
import { showToast } from '@/shared/ui/feedback/showToast';

import type { Venta } from '../services/registros';
import { descargarPdfVenta } from '../services/ventas';

export type AccionPdf = 'ver' | 'compartir';

async function ofrecer(uri: string, numero: string | null) {
  const compartido = await sharing.shareFile(uri, {
    mimeType: 'application/pdf',
    uti: 'com.adobe.pdf',
    title: juntar(' ', 'Factura', numero),
  });
  if (compartido.status === 'unavailable')
    showToast('Este dispositivo no permite compartir ficheros', 'warning');
  if (compartido.status === 'failed') showToast(mensajeDeError(compartido), 'error', 'No se pudo compartir');
}

/** The invoice's PDF, fetched once a visit. Of two taps while it is on its way, the later one decides what opens. */
export function usePdfVenta({ id, numero }: Venta) {
  const estaDelante = useEstaDelante();
  const descarga = useRef<Promise<FicheroDescargado>>(null);
  const [enVisor, setEnVisor] = useState(false);
  const [fichero, setFichero] = useState<FicheroDescargado | null>(null);

  const obtenerPdf = useMutation<FicheroDescargado, Error, AccionPdf>({
    mutationFn() {
      if (!descarga.current) descarga.current = descargarPdfVenta(id, numero);
      return descarga.current;
    },
    onSuccess: setFichero,
    onError() {
      descarga.current = null;
    },
  });
  // An Android phone refuses a second share sheet while the first is open.
  const compartir = useMutation({ mutationFn: (uri: string) => ofrecer(uri, numero) });

  function pedir(accion: AccionPdf) {
    if (compartir.isPending) return;
    obtenerPdf.mutate(accion, {
      onSuccess({ uri }) {
        if (!estaDelante()) return;
        if (accion === 'ver') setEnVisor(true);
        else compartir.mutate(uri);
      },
      onError(error) {
        if (estaDelante()) showToast(mensajeDeError(error), 'error', 'No se pudo cargar el PDF');
      },
    });
  }

  return {
    pedir,
    /** The download goes on, but opens nothing: the user has turned to something else. */
    desistir: obtenerPdf.reset,
    ocupado: obtenerPdf.isPending ? obtenerPdf.variables : null,
    /** The properties of the viewer, once there is a file. */
    visor: fichero && { ...fichero, visible: enVisor, onClose: () => setEnVisor(false) },
  };
}
