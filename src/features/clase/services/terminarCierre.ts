import { invalidarAgenda } from '@/features/agenda';
import { grabacionActivaDe, solicitarCierreRecorrido } from '@/features/recorrido';
import { queryClient } from '@/shared/query/queryClient';
import { showToast } from '@/shared/ui/feedback/showToast';

import { claseKeys } from '../queries';
import type { EstadoKm } from './km';

/** The closing needs nothing more: ends the class's route, if it can have one, and says so. */
export function terminarCierre(claseId: number, { inicio }: EstadoKm, mensaje: string) {
  if (inicio || grabacionActivaDe(claseId)) void solicitarCierreRecorrido(claseId);
  invalidarAgenda();
  for (const queryKey of [claseKeys.recorrido(claseId), claseKeys.km(claseId)])
    void queryClient.invalidateQueries({ queryKey });
  showToast(mensaje, 'success', 'Cierre completo');
}
