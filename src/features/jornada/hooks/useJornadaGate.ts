import { useQuery } from '@tanstack/react-query';

import { isApiError } from '@/shared/api/ApiError';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { fetchJornada } from '../services/jornada';
import { useJornadaStore } from '../store';

/** Any other failure than the platform's own 403 is no verdict. */
async function preguntarSiEsSujeto(email: string) {
  const sujeto = await fetchJornada().then(
    (estado) => estado.sujeto,
    (error: unknown) => {
      if (isApiError(error) && error.status === 403 && !error.sessionFailed) return false;
      throw error;
    },
  );
  useJornadaStore.getState().setSujeto(email, sujeto);
  return sujeto;
}

/**
 * Whether a home offers "Mi jornada". Until the platform has said, it does to whoever has clock events waiting; the
 * question is asked again by the next home that opens, and when the network returns.
 */
export function useJornadaGate(): boolean {
  const email = useAuthStore((state) => state.user?.email ?? null);
  const veredicto = useJornadaStore((state) => (email && state.sujetoEmail === email ? state.sujeto : null));
  const esperan = useJornadaStore((state) => state.pendingDe(email).length > 0);
  useQuery({
    queryKey: ['jornada', 'sujeto', email],
    queryFn: () => preguntarSiEsSujeto(email!),
    enabled: email !== null && veredicto === null,
    staleTime: 0,
    retry: false,
  });
  return veredicto ?? esperan;
}
