import { useSyncExternalStore } from 'react';

import { useMiAgenda } from '@/features/agenda';
import { dateDe } from '@/shared/format/calendario';
import { addDays } from '@/shared/format/dias';
import { useTodayKey } from '@/shared/hooks/useTodayKey';
import { seguirCache } from '@/shared/query/seguirCache';

import { claseEnCache } from '../services/claseEnCache';

const DIAS_ALREDEDOR = 14;

/**
 * A class cannot be read by its id. This loads the four weeks around `fechaHint`, or around today, and looks there and
 * in every other range that a screen has loaded.
 */
export function useClase(claseId: number, fechaHint?: string) {
  const hoy = dateDe(useTodayKey())!;
  const referencia = dateDe(fechaHint ?? '') ?? hoy;
  const agenda = useMiAgenda({
    desde: addDays(referencia, -DIAS_ALREDEDOR),
    hasta: addDays(referencia, DIAS_ALREDEDOR),
  });
  const clase = useSyncExternalStore(seguirCache, () => claseEnCache(claseId).clase);
  const anticuada = useSyncExternalStore(seguirCache, () => claseEnCache(claseId).anticuada);
  return {
    clase,
    /** Something was written since it was read: its times may have changed. */
    anticuada,
    /** The platform has answered, and the class is in no answer. */
    noEncontrada: !clase && agenda.isSuccess && !agenda.isFetching,
    agenda,
    hoy,
    referencia,
  };
}
