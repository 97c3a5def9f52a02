import { useQuery } from '@tanstack/react-query';

import { retries } from '@/shared/query/retries';

import { getEstado } from './services/estado';

const BOLSA_KEY = ['profesor', 'bolsa'];
const BOLSA_ESTADO_KEY = [...BOLSA_KEY, 'estado'];

/** A refetch that fails keeps `data`: the tab does not vanish for a lack of coverage. */
export const useBolsaEstado = (enabled = true) =>
  useQuery({ queryKey: BOLSA_ESTADO_KEY, queryFn: getEstado, staleTime: 60_000, retry: retries(1), enabled });
