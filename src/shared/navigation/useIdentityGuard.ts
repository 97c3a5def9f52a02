import { useRouter, useSegments } from 'expo-router';
import { useEffect } from 'react';

import { useAuthStore } from '@/shared/session/useAuthStore';

import { replaceSeguro } from './replaceSeguro';
import { IDENTITY_SELECTION, STUDENT_HOME } from './routes';
import { useGroupReady } from './useSessionGuard';

const AREAS = ['(profesor)', '(alumno)', '(finance)'];

/** Leads whoever works as nobody yet to the choice of a profile, and students into their own area. */
export function useIdentityGuard() {
  const router = useRouter();
  const ready = useGroupReady();
  const signedIn = useAuthStore((state) => state.isAuthenticated);
  const tipo = useAuthStore((state) => state.identidadActiva?.tipo);
  const segments: string[] = useSegments();
  // The choice of a profile sends people here when none of theirs fits.
  const isWrongApp = segments.includes('wrong-app');
  const inArea = segments.some((segment) => AREAS.includes(segment));
  const isStudentArea = segments.includes('(alumno)');

  useEffect(() => {
    if (!ready || !signedIn || isWrongApp) return;
    if (!tipo && !inArea) replaceSeguro(router, IDENTITY_SELECTION);
    if (tipo === 'alumno' && !isStudentArea) replaceSeguro(router, STUDENT_HOME);
  }, [router, ready, signedIn, tipo, isWrongApp, inArea, isStudentArea]);
}
