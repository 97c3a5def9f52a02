import { useQuery } from '@tanstack/react-query';

import { fetchMisSolicitudes } from '@/features/agenda';
import { useOnboarding } from '@/features/aula';
import { labelDe } from '@/features/aula-plan';
import { nombreAlcance } from '@/shared/edition/identities';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { fetchMiFoto } from '../services/foto';
import type { Perfiles } from './usePerfiles';

const MINUTE = 60_000;

export function useMiFoto() {
  const user = useAuthStore((state) => state.user);
  const { data } = useQuery({
    queryKey: ['mi-foto', user?.email ?? 'anon'],
    queryFn: fetchMiFoto,
    enabled: user !== null,
    staleTime: 60 * MINUTE,
    retry: false,
    meta: { dePersona: true },
  });
  return data ?? user?.image ?? null;
}

/** The student's centre and study plan; the plan is null until the first-day questions are answered. */
export function usePlanDeEstudio({ ofrecidos, activo }: Perfiles) {
  const { data } = useOnboarding(activo?.tipo === 'alumno');
  const perfil = ofrecidos.find(({ id }) => id === activo?.id);
  return {
    centro: perfil ? (nombreAlcance(perfil) ?? perfil.label) : null,
    plan: data?.completed
      ? {
          objetivo: labelDe('objetivo', data.objetivoTipo),
          tiempo: labelDe('tiempo', data.tiempoDiario),
          metodo: labelDe('metodo', data.metodoPreferido),
        }
      : null,
  };
}

/** How many of the instructor's requests the office has yet to answer. */
export function useSolicitudesPendientes(esProfesor: boolean) {
  const { data } = useQuery({
    queryKey: ['profesor', 'solicitudes', 'pendiente'],
    queryFn: () => fetchMisSolicitudes('pendiente'),
    enabled: esProfesor,
    staleTime: MINUTE,
  });
  return data?.length ?? 0;
}
