/*
 * Follows a correction from the invoice's lines to the body that is sent: the lines proposed, the
 * check of each one, the message shown first, and the amounts. The same form is tried as a partial
 * and as a total correction, because only the partial one sends and checks lines.
 */
import type { LineaVenta as LineaLeida } from '../services/registros';
import { cuerpoRectificativa, erroresRectificativa } from './formularioRectificativa';
import { type LineaVenta, lineaVentaVacia } from './lineaVenta';
import { totalesVenta } from './totalesVenta';
import { lineasRectificativa } from './utilRectificativa';

const leida = (cambios: Partial<LineaLeida>): LineaLeida => ({
  concepto: 'Clase',
  cantidad: 1,
  precio: 100,
  base: 100,
  iva_pct: 21,
  exenta: false,
  retencion_pct: null,
  cuenta_codigo: null,
  categoria: null,
  ...cambios,
});

// The price comes from the base over the quantity, not from the price read: -100 over 3 gives
// -33.33. A quantity of 0 becomes 1, so that -40 still has a unit to stand on. Without a proposal
// the original is negated: a base of 90 gives -90, and -2 × 10 turns into 2 × 10.
test.each<[Partial<LineaLeida> | null, Partial<LineaLeida>, Partial<LineaVenta>]>([
  [{ cantidad: 2, base: -50 }, {}, { cantidad: 2, precio: -25, iva_pct: 21 }],
  [{ cantidad: 3, base: -100 }, {}, { cantidad: 3, precio: -33.33 }],
  [
    { cantidad: 0, base: -40, iva_pct: null, concepto: null },
    {},
    { cantidad: 1, precio: -40, iva_pct: 0, concepto: '' },
  ],
  [{ base: -40, exenta: true }, {}, { iva_pct: 0, exenta: true }],
  [null, { base: 90 }, { cantidad: 1, precio: -90, descuento_pct: 0 }],
  [null, { cantidad: -2, precio: 10, base: -20 }, { cantidad: 2, precio: 10 }],
])('proposal %j of invoice line %j', (propuesta, original, esperada) => {
  expect(lineasRectificativa(propuesta ? [leida(propuesta)] : [], [leida(original)])).toMatchObject([
    esperada,
  ]);
});

const linea = (cambios: Partial<LineaVenta>) => ({
  ...lineaVentaVacia(),
  concepto: 'Clase',
  precio: -20,
  ...cambios,
});
const form = {
  lineas: [linea({})],
  motivo: 'Error',
  devolver: false,
  fechaDevolucion: '2026-03-10',
  cuentaId: null,
};

// The sign is judged on the product: -1 × -20 is 20 and fails, while -1 × 20 is -20 and passes. A
// missing concept is told before a missing price.
test.each<[Partial<LineaVenta>, string | null]>([
  [{ concepto: ' ', precio: null }, 'Falta el concepto'],
  [{ cantidad: null }, 'Falta el importe'],
  [{ precio: 0 }, 'Una rectificativa resta: el importe debe ser negativo'],
  [{ cantidad: -1 }, 'Una rectificativa resta: el importe debe ser negativo'],
  [{ cantidad: -1, precio: 20 }, null],
])('the check of %j', (cambios, error) => {
  expect(erroresRectificativa({ ...form, lineas: [linea(cambios)] }, true).porLinea).toEqual([error]);
});

// Most forms hold two faults, which fixes the order: reason, lines, account. '  Erro  ' has 8
// characters but only 4 once trimmed.
test.each([
  [{}, null],
  [{ motivo: '  Erro  ', lineas: [] }, 'El motivo necesita al menos 5 caracteres'],
  [{ lineas: [], devolver: true }, 'Deja al menos una línea'],
  [{ lineas: [linea({ precio: 5 })], devolver: true }, 'Revisa las líneas marcadas'],
  [{ devolver: true }, 'Elige la cuenta bancaria de la devolución'],
])('what form %# is told first', (cambios, error) => {
  expect(erroresRectificativa({ ...form, ...cambios }, true).primero).toBe(error);
});

test('a total correction sends no lines, and checks none', () => {
  // Negated, the base of -10 becomes 10 and the 0 stays 0, so both lines would fail the check of a
  // partial correction.
  const lineas = lineasRectificativa([], [leida({}), leida({ base: -10 }), leida({ base: 0 })]);
  expect(erroresRectificativa({ ...form, lineas }, false).primero).toBeNull();
  expect(erroresRectificativa({ ...form, lineas }, true).primero).toBe('Revisa las líneas marcadas');
});

test('a line that nobody has touched takes back what was invoiced, to the cent', () => {
  // 15 % off 12 × 23,16 €: no price in cents gives it.
  const [linea] = lineasRectificativa([], [leida({ cantidad: 12, precio: 23.16, base: 236.23 })]);
  const enviada = (cambios: Partial<LineaVenta>) =>
    cuerpoRectificativa({ ...form, lineas: [{ ...linea!, ...cambios }] }, true).lineas?.[0];
  // 236.23 / 12 rounds to 19.69, but 12 × 19.69 is 236.28, five cents too many. With quantity and
  // price untouched, the invoiced base is sent instead; a new concept does not alter that.
  expect(enviada({ concepto: 'Otro' })).toMatchObject({ cantidad: 12, precio: -19.69, base: -236.23 });
  // Another quantity drops the invoiced base: 6 × -19.69 = -118.14.
  expect(enviada({ cantidad: 6 })).toMatchObject({ precio: -19.69, base: -118.14 });
  // -236.23 plus its VAT of -49.61.
  expect(totalesVenta([linea!]).total).toBe(-285.84);
});
