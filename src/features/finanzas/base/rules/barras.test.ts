/*
 * Checks the chart's arithmetic: bar heights on a shared scale, and column, gap and bar widths.
 */
import { escalarBarras, medidasBarras, type MesResumen } from './barras';

const mes = (ingresos: MesResumen['ingresos'], gastos?: number) => ({ mes: '2026-01', ingresos, gastos });

// Heights come in pairs, income first: with a maximum of 300 and 146 to fill, 100 becomes 48.67.
test.each([
  ['no months', undefined, 0, []],
  ['nothing above 0', [mes(0, -40), mes(NaN, Infinity), mes(null)], 0, [0, 0, 0, 0, 0, 0]],
  ['one scale for both series', [mes(1000, 250), mes(500)], 1000, [146, 36.5, 73, 0]],
  ['expenses above income, in hundredths', [mes(100, 300)], 300, [48.67, 146]],
])('the scale of %s', (_, meses, maximo, altos) => {
  const escala = escalarBarras(meses, 146);
  expect(escala.maximo).toBe(maximo);
  expect(escala.barras.flatMap((barra) => [barra.altoIngresos, barra.altoGastos])).toEqual(altos);
});

// Two series in a column of 30 leave (30 - 3 × 3) / 2 = 10.5 per bar; below 2, the minimum width
// applies.
test.each([
  [360, 12, 1, { columna: 30, hueco: 3, barra: 24 }],
  [360, 12, 2, { columna: 30, hueco: 3, barra: 10.5 }],
  [60, 40, 2, { columna: 1.5, hueco: 0.15, barra: 2 }],
  [360, 0, 2, { columna: 0, hueco: 0, barra: 2 }],
])('a width of %i with %i months and %i series', (ancho, meses, series, medidas) => {
  expect(medidasBarras(ancho, meses, series)).toEqual(medidas);
});
