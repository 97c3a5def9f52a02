/*
 * Builds the three summary rows of a vehicle: last refuel, last workshop visit and last ITV. The
 * rows come back in that order even without a detail. A row gains its texts just when there is an
 * entry behind it; otherwise `vacio` is left to show.
 */
import { formatImporte } from '@/shared/format/dinero';
import { capitalizeFirst, unir } from '@/shared/format/texto';

import type { VehiculoDetalle } from '../services/registros';
import { formatFechaCorta, kmSiHay, litrosSiHay } from './formato';
import { esDesfavorable } from './itv';

export type Seccion = 'repostajes' | 'taller' | 'itv';

/**
 * `valor` and `detalle` are missing together when nothing is recorded; an ITV without a due date
 * lacks `detalle` alone.
 */
interface FilaResumen {
  seccion: Seccion;
  titulo: string;
  /** Shown when there is no `valor`. */
  vacio: string;
  valor?: string;
  detalle?: string;
  alerta?: boolean;
}

/** The last refuel, workshop visit and ITV of a vehicle. */
export function resumenUltimos(detalle?: VehiculoDetalle): FilaResumen[] {
  // The first element is taken as the latest, so the list must arrive newest first. An empty list
  // gives undefined, and spreading that adds no fields.
  const ticket = detalle?.tickets[0];
  const visita = detalle?.mantenimientos[0];
  // Null counts as no bad result, so a vehicle without a result raises no alert. The alert does
  // not wait for a date.
  const resultado = detalle?.ultima_itv_resultado ?? null;
  return [
    {
      seccion: 'repostajes',
      titulo: 'Último repostaje',
      vacio: 'Sin repostajes',
      ...(ticket && {
        valor: formatImporte(ticket.importe),
        detalle: unir(
          formatFechaCorta(ticket.fecha),
          litrosSiHay(ticket.litros),
          kmSiHay(ticket.km),
          ticket.gasolinera,
        ),
      }),
    },
    {
      seccion: 'taller',
      titulo: 'Último taller',
      vacio: 'Sin mantenimientos',
      ...(visita && {
        valor: unir(visita.tipo ?? 'Mantenimiento', visita.importe !== null && formatImporte(visita.importe)),
        detalle: unir(formatFechaCorta(visita.fecha), kmSiHay(visita.km), visita.taller),
      }),
    },
    {
      seccion: 'itv',
      titulo: 'Última ITV',
      vacio: 'Sin inspecciones registradas',
      alerta: esDesfavorable(resultado),
      ...(detalle?.ultima_itv_fecha && {
        valor: unir(formatFechaCorta(detalle.ultima_itv_fecha), capitalizeFirst(resultado)),
        detalle: detalle.vto_itv ? `Vence ${formatFechaCorta(detalle.vto_itv)}` : undefined,
      }),
    },
  ];
}
