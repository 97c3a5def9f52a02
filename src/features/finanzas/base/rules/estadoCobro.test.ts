/*
 * Pins two rules that build on each other: the payment state worked out from amounts and dates,
 * and the actions a document offers in a given state. The first table changes one base invoice
 * field by field; the later tests do the same with a sale, a purchase and a bank movement.
 */
import { accionesPermitidas, type EstadoDoc, MOTIVO_NO_EDITAR_PAGADA } from './accionesPermitidas';
import { estadoCobro } from './estadoCobro';

/**
 * Issued exactly 30 days before hoy, so without a due date it is still pending. The row issued on
 * 28 February is 31 days old and overdue; its due date '2026' is too short to be used.
 */
const FACTURA = { total: 100, cobrado: 0, anulada: false, emision: '2026-03-01', hoy: '2026-03-31' };

// Cents decide: 201 against 202 is within the tolerance and paid, 9998 against 10000 is not. That
// last row stays partial although its due date has passed, because partial is tested before
// overdue.
test.each([
  [{ anulada: true, cobrado: 100 }, 'anulada'],
  [{ total: 0 }, 'pagada'],
  [{ total: 2.02, cobrado: 2.01 }, 'pagada'],
  [{ total: -50, cobrado: -50 }, 'pagada'],
  [{ cobrado: 99.98, vencimiento: '2026-01-01' }, 'parcial'],
  [{ cobrado: '50' }, 'parcial'],
  [{ vencimiento: '2026-03-30T00:00:00Z' }, 'vencida'],
  [{ vencimiento: '2026-03-31', emision: '2025-01-01' }, 'pendiente'],
  [{}, 'pendiente'],
  [{ emision: '2026-02-28', vencimiento: '2026' }, 'vencida'],
  [{ emision: null }, 'pendiente'],
])('an invoice with %j is %s', (cambio, estado) =>
  expect(estadoCobro({ ...FACTURA, ...cambio })).toBe(estado),
);

/**
 * Half a cent is still enough to offer a collection; the row with 0.004 below loses it.
 */
const venta = { tipo: 'venta', estado: 'pendiente', pendiente: 0.005, puedeRectificar: true } as const;
const compra = { tipo: 'compra', estado: 'parcial', estadoRevision: 'validada', pendiente: 5 } as const;
const movimiento = { tipo: 'movimiento', restante: 0, casaciones: 0, conciliadoApuntes: true } as const;

test.each<[EstadoDoc, string[]]>([
  [venta, ['registrarCobro', 'anularCobro', 'enviarEmail']],
  [{ ...venta, pendiente: 0.004 }, ['anularCobro', 'enviarEmail']],
  [compra, ['registrarPago', 'adjuntar', 'editar']],
  [{ ...compra, estado: 'anulada' }, ['adjuntar']],
  [{ ...compra, estadoRevision: 'propuesta' }, []],
  [
    { ...movimiento, restante: -3, conciliadoApuntes: false },
    ['emparejar', 'buscarDocumento', 'nuevoDocumento'],
  ],
  [movimiento, ['deshacerConciliacion']],
  [{ ...movimiento, casaciones: 1 }, ['deshacerCasacion']],
])('%j offers %j, and says so when they are blocked', (estadoDoc, acciones) => {
  // Keeps the names of the entries that are set, in the order of the result object, so the
  // expected lists depend on that order too.
  const ofrecidas = (disponible: boolean) =>
    Object.entries(accionesPermitidas({ disponible, estadoDoc })).flatMap(([nombre, si]) =>
      si ? nombre : [],
    );
  expect(ofrecidas(true)).toEqual(acciones);
  // A document that offers nothing when available must not claim that something is blocked.
  expect(ofrecidas(false)).toEqual(acciones.length > 0 ? ['hayAccionesBloqueadas'] : []);
});

test('correcting needs the right to invoice, and a purchase with payments says why it cannot be edited', () => {
  expect(accionesPermitidas({ disponible: true, puedeFacturar: true, estadoDoc: venta }).rectificar).toBe(
    true,
  );
  // The reason comes along with editar, which stays true: the action is still offered, together
  // with its explanation.
  expect(accionesPermitidas({ disponible: true, estadoDoc: { ...compra, pagado: 10 } })).toMatchObject({
    editar: true,
    motivoNoEditar: MOTIVO_NO_EDITAR_PAGADA,
  });
});
