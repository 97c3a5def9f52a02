import { preguntar } from '@/shared/ui/feedback/dialogos';

import type { FilaContacto } from '../rules/filas';
import { RECHAZADO } from '../rules/pendiente';
import { descartarPendiente, reintentarPendiente } from './cola';

/** A queued contact that the platform has refused leaves the phone only when the user says so. */
export async function preguntarPorRechazo({ localId, nombre_completo, errorMessage }: FilaContacto) {
  const respuesta = await preguntar({
    title: 'No se ha podido enviar',
    text: `${nombre_completo}\n${errorMessage ?? RECHAZADO}`,
    buttons: [
      { key: 'cancelar', text: 'Cancelar', style: 'cancel' },
      { key: 'descartar', text: 'Descartar', style: 'destructive' },
      { key: 'reintentar', text: 'Reintentar' },
    ],
  });
  if (respuesta === 'descartar') descartarPendiente(localId);
  if (respuesta === 'reintentar') await reintentarPendiente(localId);
}
