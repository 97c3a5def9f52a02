/*
 * Parses small objects with the schemas of the service, which fill in what is left out, and checks
 * the state and the texts made from the result.
 */
import * as v from 'valibot';

import { LineaVenta, Venta } from '../services/registros';
import { estadoDeVenta } from './estadoDeVenta';
import { detalleDeLinea, relacionadasDe, textoPendiente } from './textosVenta';

const venta = (campos: object) => v.parse(Venta, { id: 1, fecha: '2026-03-01', total: 121, ...campos });

// The state is reckoned from amounts and dates: 'pagada' with nothing collected is still
// 'pendiente'. One cent missing from 121 counts as paid. With no due date given, 31 days since
// issue are overdue and 9 are not. An unknown total stays pending, but has no amount to show.
test.each([
  [{ cobrado: 21 }, 'parcial', 'Pendiente de cobro: 100,00 € · cobrado 21,00 €'],
  [{ estado: 'pagada' }, 'pendiente', 'Pendiente de cobro: 121,00 €'],
  [{ fecha: '2026-02-07', pendiente: '120.5' }, 'vencida', 'Pendiente de cobro: 120,50 €'],
  [{ cobrado: 120.99 }, 'pagada', null],
  [{ estado: 'anulada' }, 'anulada', null],
  [{ total: 0 }, 'pagada', null],
  [{ total: null }, 'pendiente', null],
])('a sale with %j is %s', (campos, estado, texto) => {
  expect(estadoDeVenta(venta(campos), '2026-03-10')).toBe(estado);
  expect(textoPendiente(venta(campos), estado)).toBe(texto);
});

test('related invoices come as ids or as records', () => {
  // A bare id has no number, so the id is shown; the null in the list is dropped.
  const campos = { rectifica_a: 57, rectificada_por: [{ id: 60, numero: 'R-3' }, null, { id: 61 }] };
  expect(relacionadasDe(venta(campos))).toEqual([
    { id: 57, texto: 'Rectifica a nº 57' },
    { id: 60, texto: 'Rectificada por R-3' },
    { id: 61, texto: 'Rectificada por nº 61' },
  ]);
});

test.each([
  [{ cantidad: 2, precio: 10, iva_pct: 21, retencion_pct: 0 }, '2 × 10,00 € · IVA 21 %'],
  [
    { cantidad: 1, iva_pct: 21, exenta: true, retencion_pct: 15, cuenta_codigo: '705' },
    'Exenta · Ret. 15 % · 705',
  ],
  [{ iva_pct: 0 }, 'IVA 0 %'],
  [{}, ''],
])('the line %j reads "%s"', (linea, texto) =>
  expect(detalleDeLinea(v.parse(LineaVenta, linea))).toBe(texto),
);
