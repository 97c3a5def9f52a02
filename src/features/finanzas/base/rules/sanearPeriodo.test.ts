/*
 * Pins which stored period and year survive when today is 17 December 2026: 2024 is kept, while
 * 2026, 2027, 1999 and the text '2024' become null.
 */
import { sanearPeriodo } from './sanearPeriodo';

test.each([
  ['anio', 2024, 'anio', 2024],
  ['anio', 2026, 'anio', null],
  ['anio', 2027, 'anio', null],
  ['anio', 1999, 'anio', null],
  ['anio', '2024', 'anio', null],
  ['mes', 2024, 'mes', null],
  ['trimestre', 2024, 'anio', null],
])('%s of %j is kept as %s of %j', (pedido, anioPedido, periodo, anio) => {
  expect(sanearPeriodo(pedido, anioPedido, '2026-12-17')).toEqual({ periodo, anio });
});
