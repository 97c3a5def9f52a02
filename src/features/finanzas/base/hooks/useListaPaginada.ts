import { hashKey, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { copiaDeOtroDia } from '../jobs/cache/copiaDeOtroDia';
import { anteriorDe } from '../rules/anteriorDe';
import { useEmpresaActiva } from '../store';

interface Opciones<Datos> {
  /** Holds the company, and the filters with their `limit`. */
  queryKey: readonly unknown[];
  queryFn: () => Promise<Datos>;
  staleTime: number;
  enabled?: boolean;
}

const sinLimite = (parte: unknown) =>
  parte && typeof parte === 'object' ? { ...parte, limit: undefined } : parte;

/**
 * The query of a list that grows by its `limit`. A longer page is another key, and a placeholder ends with the failure:
 * so the rows at hand are kept here, and `isLoadingError` beside `data` says that the longer page did not come.
 */
export function useListaPaginada<Datos>({ enabled = true, ...opciones }: Opciones<Datos>) {
  const empresa = useEmpresaActiva();
  const consulta = useQuery({
    ...opciones,
    enabled: enabled && empresa !== null,
    placeholderData: anteriorDe(empresa),
    initialData: () => copiaDeOtroDia<Datos>(opciones.queryKey)?.data,
    initialDataUpdatedAt: () => copiaDeOtroDia(opciones.queryKey)?.dataUpdatedAt,
  });
  const lista = hashKey(opciones.queryKey.map(sinLimite));
  const { data, dataUpdatedAt } = consulta;
  const [ultima, setUltima] = useState<{ lista: string; data: Datos; dataUpdatedAt: number }>();
  if (data !== undefined && !consulta.isPlaceholderData && (data !== ultima?.data || lista !== ultima.lista))
    setUltima({ lista, data, dataUpdatedAt });

  return consulta.isLoadingError && ultima?.lista === lista
    ? { ...consulta, data: ultima.data, dataUpdatedAt: ultima.dataUpdatedAt }
    : consulta;
}
