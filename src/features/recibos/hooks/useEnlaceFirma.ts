import { useRef } from 'react';

import { WEB_URL } from '@/shared/api/env';
import { inAppBrowser } from '@/shared/native-safe/in-app-browser';
import { sharing } from '@/shared/native-safe/sharing';
import { KovriColors } from '@/shared/ui/theme/KovriColors';

import { invalidarRecibos, recargarRecibo } from '../queries';
import type { Recibo } from '../services/recibos';

const DOBLE_TOQUE_MS = 800;

const enlaceDe = ({ token_firma }: Recibo) => `${WEB_URL}/firma/${token_firma}`;

/** Hands a receipt's link to its receiver: on this phone, or by another app. */
export function useEnlaceFirma(id: string) {
  // Android answers before its window is up, so nothing is running yet that could hold a second tap back.
  const tocado = useRef({ abrir: 0, compartir: 0 });
  function esSegundoToque(boton: 'abrir' | 'compartir') {
    const antes = tocado.current[boton];
    tocado.current[boton] = Date.now();
    return tocado.current[boton] - antes < DOBLE_TOQUE_MS;
  }

  return {
    async handleOpenFirmaLink(recibo: Recibo) {
      if (esSegundoToque('abrir')) return;
      await inAppBrowser.open(enlaceDe(recibo), KovriColors.blue);
      await recargarRecibo(id);
      invalidarRecibos();
    },
    handleShareFirmaLink(recibo: Recibo) {
      if (esSegundoToque('compartir')) return;
      const enlace = enlaceDe(recibo);
      void sharing.shareText(`Enlace para firmar el recibo ${recibo.numero_recibo}: ${enlace}`, enlace);
    },
  };
}
