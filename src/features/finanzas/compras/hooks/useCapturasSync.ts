import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';

import { rutaRevision } from '@/features/finanzas/base';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { ofrecerRevision } from '../jobs/captura/avisos';
import { colaCapturas } from '../jobs/captura/cola';

const procesar = colaCapturas.flush;

/**
 * The active identity's captures that wait on the device. What is due is sent whenever the screen comes to the front.
 * While it is there, and `abrirAlSubir`, a pass opens the review of its first invoice over it.
 */
export function useCapturasSync({ abrirAlSubir = true } = {}) {
  const router = useRouter();
  const identidadId = useAuthStore((state) => state.identidadActiva?.id);
  const capturas = colaCapturas.useWaiting();

  useFocusEffect(useCallback(() => void procesar(), []));
  useFocusEffect(
    useCallback(
      () => (abrirAlSubir ? ofrecerRevision((id) => router.push(rutaRevision(id))) : undefined),
      [abrirAlSubir, router],
    ),
  );

  return { mias: capturas.filter((captura) => captura.identidadId === identidadId), procesar };
}
