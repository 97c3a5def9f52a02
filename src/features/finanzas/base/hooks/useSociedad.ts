import { type QueryFunctionContext, useQuery } from '@tanstack/react-query';
import { useLayoutEffect } from 'react';

import { useAuthStore } from '@/shared/session/useAuthStore';

import { claveFinance } from '../jobs/cache/grupos';
import { estadoDeError } from '../rules/errores';
import { sociedadVigente } from '../rules/sociedadVigente';
import { getSociedades, type Sociedad } from '../services/sociedades';
import { useEmpresaActiva, useSociedadStore } from '../store';

export const SOCIEDADES_QUERY_KEY = (identidadId: number) => claveFinance('sociedades', identidadId);

const NINGUNA: Sociedad[] = [];

/** A list outlives a failed reload, but not a 403: no later lack of coverage may bring it back. */
const cargarSociedades = ({ client, queryKey }: QueryFunctionContext) =>
  getSociedades().catch((error: unknown) => {
    if (estadoDeError(error) === 403)
      client.getQueryCache().find({ queryKey })?.setState({ data: undefined });
    throw error;
  });

/** The company in force, and what the profile may do in it. */
export function useSociedad() {
  const identidadId = useAuthStore((state) => state.identidadActiva?.id ?? 0);
  const recordada = useEmpresaActiva();
  const recordar = useSociedadStore((state) => state.elegir);
  const { data, error, isPending, dataUpdatedAt, refetch } = useQuery({
    queryKey: SOCIEDADES_QUERY_KEY(identidadId),
    queryFn: cargarSociedades,
    enabled: identidadId > 0,
    staleTime: 600_000,
  });
  const sociedades = data ?? NINGUNA;
  const sociedad = sociedadVigente(recordada, sociedades);

  // Requests name the remembered company, so it has to be the one in force before a screen's queries begin.
  const codigo = sociedad?.codigo;
  useLayoutEffect(() => {
    if (identidadId > 0 && codigo && codigo !== recordada) recordar(identidadId, codigo);
  }, [identidadId, codigo, recordada, recordar]);

  return {
    sociedades,
    sociedad,
    elegir(otra: string) {
      if (sociedades.some((una) => una.codigo === otra)) recordar(identidadId, otra);
    },
    puedeEscribir: sociedad?.puede_escribir ?? false,
    puedeFacturar: sociedad?.puede_facturar ?? false,
    emisora: sociedad?.emisora ?? null,
    listo: data !== undefined,
    cargando: isPending,
    error,
    dataUpdatedAt,
    recargar: refetch,
  };
}
