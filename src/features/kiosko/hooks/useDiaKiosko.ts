import { useEffect, useEffectEvent } from 'react';

import { useJornadaKiosko } from '@/features/fichaje';
import { isoDe } from '@/shared/format/calendario';
import { useAhora } from '@/shared/hooks/useAhora';
import { useListener } from '@/shared/hooks/useListener';
import { onConnection } from '@/shared/offline/line';

import { cargadaAntesDeHoy } from '../rules/cargadaAntesDeHoy';

/**
 * The day of a tablet that nobody looks after. Yesterday's counts as not loaded, and both the new day and a load that
 * failed are asked for again once a minute and when the network returns.
 */
export function useDiaKiosko() {
  const dia = useJornadaKiosko();
  const ahora = useAhora();
  const { jornada, cargadaEn, isLoading, error, reload } = dia;
  const caducada = jornada !== null && cargadaAntesDeHoy(cargadaEn, ahora);
  const atrasada = jornada !== null && isoDe(new Date(ahora)) > jornada.fecha;

  function ponerAlDia() {
    if (!isLoading && (caducada || atrasada || error === 'red')) reload();
  }
  const alPasarElTiempo = useEffectEvent(ponerAlDia);
  useEffect(() => alPasarElTiempo(), [ahora]);
  useListener(onConnection, ponerAlDia);

  return { ...dia, jornada: caducada ? null : jornada };
}

export type DiaKiosko = ReturnType<typeof useDiaKiosko>;
