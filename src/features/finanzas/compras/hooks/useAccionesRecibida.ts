import { anotador, resultadoDesconocido, sociedadActiva } from '@/features/finanzas/base';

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
  return recibida;
}

function releerListas(recibida: Recibida) {
  void invalidarRecibidas();
  return recibida;
}

/**
 * The writes of one received invoice. The lists are loaded again behind them, which on a silent line takes minutes. A
 * failure is left to the caller.
 */
export function useAccionesRecibida(id: number) {
  /** A write that was refused, or may have arrived, leaves another invoice behind than the one on screen. */
  const releer = (error: unknown): never => {
    void invalidarRecibidas(id);
    throw error;
  };

  return {
    /** Leaves the lists to the caller: a posting that follows would wait behind them. */
    guardar: (cambios: object) =>
      escribir(patchRecibida(id, cambios)).catch((error: unknown) => {
        // The same save can simply go out again, and need not wait for a dead line.
        if (resultadoDesconocido(error)) throw error;
        return releer(error);
      }),
    /** `empresa` is the company in which the invoice was saved: another may be in use by now. */
    contabilizar: (empresa: string | null) =>
      escribir(contabilizarRecibida(id, empresa), empresa).then(releerListas, releer),
    reabrir: (motivo?: string) => escribir(reabrirRecibida(id, motivo)).then(releerListas, releer),
    async descartar(motivo: string) {
      await descartarRecibida(id, motivo).catch(releer);
      void invalidarRecibidas(id);
    },
    async mover(destino: string) {
      await moverRecibida(id, destino).catch(releer);
      void invalidarRecibidas(id);
    },
    async pagar(pago: object) {
      const anotar = anotador('recibida');
      const { documento } = await pagarRecibida(id, pago);
      void invalidarRecibidas();
      // Until it is known what is left to pay, the sheet stays: the old amount could be paid again.
      await anotar(documento, id);
    },
  };
}
