import { hashKey, type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';
import { create } from 'zustand';

import { useEmpresaActiva } from '../store';

/** By company and document, what was pending when the answer was lost. Not the sheet's state: the doubt outlives its screen. */
const useDudas = create<Record<string, number | undefined>>(() => ({}));

/** The doubt that a payment of unknown outcome leaves about the document cached under `queryKey`. */
export function useDuda(queryKey: QueryKey) {
  const client = useQueryClient();
  const clave = hashKey([useEmpresaActiva(), queryKey]);
  const pendienteAntes = useDudas((dudas) => dudas[clave]);
  const consulta = useSyncExternalStore(
    (avisar) => client.getQueryCache().subscribe(avisar),
    () => (pendienteAntes === undefined ? undefined : client.getQueryState(queryKey)),
  );
  const releer = () => void client.invalidateQueries({ queryKey });

  return {
    /** Undefined while there is no doubt. */
    pendienteAntes,
    /** Only an answer takes the mark of an invalidation away, and invalidating drops a read that was under way. */
    sinReleer: consulta?.isInvalidated ?? false,
    releyendo: consulta?.fetchStatus === 'fetching',
    releer,
    anotar(pendiente: number) {
      releer();
      useDudas.setState({ [clave]: pendiente });
    },
    olvidar: () => useDudas.setState({ [clave]: undefined }),
  };
}

export type Duda = ReturnType<typeof useDuda>;
