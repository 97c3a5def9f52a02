import {
  type CuerpoMovimiento,
  mensajeDeError,
  type PagoCobro,
  resultadoDesconocido,
  textoAnularCobro,
  useConfirmar,
} from '@/features/finanzas/base';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useAccionesVenta, useInvalidarVentas } from '../queries';

/** Registering and cancelling the collections of a sale. The screen places `confirmacion` once. */
export function useCobros(id: number) {
  const acciones = useAccionesVenta(id);
  const invalidar = useInvalidarVentas();
  const { pedir, hoja } = useConfirmar();

  /** Its failure is the sheet's to show. */
  async function cobrar(cuerpo: CuerpoMovimiento) {
    await acciones.cobrar.mutateAsync(cuerpo);
    showToast('Cobro registrado', 'success');
  }

  const anular = (cobroId: number) =>
    acciones.anularCobro.mutateAsync(cobroId).then(
      () => showToast('Cobro anulado', 'success'),
      (error) => {
        showToast(mensajeDeError(error), 'error', 'No se pudo anular');
        // The collection may be gone all the same.
        if (resultadoDesconocido(error)) void invalidar(id);
      },
    );

  const anularCobro = (cobro: PagoCobro) =>
    pedir({
      icono: 'x-circle',
      titulo: 'Anular el cobro',
      texto: textoAnularCobro(cobro),
      confirmar: 'Anular cobro',
      peligro: true,
      onConfirmar: () => anular(cobro.id!),
    });

  return { cobrar, anularCobro, confirmacion: hoja };
}
