import { useRouter, useSegments } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { onIdentidadRechazada, useAuthStore } from '@/shared/session/useAuthStore';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import { replaceSeguro } from './replaceSeguro';
import { inicioPara } from './routes';

/** The platform may refuse a change of identity long after it was made: whoever works as it is told, and led back. */
export function useAvisoIdentidadRechazada() {
  const router = useRouter();
  const eligiendo = useSegments().some((segment) => segment === 'seleccionar-identidad');

  const avisar = useEffectEvent(() => {
    const { identidadActiva, isAuthenticated } = useAuthStore.getState();
    if (!eligiendo) replaceSeguro(router, inicioPara(isAuthenticated, identidadActiva?.tipo));
    const sigue = identidadActiva ? 'Sigues con el perfil anterior.' : 'Elige otro perfil.';
    void avisarDialogo('No se pudo cambiar de perfil', `La plataforma no ha aceptado el cambio. ${sigue}`);
  });
  useEffect(() => onIdentidadRechazada(avisar), []);
}
