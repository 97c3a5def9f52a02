import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import {
  mensajeDeError,
  type PeticionConfirmar,
  resultadoDesconocido,
  useAvisoSalida,
  useConfirmar,
} from '@/features/finanzas/base';
import { showToast } from '@/shared/ui/feedback/showToast';

import type { Venta } from '../services/registros';

const PUEDE_QUE_YA = 'Puede que ya se haya emitido: compruébalo en Ventas antes de repetir. ';

interface Emision extends Pick<PeticionConfirmar, 'icono' | 'titulo' | 'texto'> {
  emitir: () => Promise<Venta>;
  /** The toast of a success. */
  anuncio: (venta: Venta) => string;
}

/**
 * The last step of a form that issues an invoice: the confirmation, the outcome and the way out. An issued invoice can
 * only be undone by a corrective one, so once an outcome has been unknown every question warns. `siSale` says what is
 * lost by leaving; `salida` goes to the screen's `SalirSinGuardar`.
 */
export function useEmision(conCambios: boolean, siSale: string, salir: (venta: Venta) => void) {
  const { pedir, hoja } = useConfirmar();
  const [dudosa, setDudosa] = useState(false);
  const [emitida, setEmitida] = useState<Venta | null>(null);
  const aviso = useAvisoSalida(() => conCambios && !emitida);

  // A form that was covered when its answer came leaves as soon as it is in front again.
  const delante = useIsFocused();
  const irse = useEffectEvent(salir);
  useEffect(() => {
    if (emitida && delante) irse(emitida);
  }, [emitida, delante]);

  const conDuda = (texto: string) => (dudosa ? PUEDE_QUE_YA + texto : texto);

  function confirmar({ emitir, anuncio, texto, ...peticion }: Emision) {
    pedir({
      ...peticion,
      texto: conDuda(texto),
      peligro: dudosa,
      confirmar: 'Emitir',
      onConfirmar: () =>
        emitir().then(
          (venta) => {
            setEmitida(venta);
            showToast(anuncio(venta), 'success');
          },
          (error: unknown) => {
            if (resultadoDesconocido(error)) setDudosa(true);
            showToast(mensajeDeError(error), 'error', 'No se pudo emitir');
          },
        ),
    });
  }

  return { confirmar, emitida: emitida !== null, hoja, salida: { aviso, texto: conDuda(siSale) } };
}
