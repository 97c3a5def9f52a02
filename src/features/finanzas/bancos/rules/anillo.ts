/*
 * Turns a reconciled percentage and a remaining amount into the figure, colour and Spanish texts
 * of a progress indicator; the remainder picks between the finished answer and the partial ones.
 */
import { formatoEuro } from '@/shared/format/dinero';
import { hayImporte } from '@/shared/format/importes';

import { COLOR_A_MEDIAS, COLOR_CONCILIADO } from './colores';

/** Only the remainder says "done": 40 € left of 10.000 € is a share that rounds to 100. */
export function estadoAnillo(pct: number, restante: number) {
  const hecho = !hayImporte(restante);
  // While anything is left the figure stops at 99: 99.6 rounds to 100 and is cut back. A negative
  // share becomes 0.
  const porcentaje = Math.min(hecho ? 100 : 99, Math.max(0, Math.round(pct)));
  if (hecho)
    return {
      porcentaje,
      color: COLOR_CONCILIADO,
      titulo: 'Conciliado',
      texto: 'No queda nada por casar.',
      etiqueta: 'Conciliado al 100 %',
    };
  const queda = formatoEuro(Math.abs(restante));
  return {
    porcentaje,
    color: porcentaje > 0 ? COLOR_A_MEDIAS : '#94a3b8',
    titulo: porcentaje > 0 ? 'Conciliado en parte' : 'Sin conciliar',
    texto: `Quedan ${queda}`,
    etiqueta: `Conciliado ${porcentaje} %, quedan ${queda}`,
  };
}
