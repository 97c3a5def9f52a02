/*
 * Starts a class on the server with its departure km and, if wanted and permitted, begins
 * recording the route. empezar does the work in order and its result tells the mutation whether
 * recording runs; success writes the new state to the query cache and then has it read again, and
 * failure is told by the server's code.
 */
import { useMutation } from '@tanstack/react-query';

import { hayPermisoGps, type InicioClase, iniciarCaptura, postInicioClase } from '@/features/recorrido';
import { errorField } from '@/shared/api/ApiError';
import { claseKeys } from '@/shared/query/claseKeys';
import { queryClient } from '@/shared/query/queryClient';
import { showToast } from '@/shared/ui/feedback/showToast';

const releer = (queryKey: unknown[]) => void queryClient.invalidateQueries({ queryKey });

/** Gives whether the route is being recorded. Without the permission the class starts all the same. */
async function empezar(claseId: number, km: number, quiereGps: boolean) {
  const conGps = quiereGps && (await hayPermisoGps());
  // The capture begins only after the server has accepted the start: if this call fails, nothing
  // is recorded.
  await postInicioClase(claseId, km, conGps);
  return conGps && iniciarCaptura(claseId);
}

export const useEmpezarClase = (claseId: number) =>
  useMutation({
    mutationFn: ({ km, quiereGps }: { km: number; quiereGps: boolean }) => empezar(claseId, km, quiereGps),
    onSuccess(grabando, { km }) {
      const texto = grabando ? 'Clase empezada. Grabando recorrido.' : 'Clase empezada (sin grabación GPS).';
      showToast(texto, 'success', 'En marcha');
      // It has started, even if the coverage ends before that can be read back.
      const inicio: InicioClase = { iniciada: true, inicio: { at: null, km_salida: km }, grabando };
      // Written before the invalidation below, so screens see the class started at once; its time
      // stays null because it is not known here.
      queryClient.setQueryData(claseKeys.inicio(claseId), inicio);
      releer(claseKeys.inicio(claseId));
      releer(claseKeys.km(claseId));
    },
    onError(error) {
      const code = errorField(error, 'error');
      // The class is running after all, so this is a warning and its start is read again.
      if (code === 'YA_INICIADA') {
        showToast('La clase ya estaba empezada.', 'warning', 'Ya iniciada');
        releer(claseKeys.inicio(claseId));
      } else if (code === 'CLASE_CANCELADA') showToast('La clase está cancelada.', 'error', 'Cancelada');
      else {
        const texto = errorField(error, 'message') ?? code;
        showToast(texto ?? 'No se pudo empezar la clase. Comprueba la conexión.', 'error', 'Error');
      }
    },
  });
