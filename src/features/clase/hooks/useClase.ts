import { useState } from 'react';

import { useMiAgenda } from '@/features/agenda';
import { dateDe } from '@/shared/format/calendario';
import { addDays } from '@/shared/format/dias';
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { useTodayKey } from '@/shared/hooks/useTodayKey';

import { useClaseEnCache } from './useClaseEnCache';

const DIAS_ALREDEDOR = 14;

/** From two weeks before the first of two days to two weeks after the last. */
export const rangoAlrededor = (dia: Date, otro: Date) => ({
  desde: addDays(dia < otro ? dia : otro, -DIAS_ALREDEDOR),
  hasta: addDays(dia < otro ? otro : dia, DIAS_ALREDEDOR),
});

/**
 * A class cannot be read by its id. This loads the weeks around `fechaHint`, or around today, and looks there and in
 * every other range that a screen has loaded.
 */
export function useClase(claseId: number, fechaHint?: string) {
  const hoy = dateDe(useTodayKey())!;
  const buscada = dateDe(fechaHint ?? '') ?? hoy;
  const [movida, seguir] = useState<Date | null>(null);
  const referencia = movida ?? buscada;
  const agenda = useMiAgenda(rangoAlrededor(buscada, referencia));
  const { clase, anticuada } = useClaseEnCache(claseId);
  const ultima = useLastPresent(clase);
  // Reading the agenda again does not bring the old panel back: only an answer with the class does.
  const [noEncontrada, setNoEncontrada] = useState(false);
  if (noEncontrada ? clase : !clase && agenda.isSuccess && !agenda.isFetching) setNoEncontrada(!noEncontrada);
  return {
    // While the range of the day to which it was moved is loading, it stays as it was.
    clase: clase ?? (noEncontrada ? null : ultima),
    /** Something was written since it was read: its times may have changed. */
    anticuada: anticuada || !clase,
    /** The platform has answered, and the class is in no answer since. */
    noEncontrada,
    agenda,
    hoy,
    referencia,
    /** The class was moved to this day, or may have been. */
    seguir,
  };
}
