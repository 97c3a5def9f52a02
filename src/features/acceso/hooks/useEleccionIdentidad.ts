/*
 * Loads the person's profiles, keeps those the edition offers and carries out a choice among them.
 * Once a fresh list is in, an effect drops a stale active identity, then either leaves for the
 * wrong-app screen or picks the sole profile. Taps and the automatic pick both go through
 * `elegir`.
 */
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { filterIdentities } from '@/shared/edition/identities';
import { BRAND, FLAVOR } from '@/shared/edition/running';
import { replaceSeguro } from '@/shared/navigation/replaceSeguro';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { useMisIdentidades } from '../queries';
import type { Identidad } from '../services/identidades';
import { useCambiarIdentidad } from './useCambiarIdentidad';

/** The edition that offers every identity tells by itself that somebody has none. */
const OFRECE_TODAS = FLAVOR === 'umbrella' && BRAND === 'pumo';

/** The profiles that this edition offers. The only one is taken by itself; without any, another edition is recommended. */
export function useEleccionIdentidad() {
  const router = useRouter();
  const cambiar = useCambiarIdentidad();
  const query = useMisIdentidades();
  const [esperando, setEsperando] = useState<number | null>(null);
  // Survives refetches, so a sole profile that was refused is not picked again in a loop.
  const elegidaSola = useRef(false);
  const ofrecidas = query.data && filterIdentities(query.data, FLAVOR, BRAND);
  // A cached list may be drawn but decides nothing until a fetch made since mounting succeeds.
  const alDia = query.isFetchedAfterMount && !query.isError;

  async function elegir(identidad: Identidad) {
    setEsperando(identidad.id);
    await cambiar(identidad, { esperar: true });
    // If B was tapped while A waited, A's end leaves B's mark alone.
    setEsperando((id) => (id === identidad.id ? null : id));
  }

  const decidir = useEffectEvent(() => {
    const { identidadActiva, setIdentidadActiva } = useAuthStore.getState();
    // Compared with the unfiltered list, so an identity that this edition merely does not offer is
    // kept.
    if (identidadActiva && !query.data?.some(({ id }) => id === identidadActiva.id)) setIdentidadActiva(null);

    const unica = ofrecidas?.length === 1 ? ofrecidas[0] : undefined;
    if (ofrecidas?.length === 0 && !OFRECE_TODAS) replaceSeguro(router, '/(app)/wrong-app');
    else if (unica && !elegidaSola.current) {
      elegidaSola.current = true;
      void elegir(unica);
    }
  });
  useEffect(() => {
    if (alDia) decidir();
  }, [alDia, query.data]);

  return { ofrecidas, esperando, elegir, query };
}
