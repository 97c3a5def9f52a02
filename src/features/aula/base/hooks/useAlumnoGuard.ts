import { useRootNavigationState, useRouter, useSegments } from 'expo-router';
import { useEffect } from 'react';

import { FLAVOR } from '@/shared/edition/running';
import { shouldRedirectFromZone } from '@/shared/edition/zones';
import { replaceSeguro } from '@/shared/navigation/replaceSeguro';
import { STUDENT_HOME } from '@/shared/navigation/routes';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { useOnboarding } from '../queries';
import { resolveAlumnoGating } from '../rules/resolveAlumnoGating';
import { useAccesoCierto } from './useAccesoCierto';

const ZONA_CERRADA = shouldRedirectFromZone(FLAVOR, 'alumno');

/** Leads whoever may not stay in the student area to the screen that says why. */
export function useAlumnoGuard() {
  const router = useRouter();
  const mounted = useRootNavigationState()?.key !== undefined;
  const segments: string[] = useSegments();
  const enArea = mounted && segments.includes('(alumno)');
  const esperando = segments.includes('cuenta-pendiente');
  const identidadTipo = useAuthStore((state) => state.identidadActiva?.tipo);

  const acceso = useAccesoCierto();
  const estado = acceso?.estado;
  const motivo = acceso?.motivo;
  const onboarding = useOnboarding(!ZONA_CERRADA && estado === 'activa');
  const sinPlan = !onboarding.isFetching && !onboarding.isError && onboarding.data?.completed === false;
  const empezando = segments.includes('onboarding');

  useEffect(() => {
    if (!enArea) return;
    if (ZONA_CERRADA) return replaceSeguro(router, '/(app)/wrong-app');
    if (estado === undefined) return;
    const destino = resolveAlumnoGating({ estado, motivo, identidadTipo });
    if (destino?.type === 'registro') return replaceSeguro(router, '/(auth)/registro');
    if (destino) {
      const params = { estado: destino.estado, motivo: destino.motivo };
      if (esperando) return router.setParams(params);
      return replaceSeguro(router, { pathname: '/(app)/(alumno)/cuenta-pendiente', params });
    }
    if (estado !== 'activa') return;
    if (sinPlan && !empezando) replaceSeguro(router, '/(app)/(alumno)/onboarding');
    // The tabs may lie below the screen that she waited on.
    else if (esperando) router.dismissTo(STUDENT_HOME);
  }, [router, enArea, esperando, empezando, sinPlan, estado, motivo, identidadTipo]);
}
