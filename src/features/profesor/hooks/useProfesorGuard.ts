import { useRouter, useSegments } from 'expo-router';
import { useEffect, useRef } from 'react';

import { replaceSeguro } from '@/shared/navigation/replaceSeguro';
import { IDENTITY_SELECTION, navTargetForTipo } from '@/shared/navigation/routes';
import { useGroupReady } from '@/shared/navigation/useSessionGuard';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { ZONA_CERRADA } from './useProfesorActivo';

/** Leads whoever may not stay in the instructors' area out of it. Without a session, the group above leads to the login. */
export function useProfesorGuard() {
  const router = useRouter();
  const segments: string[] = useSegments();
  const enArea = useGroupReady() && segments.includes('(profesor)');
  const signedIn = useAuthStore((state) => state.refreshToken !== null);
  const tipo = useAuthStore((state) => state.identidadActiva?.tipo);
  const admitido = useRef(false);

  useEffect(() => {
    if (!enArea || !signedIn) return;
    if (ZONA_CERRADA) replaceSeguro(router, '/(app)/wrong-app');
    else if (tipo === 'profesor') admitido.current = true;
    // Who was in here as an instructor has just chosen another profile, and is not asked again.
    else replaceSeguro(router, admitido.current && tipo ? navTargetForTipo(tipo) : IDENTITY_SELECTION);
  }, [router, enArea, signedIn, tipo]);
}
