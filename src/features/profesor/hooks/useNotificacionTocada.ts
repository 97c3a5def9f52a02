import { useRouter } from 'expo-router';
import { useEffect } from 'react';

import { pushMessages } from '@/shared/native-safe/push-messages';
import { useGroupReady } from '@/shared/navigation/useSessionGuard';

import { rutaDeNotificacion } from '../rules/rutaDeNotificacion';
import { useProfesorActivo } from './useProfesorActivo';

/** A phone may tell of the message that started the app twice: as its last one, and as an event. */
let atendida: string | null = null;

/** Opens the screen of a tapped notification, once. */
export function useNotificacionTocada() {
  const router = useRouter();
  const enMarcha = useGroupReady();
  const esProfesor = useProfesorActivo() !== null;
  useEffect(() => {
    if (!enMarcha || !esProfesor) return;
    return pushMessages.onTap(({ id, data }) => {
      const ruta = rutaDeNotificacion(data);
      if (!ruta || !id || id === atendida) return;
      atendida = id;
      pushMessages.clearTap();
      router.push(ruta);
    });
  }, [router, enMarcha, esProfesor]);
}
