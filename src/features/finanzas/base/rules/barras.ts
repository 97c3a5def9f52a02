import { etiquetaMesCorta } from '@/shared/format/diasContables';
import { num } from '@/shared/format/importes';

export const COLOR_INGRESOS = '#004B93';
export const COLOR_GASTOS = '#C9002B';

export interface MesResumen {
  /** YYYY-MM. */
  mes: string;
  ingresos?: number | null;
  gastos?: number | null;
}

const positivo = (importe: unknown) => Math.max(0, num(importe));

/** One scale serves income and expenses, also where only one of them is drawn. */
export function escalarBarras(meses: readonly MesResumen[] | null | undefined, altoMaximo: number) {
  const limpios = (meses ?? []).map(({ mes, ingresos, gastos }) => ({
    mes,
    ingresos: positivo(ingresos),
    gastos: positivo(gastos),
  }));
  const maximo = Math.max(0, ...limpios.flatMap(({ ingresos, gastos }) => [ingresos, gastos]));
  const factor = maximo > 0 && altoMaximo > 0 ? altoMaximo / maximo : 0;
  const alto = (importe: number) => Math.round(importe * factor * 100) / 100;
  const barras = limpios.map((uno) => ({
    ...uno,
    etiqueta: etiquetaMesCorta(uno.mes),
    altoIngresos: alto(uno.ingresos),
    altoGastos: alto(uno.gastos),
  }));
  return { maximo, barras };
}

export type BarraMes = ReturnType<typeof escalarBarras>['barras'][number];

/** The width of a month's column, of each of its bars, and of the gaps around them. */
export function medidasBarras(ancho: number, meses: number, series: number) {
  const columna = meses > 0 ? ancho / meses : 0;
  const hueco = Math.min(3, columna / 10);
  return { columna, hueco, barra: Math.max(2, (columna - (series + 1) * hueco) / series) };
}
