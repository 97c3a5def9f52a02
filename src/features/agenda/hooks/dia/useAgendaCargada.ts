import { startTransition, useEffect, useState } from 'react';

import { useAhora } from '@/shared/hooks/useAhora';
import { useRefrescarAlVolver } from '@/shared/hooks/useRefrescarAlVolver';
import { useRecarga } from '@/shared/ui/screen/useRecarga';

import { useMiAgenda } from '../../queries';
import { cubre, type Rango, rangoCargado } from '../../rules/rango';
import { agruparPorDia, buildClaseCountByDay } from '../../rules/secciones';
import type { VistaAgenda } from '../../rules/vista';
import type { Agenda } from '../../services/agenda';
import type { DiaAgenda } from './useDiaAgenda';
import { useRangoEnCache } from './useRangoEnCache';

const NADA: Pick<Agenda, 'clases' | 'sesiones' | 'eventos'> = { clases: [], sesiones: [], eventos: [] };

/**
 * The agenda of a range or, while that is loading or has failed, of the last one that was answered; of another screen's,
 * when only that holds the days that are shown.
 */
function useUltimaAgenda(rango: Rango, mostrados: Date[]) {
  const query = useMiAgenda(rango);
  const [ultimo, setUltimo] = useState<Rango | null>(null);
  const respondido = query.data !== undefined && !query.isPlaceholderData;
  if (respondido && (+rango.desde !== +(ultimo?.desde ?? 0) || +rango.hasta !== +(ultimo?.hasta ?? 0)))
    setUltimo(rango);
  const ajeno = useRangoEnCache(mostrados);
  const cubierto = ultimo && cubre(ultimo, mostrados) ? ultimo : (ajeno ?? ultimo);
  // The query's own placeholder goes when it fails. A reader that never asks keeps the last answer in the cache.
  const { data } = useMiAgenda(cubierto ?? rango, { enabled: false });
  return { query, agenda: data, cubierto };
}

/** A return to the screen may change its day and so its range: that is fetched once it is drawn, not the old one. */
function useReleerAlVolver(refetch: () => unknown) {
  const [vueltas, setVueltas] = useState(0);
  // In a transition: the frame that shows the tab goes first.
  useRefrescarAlVolver(() => startTransition(() => setVueltas(vueltas + 1)));
  useEffect(() => {
    if (vueltas > 0) void refetch();
  }, [vueltas, refetch]);
}

/** What the agenda's screen has loaded around the selected day. */
export function useAgendaCargada({ hoy, diaSel, conRejilla }: DiaAgenda, vista: VistaAgenda) {
  const [historia, setHistoria] = useState(0);
  const { dias, semana, desde, hasta } = rangoCargado(hoy, diaSel, vista, historia);
  const { query, agenda, cubierto } = useUltimaAgenda({ desde, hasta }, conRejilla ? semana : [diaSel]);
  const { isError, isFetching, isRefetching, isPlaceholderData, dataUpdatedAt, refetch } = query;
  useReleerAlVolver(refetch);
  const recarga = useRecarga({ isRefetching: isRefetching && !isPlaceholderData, refetch });
  const ahora = useAhora(undefined, dataUpdatedAt);

  /** The strip has stepped back to this Monday: from now on the range holds its week. */
  const retroceder = (lunes: Date) => {
    if (lunes < dias[0]!) setHistoria(historia + 7);
  };

  const { clases, sesiones, eventos } = agenda ?? NADA;
  return {
    dias,
    semana,
    clases,
    sesiones,
    eventos,
    claseCountByDay: buildClaseCountByDay(clases),
    sesionesByDay: agruparPorDia(sesiones, ({ fecha }) => fecha),
    eventosByDay: agruparPorDia(eventos, ({ fecha }) => fecha),
    /** In ms; new after each focus and refetch. */
    ahora,
    recarga,
    refetch,
    /** For `Carga`: days that no answer covers are loading or have failed, but are never free. */
    consultaDe: (mostrados: Date[]) => ({
      data: cubierto && cubre(cubierto, mostrados) ? agenda : undefined,
      isError,
      isFetching,
      refetch,
    }),
    retroceder,
  };
}

export type AgendaCargada = ReturnType<typeof useAgendaCargada>;
