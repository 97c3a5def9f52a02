import { useQuery } from '@tanstack/react-query';

import { useAuthStore } from '@/shared/session/useAuthStore';

import { fetchMiFoto } from '../services/foto';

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
