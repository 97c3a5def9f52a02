import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { pushMessages } from '@/shared/native-safe/push-messages';
import { useIrAPestana } from '@/shared/navigation/useIrAPestana';
import { useGroupReady } from '@/shared/navigation/useSessionGuard';

import { type RutaDeNotificacion, rutaDeNotificacion } from '../rules/rutaDeNotificacion';
import { useProfesorActivo } from './useProfesorActivo';

/** A phone may tell of the message that started the app twice: as its last one, and as an event. */
let atendida: string | null = null;

/** Opens the screen of a tapped notification, once. */
export function useNotificacionTocada() {
  const router = useRouter();
  const enMarcha = useGroupReady();
  const esProfesor = useProfesorActivo() !== null;
  const irAPestana = useIrAPestana();
  const abrir = useEffectEvent((ruta: RutaDeNotificacion) =>
    ruta.pathname.includes('/(tabs)/') ? irAPestana(ruta, 'push') : router.push(ruta),
  );
  useEffect(() => {
    if (!enMarcha || !esProfesor) return;
    return pushMessages.onTap(({ id, data }) => {
      const ruta = rutaDeNotificacion(data);
      if (!ruta || !id || id === atendida) return;
      atendida = id;
      pushMessages.clearTap();
      abrir(ruta);
    });
  }, [enMarcha, esProfesor]);
}
