/*
 * Pins both ends of the route parameters: the addresses that are built, and what is read back from
 * them. Malformed values must come out as absent rather than raise an error.
 */
import { baseQueCuadra, prellenadoDesdeMovimiento, rangoDeParams } from './parametros';
import {
  rutaCompraNuevaDesdeMovimiento,
  rutaComprasDeTercero,
  rutaFilaRecibida,
  rutaVentasDeTercero,
} from './rutas';

const TRIMESTRE = { desde: '2026-01-01', hasta: '2026-03-31' };

// The last row shows the encoding: a blank becomes '+', so a real plus must become %2B, and the
// empty date disappears.
test.each([
  [rutaFilaRecibida({ id: 7, estado_revision: 'validada' }), 'compra/7'],
  [rutaFilaRecibida({ id: 7, estado_revision: 'descartada' }), 'recibida/7'],
  [
    rutaVentasDeTercero(12, 'cobrado', TRIMESTRE),
    '(tabs)/ventas?tercero=12&estado=pagada&desde=2026-01-01&hasta=2026-03-31',
  ],
  [rutaComprasDeTercero(12, 'pendiente'), '(tabs)/compras?tercero=12&pendiente_pago=1'],
  [
    rutaCompraNuevaDesdeMovimiento({ banco_mov_id: 55, fecha: '', importe: 12.5, concepto: 'Luz & agua+' }),
    'compra/nueva?banco_mov_id=55&importe=12.5&concepto=Luz+%26+agua%2B',
  ],
])('%s', (ruta, esperada) => expect(ruta).toBe(`/(app)/(finance)/${esperada}`));

// Of a parameter given twice the first value counts. A reversed range, a day without its zeros and
// a missing end each give no range.
test.each([
  [['2026-01-01', 'otra'], '2026-03-31', TRIMESTRE],
  ['2026-04-01', '2026-03-31', null],
  ['2026-1-1', '2026-03-31', null],
  ['2026-01-01', undefined, null],
])('the range from %j to %j', (desde, hasta, rango) => expect(rangoDeParams(desde, hasta)).toEqual(rango));

test.each([
  [-121, 100],
  [500, 413.22],
  [100, 82.64],
  [33.33, 27.55],
])('%d at 21 %% has the base %d', (total, base) => expect(baseQueCuadra(total, 21)).toBe(base));

// Today is 10 March in both calls: that day itself is accepted, the 11th is not. An amount below
// one cent leaves no total, and so no line.
test('a movement fills in the new document, but with nothing that is malformed or still to come', () => {
  const bueno = { banco_mov_id: '55', fecha: '2026-03-10', importe: '-121,00', concepto: ' Luz ' };
  expect(prellenadoDesdeMovimiento(bueno, '2026-03-10')).toEqual({
    bancoMovId: 55,
    fecha: '2026-03-10',
    total: 121,
    lineas: [{ concepto: 'Luz', base: 100, iva_pct: 21, retencion_pct: 0, cuenta_codigo: null }],
  });
  const malo = { banco_mov_id: '55a', fecha: '2026-03-11', importe: '0.004' };
  expect(prellenadoDesdeMovimiento(malo, '2026-03-10')).toEqual({
    bancoMovId: null,
    fecha: null,
    total: null,
    lineas: [],
  });
});
