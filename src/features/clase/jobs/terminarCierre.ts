import { invalidarAgenda } from '@/features/agenda';
import { grabacionActivaDe, solicitarCierreRecorrido } from '@/features/recorrido';
import { releerVehiculo } from '@/features/vehiculos';
import { claseKeys } from '@/shared/query/claseKeys';
import { queryClient } from '@/shared/query/queryClient';
import { showToast } from '@/shared/ui/feedback/showToast';

import type { EstadoKm } from '../services/km';

/** The closing needs nothing more: ends the class's route, if it can have one, and says so. */
export function terminarCierre(claseId: number, { inicio, vehiculo }: EstadoKm, mensaje: string) {
  if (inicio || grabacionActivaDe(claseId)) void solicitarCierreRecorrido(claseId);
  invalidarAgenda();
  void queryClient.invalidateQueries({ queryKey: claseKeys.recorrido(claseId) });
  // With the km of its classes, this one among them.
  releerVehiculo(vehiculo?.id);
  showToast(mensaje, 'success', 'Cierre completo');
}
