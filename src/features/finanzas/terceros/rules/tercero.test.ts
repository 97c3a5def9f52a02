/*
 * Checks the alphabetical order, the test for a third party without documents, and the geometry of
 * the chart. The chart cases use a height of 150, and numbers chosen so that the positions can be
 * worked out by hand.
 */
import { puntosEvolucion } from './puntosEvolucion';
import { ordenarAlfabetico, sinDocumentos } from './tercero';

// "canz" before "caña" is the telling pair: with ñ treated as an accented n, "caña" would come
// first.
it('sorts without case and accents, with ñ after n', () => {
  const filas = ['zanja', 'capa', 'Arco', 'caña', 'árbol', 'canz'].map((nombre) => ({ nombre }));
  expect(ordenarAlfabetico(filas).map(({ nombre }) => nombre)).toEqual([
    'árbol',
    'Arco',
    'canz',
    'caña',
    'capa',
    'zanja',
  ]);
});

// 0.004 is under half a cent and counts as zero, and the 120 already settled is not looked at. A
// month in the list is enough to count as documents, even with an amount of 0.
it.each([
  [{ facturado: 0.004, cobrado_o_pagado: 120 }, true],
  [{ pendiente: -0.01 }, false],
  [{ meses: [{ mes: '2026-01', importe: 0 }] }, false],
])('a supplier with %j has no documents: %s', (cifras, vacio) => {
  const como_proveedor = { facturado: 0, cobrado_o_pagado: 0, pendiente: 0, meses: [], ...cifras };
  expect(sinDocumentos({ como_cliente: null, como_proveedor })).toBe(vacio);
});

const puntos = (meses: string[], importes: number[], ancho: number) =>
  puntosEvolucion(
    importes.map((importe, i) => ({ mes: meses[i] ?? '', importe })),
    ancho,
    150,
  );

// With a width of 224, 200 remain between the margins, so three dots stand at 12, 112 and 212. The
// height left is 150 - 14 - 22 = 114; -50 is half of the largest amount, so y is 14 + 114 - 57 =
// 71.
it.each([
  [[0], '112,128,middle'],
  [[0, -50, 100], '12,128,start 112,71,middle 212,14,end'],
])('the line of %j', (importes, linea) => {
  expect(
    puntos([], importes, 224)
      .map(({ x, y, etiqueta }) => `${x},${y},${etiqueta?.ancla}`)
      .join(' '),
  ).toBe(linea);
});

const HASTA_ENERO = ['2025-02', '2025-03', '2025-04', '2025-05', '2025-06', '2025-07'].concat([
  '2025-08',
  '2025-09',
  '2025-10',
  '2025-11',
  '2025-12',
  '2026-01',
]);

// Twelve months label every second one, plus the last. At 326, "dic" stands at 286.5 and needs
// room up to 297.5, but "ene 26" starts at 278, so it is dropped.
it.each([
  [HASTA_ENERO, 680, 'feb abr jun ago oct dic ene 26'],
  [HASTA_ENERO, 326, 'feb abr jun ago oct ene 26'],
  [HASTA_ENERO.slice(4), 256, 'jun jul ago sep oct nov ene 26'],
])('labels that would touch the last one are left out, as in %j at %d', (meses, ancho, etiquetas) => {
  const dibujados = puntos(meses, Array(meses.length).fill(1), ancho);
  expect(dibujados.flatMap(({ etiqueta }) => etiqueta?.texto ?? []).join(' ')).toBe(etiquetas);
});
