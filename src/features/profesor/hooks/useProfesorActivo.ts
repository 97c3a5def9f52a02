import { FLAVOR } from '@/shared/edition/running';
import { shouldRedirectFromZone } from '@/shared/edition/zones';
import { useAuthStore } from '@/shared/session/useAuthStore';

export const ZONA_CERRADA = shouldRedirectFromZone(FLAVOR, 'profesor');

/** The id of the instructor's identity at work; null before the session is read, and for whoever is being led out. */
export const useProfesorActivo = () =>
  useAuthStore(({ identidadActiva }) =>
    !ZONA_CERRADA && identidadActiva?.tipo === 'profesor' ? identidadActiva.id : null,
  );
