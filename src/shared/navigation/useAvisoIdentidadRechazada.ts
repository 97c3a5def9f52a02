import { useRouter, useSegments } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

import { onIdentidadRechazada, useAuthStore } from '@/shared/session/useAuthStore';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import { replaceSeguro } from './replaceSeguro';
import { inicioPara } from './routes';

/**
 * The platform may refuse a change of identity long after it was made: whoever works as it is told, and led back. While a
 * customer fills in a capture or signs a receipt on this phone, that waits.
 */
export function useAvisoIdentidadRechazada() {
  const router = useRouter();
  const segments: string[] = useSegments();
  const eligiendo = segments.includes('seleccionar-identidad');
  const deClientes = segments[0] === 'id' || segments[0] === 'firma';
  const pendiente = useRef(false);

  const avisar = useEffectEvent(() => {
    pendiente.current = deClientes;
    if (deClientes) return;
    const { identidadActiva, isAuthenticated } = useAuthStore.getState();
    if (!eligiendo) replaceSeguro(router, inicioPara(isAuthenticated, identidadActiva?.tipo));
    const sigue = identidadActiva ? 'Sigues con el perfil anterior.' : 'Elige otro perfil.';
    void avisarDialogo('No se pudo cambiar de perfil', `La plataforma no ha aceptado el cambio. ${sigue}`);
  });
  useEffect(() => onIdentidadRechazada(avisar), []);
  useEffect(() => {
    if (!deClientes && pendiente.current) avisar();
  }, [deClientes]);
}
