import { useQuery } from '@tanstack/react-query';

import { fetchMisSolicitudes } from '../../services/solicitudes';

/** How many of the instructor's requests the office has yet to answer. */
export function useSolicitudesPendientes() {
  const { data } = useQuery({
    queryKey: ['profesor', 'solicitudes', 'pendiente'],
    queryFn: () => fetchMisSolicitudes('pendiente'),
    staleTime: 60_000,
  });
  return data?.length ?? 0;
}
