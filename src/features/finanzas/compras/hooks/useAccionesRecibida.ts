import { anotador, sociedadActiva } from '@/features/finanzas/base';

import { invalidarRecibidas } from '../queries';
import {
  contabilizarRecibida,
  descartarRecibida,
  moverRecibida,
  pagarRecibida,
  patchRecibida,
  reabrirRecibida,
} from '../services/recibidas';
import type { Recibida } from '../services/registros';

/** A write whose answer is the invoice as it now stands. */
async function escribir(peticion: Promise<Recibida>, empresa = sociedadActiva()) {
  const anotar = anotador('recibida', empresa);
  const recibida = await peticion;
  await anotar(recibida);
  void invalidarRecibidas();
  return recibida;
}

/**
 * The writes of one received invoice. The lists are loaded again behind them: on a silent line that takes minutes, and an
 * invoice that was saved would wait so long to be posted. A failure is left to the caller.
 */
export const useAccionesRecibida = (id: number) => ({
  guardar: (cambios: object) => escribir(patchRecibida(id, cambios)),
  /** `empresa` is the company in which the invoice was saved: another may be in use by now. */
  contabilizar: (empresa: string | null) => escribir(contabilizarRecibida(id, empresa), empresa),
  reabrir: (motivo?: string) => escribir(reabrirRecibida(id, motivo)),
  async descartar(motivo: string) {
    await descartarRecibida(id, motivo);
    void invalidarRecibidas(id);
  },
  async mover(destino: string) {
    await moverRecibida(id, destino);
    void invalidarRecibidas(id);
  },
  async pagar(pago: object) {
    const anotar = anotador('recibida');
    const { documento } = await pagarRecibida(id, pago);
    void invalidarRecibidas();
    // Until it is known what is left to pay, the sheet stays: the old amount could be paid again.
    await anotar(documento, id);
  },
});
