import { useQuery, useQueryClient } from '@tanstack/react-query';

import { conToken, useAulaAcceso } from '@/features/aula/base';

import type { TestPedido } from '../rules/parametros';
import { cargarTest } from '../jobs/abrirTest';
import type { Apertura } from '../jobs/envio';
import { precargarFotos } from '../jobs/precargarFotos';

/**
 * Loads the test that the player was opened for, once: neither a renewed student token nor anything else that
 * refreshes content puts other questions under a running attempt.
 */
export function useTest(pedido: TestPedido, { uuid }: Apertura) {
  const client = useQueryClient();
  const acceso = useAulaAcceso();
  const test = useQuery({
    queryKey: ['aula', 'test', uuid],
    queryFn: async () => {
      const test = await cargarTest(pedido, conToken(client));
      precargarFotos(test.preguntas.map(({ imagen }) => imagen));
      return test;
    },
    enabled: Boolean(acceso.data?.token) && (pedido.clase === 'evaluacion' || pedido.categoria !== null),
    staleTime: 'static',
    gcTime: 0,
    retry: false,
  });
  const fallida = acceso.data ? test : acceso;
  return {
    test: test.data,
    error: fallida.isFetching ? null : fallida.error,
    reintentar: () => void fallida.refetch(),
  };
}
