import { useMutation, useQuery } from '@tanstack/react-query';

import { statusDe } from '@/shared/api/statusDe';
import { queryClient } from '@/shared/query/queryClient';
import { showToast } from '@/shared/ui/feedback/showToast';

import { type AvisoVehiculo, cerrarAvisoVehiculo, fetchAvisosVehiculos } from '../services/avisos';

const AVISOS_VEHICULOS_KEY = ['profesor', 'avisos-vehiculos'];
const NINGUNO: AvisoVehiculo[] = [];

export const refrescarAvisos = () => queryClient.invalidateQueries({ queryKey: AVISOS_VEHICULOS_KEY });

/** The platform's notices about ITV and insurance. A failed read shows none, rather than ones that may be over. */
export function useAvisosVehiculos() {
  const query = useQuery({ queryKey: AVISOS_VEHICULOS_KEY, queryFn: fetchAvisosVehiculos, retry: false });
  const { data, isLoading, isError, isRefetching, refetch } = query;
  return {
    data,
    isLoading,
    isError,
    isRefetching,
    refetch,
    avisos: data && !isError ? data.avisos : NINGUNO,
  };
}

function avisarFallo(error: Error) {
  const status = statusDe(error);
  if (status === 409) {
    showToast('Este aviso ya no se puede cerrar', 'warning', 'Aviso fijo');
    void refrescarAvisos();
  } else if (status === 503)
    showToast('Cerrar avisos llegará con la próxima actualización del servidor', 'warning', 'Todavía no');
  else if (status === null) showToast('Sin conexión: vuelve a intentarlo con red', 'warning', 'Sin conexión');
  else showToast('No se pudo cerrar el aviso', 'error');
}

/** Stays pending until the notices are fetched again, so that a closed one is not offered a second time. */
export const useCerrarAvisoVehiculo = () =>
  useMutation({ mutationFn: cerrarAvisoVehiculo, onSuccess: refrescarAvisos, onError: avisarFallo });
