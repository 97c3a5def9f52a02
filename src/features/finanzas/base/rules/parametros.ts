/** What the accounting screens read from their routes. Nothing here fails: what is malformed counts as absent. */
import { esDia } from '@/shared/format/diasContables';
import { cuotaDe, IVA_DEFECTO, redondear2, TOLERANCIA_CUADRE } from '@/shared/format/importes';
import type { Rango } from '@/shared/format/periodos';

export type Parametro = string | string[] | undefined;

/** A parameter that was given twice comes as a list. */
const textoDeParam = (parametro: Parametro) => [parametro].flat()[0]?.trim() || null;

/** A range with one end only is none. */
export function rangoDeParams(paramDesde: Parametro, paramHasta: Parametro): Rango | null {
  const [desde, hasta] = [textoDeParam(paramDesde), textoDeParam(paramHasta)];
  return esDia(desde) && esDia(hasta) && desde <= hasta ? { desde, hasta } : null;
}

/** The base that makes the total to the cent with its VAT. Some totals have none: they get the nearest. */
export function baseQueCuadra(total: number, ivaPct: number): number {
  const buscado = redondear2(Math.abs(total));
  const cercana = redondear2(buscado / (1 + ivaPct / 100));
  const conIva = (base: number) => redondear2(base + cuotaDe(base, ivaPct));
  return (
    [0, -0.01, 0.01, -0.02, 0.02]
      .map((paso) => redondear2(cercana + paso))
      .find((base) => base > 0 && Math.abs(conIva(base) - buscado) < TOLERANCIA_CUADRE) ?? cercana
  );
}

/** How a new purchase or invoice begins when it is opened from a bank movement. */
export function prellenadoDesdeMovimiento(params: Record<string, Parametro>, hoy: string) {
  const id = textoDeParam(params.banco_mov_id) ?? '';
  const fecha = textoDeParam(params.fecha);
  const importe = Math.abs(Number(textoDeParam(params.importe)?.replace(',', '.')));
  const total = Number.isFinite(importe) && importe >= 0.01 ? redondear2(importe) : null;
  const linea = (importeTotal: number) => ({
    concepto: textoDeParam(params.concepto) ?? '',
    base: baseQueCuadra(importeTotal, IVA_DEFECTO),
    iva_pct: IVA_DEFECTO,
    retencion_pct: 0,
    cuenta_codigo: null,
  });
  return {
    bancoMovId: /^\d+$/.test(id) ? Number(id) : null,
    fecha: esDia(fecha) && fecha <= hoy ? fecha : null,
    total,
    lineas: total === null ? [] : [linea(total)],
  };
}
