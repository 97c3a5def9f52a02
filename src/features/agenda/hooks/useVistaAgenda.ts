import { useQuery } from '@tanstack/react-query';

import { useListener } from '@/shared/hooks/useListener';
import { onConnection } from '@/shared/offline/line';
import { queryClient } from '@/shared/query/queryClient';

import type { VistaAgenda } from '../rules/vista';
import { enviarVista, fetchVista, guardarVista, vistaAlDia, vistaLocal } from '../jobs/vista';

const VISTA_KEY = ['profesor', 'vista-agenda'];

/** The day list or one of the week grids: the phone's copy at once, the platform's when it differs. */
export function useVistaAgenda(): VistaAgenda {
  useListener(onConnection, enviarVista);
  return useQuery({
    queryKey: VISTA_KEY,
    queryFn: fetchVista,
    initialData: vistaLocal,
    initialDataUpdatedAt: () => (vistaAlDia() ? Date.now() : 0),
    staleTime: 300_000,
    retry: false,
  }).data;
}

function setVistaAgenda(vista: VistaAgenda) {
  queryClient.setQueryData(VISTA_KEY, vista);
  return guardarVista(vista);
}

/** Changes the view at once. It gives false when only this phone has the change so far: it is sent again later. */
export const useSetVistaAgenda = () => setVistaAgenda;
