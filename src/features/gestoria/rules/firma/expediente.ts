import { enTabla } from '@/shared/format/tabla';

import { PASO_LABELS } from '../pasos';

export const labelPaso = (id: string) => enTabla(PASO_LABELS, id) ?? id;

/** When the platform did not say what is pending, the file is called neither complete nor lacking. */
export function lineaGuardado(tramiteId: number, pendientes: string[] | null) {
  const creado = `Trámite #${tramiteId} creado con su gestión de cobro.`;
  if (pendientes === null) return creado;
  return `${creado} ${pendientes.length === 0 ? 'Expediente completo.' : 'Quedan pasos pendientes en el checklist.'}`;
}
