import { useQuery } from '@tanstack/react-query';

import { useAuthStore } from '@/shared/session/useAuthStore';

import { useContextoTrabajoStore } from '../contextoTrabajo';
import { centroVigente, nombreCentro } from '../rules/centros';
import { getCentros } from '../services/centros';

/** The centres that the profile reaches, and the one in use: none means all of them. */
export function useCentrosPerfil() {
  const identidadId = useAuthStore(({ identidadActiva }) => identidadActiva?.id ?? 0);
  const guardado = useContextoTrabajoStore(({ porIdentidad }) => porIdentidad[identidadId] ?? null);
  const elegir = useContextoTrabajoStore((contexto) => contexto.elegir);
  // Signing out empties the cache below a home that is still drawn.
  const enabled = useAuthStore(({ user }) => user !== null);
  const { data, isError, refetch } = useQuery({
    queryKey: ['inicio', 'centros', identidadId],
    queryFn: () => getCentros(),
    staleTime: 600_000,
    enabled,
  });
  const centros = data?.centros ?? [];
  const centroId = centroVigente(guardado, centros);
  const centro = centros.find(({ id_centro }) => id_centro === centroId);
  return {
    centros,
    centroId,
    centroNombre: centro ? nombreCentro(centro) : null,
    listo: data !== undefined,
    /** There is no list, and none is on its way. */
    fallo: isError && data === undefined,
    refetch,
    elegir: (id: number | null) => elegir(identidadId, id),
  };
}
