import { useQueryClient } from '@tanstack/react-query';

import { RECIBIDA_QUERY_KEY, useInvalidarRecibidas } from '../queries';
import {
  contabilizarRecibida,
  descartarRecibida,
  moverRecibida,
  pagarRecibida,
  patchRecibida,
  reabrirRecibida,
} from '../services/recibidas';
import type { Recibida } from '../services/registros';

/** The writes of one received invoice. Each ends once the caches have followed, and leaves its failure to the caller. */
export function useAccionesRecibida(id: number) {
  const queryClient = useQueryClient();
  const invalidar = useInvalidarRecibidas();

  async function anotar(recibida: Recibida) {
    const queryKey = RECIBIDA_QUERY_KEY(id);
    // A read that set out before the write would bring the old invoice back.
    await queryClient.cancelQueries({ queryKey });
    queryClient.setQueryData(queryKey, recibida);
    await invalidar();
    return recibida;
  }

  return {
    guardar: (cambios: object) => patchRecibida(id, cambios).then(anotar),
    contabilizar: () => contabilizarRecibida(id).then(anotar),
    reabrir: (motivo?: string) => reabrirRecibida(id, motivo).then(anotar),
    descartar: (motivo: string) => descartarRecibida(id, motivo).then(() => invalidar(id)),
    mover: (destino: string) => moverRecibida(id, destino).then(() => invalidar(id)),
    async pagar(pago: object) {
      const respuesta = await pagarRecibida(id, pago);
      await (respuesta.documento ? anotar(respuesta.documento) : invalidar(id));
      return respuesta;
    },
  };
}
