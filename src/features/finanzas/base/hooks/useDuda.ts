import { hashKey, type QueryKey, useIsMutating, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';

import { anotarDuda, olvidarDuda, useDudas } from '../jobs/cache/dudas';
import { useEmpresaActiva } from '../store';

/** The doubt that a payment of unknown outcome leaves about the document cached under `queryKey`. */
export function useDuda(queryKey: QueryKey) {
  const client = useQueryClient();
  const clave = hashKey([useEmpresaActiva(), queryKey]);
  const mutationKey = ['pago-o-cobro', clave];
  const enCamino = useIsMutating({ mutationKey }) > 0;
  const anotado = useDudas(({ pendientes }): number | undefined => pendientes[clave]);
  const pendienteAntes = enCamino ? undefined : anotado;
  const consulta = useSyncExternalStore(
    (avisar) => client.getQueryCache().subscribe(avisar),
    () => (pendienteAntes === undefined ? undefined : client.getQueryState(queryKey)),
  );
  const releer = () => void client.invalidateQueries({ queryKey });

  // An app that was closed while it waited for the answer has left the old document in the cache.
  const releerSiHayDuda = useEffectEvent(() => {
    if (pendienteAntes !== undefined) releer();
  });
  useEffect(() => releerSiHayDuda(), [clave]);

  return {
    /** Of the document's payments. */
    mutationKey,
    /** One of them waits for its answer, perhaps from a screen that has been left. */
    enCamino,
    /** Undefined while there is no doubt. */
    pendienteAntes,
    /** Only an answer takes the mark of an invalidation away, and invalidating drops a read that was under way. */
    sinReleer: consulta?.isInvalidated ?? false,
    releyendo: consulta?.fetchStatus === 'fetching',
    releer,
    /** Called before a payment leaves: it is in doubt until its answer says otherwise. */
    anotar: (pendiente: number) => anotarDuda(clave, pendiente),
    olvidar: () => olvidarDuda(clave),
  };
}

export type Duda = ReturnType<typeof useDuda>;
