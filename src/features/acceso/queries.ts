import { useQuery } from '@tanstack/react-query';

import { fetchMisIdentidades } from './services/identidades';

const MINUTE = 60_000;

/** The profiles of the signed-in person, in the platform's order; every screen that shows them asks anew. */
export const useMisIdentidades = (enabled = true) =>
  useQuery({
    queryKey: ['mis-identidades'],
    queryFn: fetchMisIdentidades,
    enabled,
    staleTime: MINUTE,
    refetchOnMount: 'always',
    meta: { dePersona: true },
  });
