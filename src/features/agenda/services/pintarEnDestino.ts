import { queryClient } from '@/shared/query/queryClient';

import { AGENDA_KEY, invalidarAgenda } from '../queries';
import type { Soltada } from '../rules/soltada';
import type { Agenda } from './agenda';

/** Other ranges are left alone, and none is made to look newer than it is. */
function pintar(claseId: number, fecha_hora_inicio: string, fecha_hora_fin: string) {
  for (const { queryKey, state } of queryClient.getQueryCache().findAll({ queryKey: AGENDA_KEY })) {
    const agenda = state.data as Agenda | undefined;
    if (!agenda?.clases.some(({ id }) => id === claseId)) continue;
    const clases = agenda.clases.map((clase) =>
      clase.id === claseId ? { ...clase, fecha_hora_inicio, fecha_hora_fin } : clase,
    );
    queryClient.setQueryData(queryKey, { ...agenda, clases }, { updatedAt: state.dataUpdatedAt });
  }
}

/**
 * Shows a class where it was dropped, in every cached range, before the platform has agreed. Gives the way back, which
 * touches this class alone: what was fetched or moved meanwhile stays.
 */
export function pintarEnDestino({ clase, inicio, duracionMin }: Soltada) {
  pintar(clase.id, inicio.toISOString(), new Date(inicio.getTime() + duracionMin * 60_000).toISOString());
  return function devolver() {
    pintar(clase.id, clase.fecha_hora_inicio, clase.fecha_hora_fin);
    // The move may have been made and only its answer lost.
    invalidarAgenda();
  };
}
