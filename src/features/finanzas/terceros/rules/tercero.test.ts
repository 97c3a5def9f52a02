import { puntosEvolucion } from './puntosEvolucion';
import { ordenarAlfabetico, sinDocumentos } from './tercero';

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

it.each([
  [{ facturado: 0.004, cobrado_o_pagado: 120 }, true],
  [{ pendiente: -0.01 }, false],
  [{ meses: [{ mes: '2026-01', importe: 0 }] }, false],
])('a supplier with %j has no documents: %s', (cifras, vacio) => {
  const como_proveedor = { facturado: 0, cobrado_o_pagado: 0, pendiente: 0, meses: [], ...cifras };
  expect(sinDocumentos({ como_cliente: null, como_proveedor })).toBe(vacio);
});

const puntos = (importes: number[]) =>
  puntosEvolucion(
    importes.map((importe) => ({ mes: '', importe })),
    224,
    150,
  );

it.each([
  [[0], '112,128,middle'],
  [[0, -50, 100], '12,128,start 112,71,middle 212,14,end'],
])('the line of %j', (importes, linea) => {
  expect(
    puntos(importes)
      .map(({ x, y, ancla }) => `${x},${y},${ancla}`)
      .join(' '),
  ).toBe(linea);
});

it('labels every second of twelve months, and the last', () => {
  expect(puntos(Array(12).fill(1)).flatMap(({ ancla }, i) => (ancla ? [i] : []))).toEqual([
    0, 2, 4, 6, 8, 10, 11,
  ]);
});
