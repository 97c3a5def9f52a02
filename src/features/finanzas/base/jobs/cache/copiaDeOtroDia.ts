import { hashKey } from '@tanstack/react-query';

import { isRefusal } from '@/shared/api/ApiError';
import { hoyMadrid } from '@/shared/format/diasContables';
import { queryClient } from '@/shared/query/queryClient';

const finDe = (parte: unknown) => (parte as { hasta?: string } | null)?.hasta;
const sinFin = (parte: unknown) => (finDe(parte) ? { ...(parte as object), hasta: undefined } : parte);

/**
 * A period that runs until today has another key every day. This finds the newest answer to the same list from a day
 * before, whose range had not ended when it was read: without coverage it is all there is.
 */
export function copiaDeOtroDia<Datos>(queryKey: readonly unknown[]) {
  const hoy = hoyMadrid();
  if (queryKey.map(finDe).find(Boolean) !== hoy) return undefined;
  const lista = hashKey(queryKey.map(sinFin));
  const [copia] = queryClient
    .getQueryCache()
    .findAll({ queryKey: queryKey.slice(0, 3) })
    .filter(({ queryKey: otra, state }) => {
      if (state.data === undefined || isRefusal(state.error) || hashKey(otra.map(sinFin)) !== lista)
        return false;
      const fin = otra.map(finDe).find(Boolean) ?? '';
      return hoyMadrid(new Date(state.dataUpdatedAt)) <= fin && fin < hoy;
    })
    .map(({ state }) => state)
    .sort((a, b) => b.dataUpdatedAt - a.dataUpdatedAt);
  return copia && { data: copia.data as Datos, dataUpdatedAt: copia.dataUpdatedAt };
}
