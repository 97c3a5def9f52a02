import type { UseQueryResult } from '@tanstack/react-query';
import { useMemo } from 'react';

import { ocupantesDelDia, useAlumnosAsignados, useMiAgenda } from '@/features/agenda';
import { useAvisosVehiculos } from '@/features/vehiculos';
import { dateDe } from '@/shared/format/calendario';
import { useAhora } from '@/shared/hooks/useAhora';
import { useTodayKey } from '@/shared/hooks/useTodayKey';
import { useRecarga } from '@/shared/ui/screen/useRecarga';

import { rangosDe, sinEventosPendientes } from '../rules/resumen';

/** On a new day the former range stays while the new one loads: that is not today's. */
function useAgendaDe({ data, isPlaceholderData }: ReturnType<typeof useMiAgenda>) {
  // The query's own object is new at every render: kept by that, all rows would be drawn again with each answer.
  return useMemo(
    () => (data && !isPlaceholderData ? sinEventosPendientes(data) : undefined),
    [data, isPlaceholderData],
  );
}

/** Only the first attempt holds up the whole home: without coverage the others would take minutes. */
const primerIntento = ({ isPending, failureCount, errorUpdateCount }: UseQueryResult) =>
  isPending && failureCount + errorUpdateCount === 0;

/** All that the home rests on. What has not arrived is undefined. */
export function useResumen() {
  const dia = dateDe(useTodayKey())!;
  const rangos = rangosDe(dia);
  const consultas = {
    hoy: useMiAgenda(rangos.hoy),
    mes: useMiAgenda(rangos.mes),
    alumnos: useAlumnosAsignados(),
  };
  const todas = Object.values(consultas);
  const avisos = useAvisosVehiculos();
  const recarga = useRecarga(...todas, { isRefetching: false, refetch: avisos.refetch });
  const ahora = useAhora(30_000, consultas.hoy.dataUpdatedAt);
  const mes = useAgendaDe(consultas.mes);
  const propia = useAgendaDe(consultas.hoy);
  // Without coverage a new day's own range does not come, but the month may hold it.
  const hoy = propia ?? (mes && { ...mes, ...ocupantesDelDia(mes, dia) });
  return {
    dia,
    ahora,
    hoy,
    mes,
    alumnos: consultas.alumnos.data?.alumnos,
    consultas,
    cargando: todas.some(primerIntento),
    /** Some of what is on screen could not be fetched again. */
    antiguo:
      todas.some(({ isRefetchError }) => isRefetchError) || (consultas.hoy.isError && hoy !== undefined),
    recarga,
  };
}
