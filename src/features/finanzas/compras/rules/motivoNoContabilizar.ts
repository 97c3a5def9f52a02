import { textoDiferencia } from '@/shared/format/dinero';
import { cuadreDeLineas } from '@/shared/format/importes';

import type { FormularioRecibida } from './formulario';
import { lineasCompletas } from './lineas';

/** The first thing that keeps an invoice from being posted; null when nothing does. */
export function motivoNoContabilizar({ proveedor, fecha, lineas, total }: FormularioRecibida) {
  if (!proveedor) return 'Falta el proveedor';
  if (!fecha) return 'Falta la fecha';
  if (!lineasCompletas(lineas)) return 'Revisa las líneas';
  const { cuadra, diferencia } = cuadreDeLineas(lineas, total);
  return cuadra ? null : `No cuadra (${textoDiferencia(diferencia)})`;
}
