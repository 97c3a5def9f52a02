/*
 * Groups four loaded invoices, one of them undated, and checks the sections: a counted month shows
 * its count, 12 against 2 loaded, and a counted month with nothing loaded is left out.
 */
import { agruparPorMes } from './agruparPorMes';

const ITEMS = [{ fecha: '2026-02-03' }, { fecha: null }, { fecha: '2026-03-01' }, { fecha: '2026-02-01' }];

// prettier-ignore
test.each([
  [[], ['Sin fecha 1', 'Marzo 2026 1', 'Febrero 2026 2']],
  [[{ mes: '2026-02', n: 12 }, { mes: '2026-01', n: 4 }], ['Febrero 2026 12', 'Sin fecha 1', 'Marzo 2026 1']],
])('the months that the platform counted come first, as far as they are loaded: %j', (grupos, secciones) => {
  expect(agruparPorMes(ITEMS, grupos).map(({ titulo, n }) => `${titulo} ${n}`)).toEqual(secciones);
});
