import { useRouter } from 'expo-router';

import { replaceSeguro } from '@/shared/navigation/replaceSeguro';
import { navTargetForTipo } from '@/shared/navigation/routes';
import { elegirIdentidad, identidadAcordada, useAuthStore } from '@/shared/session/useAuthStore';

import { identidadToActiva } from '../rules/identidadToActiva';
import type { Identidad } from '../services/identidades';

interface Opciones {
  /** Opens the new home only once the platform has answered, or is known not to. */
  esperar?: boolean;
}

/** Works as another identity from now on, and opens its home. Never fails: what is refused, the app tells by itself. */
export function useCambiarIdentidad() {
  const router = useRouter();
  return async (identidad: Identidad, { esperar = false }: Opciones = {}) => {
    const activa = identidadToActiva(identidad);
    const irAInicio = () => replaceSeguro(router, navTargetForTipo(activa.tipo));
    elegirIdentidad(activa);
    if (!esperar) irAInicio();
    const acordada = identidadAcordada().catch(() => {});
    if (!esperar) return;
    await acordada;
    // Refused, or another one was chosen while this one waited.
    if (useAuthStore.getState().identidadActiva?.id === activa.id) irAInicio();
  };
}
