/*
 * Checks the state of a purchase, its amounts and the line on what is owed, by varying one
 * purchase of 100 € as seen on 2026-03-10.
 */
import { estadoDeCompra, importesDeCompra, textoPendiente } from './compra';

const COMPRA = {
  estado: 'pendiente',
  fecha: '2026-03-01',
  vencimiento: null,
  total: 100,
  pendiente: 100,
  pagado: 0,
};

// A null `pendiente` is read in two ways: the state takes the whole total as open, while the
// amounts subtract `pagado`, 100 − 40 = 60.
test.each([
  [{ vencimiento: '2026-03-09' }, 'vencida', 'Pendiente de pago: 100,00 €'],
  [{ pendiente: 60 }, 'parcial', 'Pendiente de pago: 60,00 € · pagado 40,00 €'],
  [{ pendiente: null, pagado: 40 }, 'pendiente', 'Pendiente de pago: 60,00 € · pagado 40,00 €'],
  [{ total: -100, pendiente: -60 }, 'parcial', 'Pendiente de pago: −60,00 €'],
  [{ pendiente: 0.004 }, 'pagada', null],
  [{ estado: 'anulada' }, 'anulada', null],
  [{ estado: 'pagada', fecha: null }, 'pagada', null],
  [{ total: null, pendiente: null }, 'pendiente', null],
])('a purchase with %j is "%s"', (cambios, estado, texto) => {
  const compra = { ...COMPRA, ...cambios };
  expect(estadoDeCompra(compra, '2026-03-10')).toBe(estado);
  // For a total of −100 with −60 open, the paid part is −40; not being above zero, it is left out
  // of the line.
  expect(textoPendiente(estado, importesDeCompra(compra))).toBe(texto);
});
